/** What differs from one way to fight to the other, as far as the battle itself must know. */
export interface LocalBattleImpl {
  getInitGold(): number;
  /** Row of the age table, for the player's base and its land. */
  getPlayerAge(): number;
  getEnemyAge(): number;
  getPlayerBaseMaxHP(): number;
  getEnemyBaseMaxHP(): number;
  /** Queues the waves. */
  onEnterBattle(): void;
  onPause(): void;
  onResume(): void;
  onVictory(): void;
  onDefeat(): void;
  onExitBattle(): void;
}

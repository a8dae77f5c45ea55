/** The part of a battle mode that `LocalBattle` uses. */
export interface LocalBattleImpl {
  getInitGold(): number;
  /** Id in the age table. It decides the look of the player's base. */
  getPlayerAge(): number;
  getEnemyAge(): number;
  getPlayerBaseMaxHP(): number;
  getEnemyBaseMaxHP(): number;
  /** Adds the waves. */
  onEnterBattle(): void;
  onPause(): void;
  onResume(): void;
  onVictory(): void;
  onDefeat(): void;
  onExitBattle(): void;
}

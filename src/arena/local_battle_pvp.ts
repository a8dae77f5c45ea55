/*
 * Runs an arena fight as a battle mode, with the opponent's team as the enemy side. ready passes
 * the opponent to LocalPVP, and queueWaves later reads the team back from there and places both
 * sides. The result goes two ways: record hands it to VMArena to complete the challenge, while
 * onVictory and onDefeat report it and send the event.
 */
import { enumBattleType, enumTeam } from '../battle/battle_type';
import { LocalBattleMode } from '../battle/local_battle_mode';
import type { PVPPlayerData } from '../battle/pvp_player_data';
import { sAgeConfig } from '../data/age_config';
import { sEventConfig } from '../data/event_config';
import { GameDefine } from '../data/game_define';
import { sGViewModel } from '../framework/g_view_model';
import { sLocalBattlePVPEvent } from './local_arena_event';
import { LocalPVP } from './local_pvp';
import { VMArena } from './vm_arena';

/**
 * Both sides fight in the same age, so neither gains from its progress in the campaign.
 */
const age = 301;

/** A fight in the arena, team against team. */
export class LocalBattlePVP extends LocalBattleMode {
  readonly type = enumBattleType.pvp;
  readonly layout = GameDefine.prefabBattlePVP;
  readonly victoryUI = 'prefabs/ui/pvp_settlement_win';
  override readonly defeatUI = 'prefabs/ui/pvp_settlement_fail';
  override readonly endsWithoutSoldiers = true;
  /** Some teams can't beat each other. The player then loses. */
  override readonly secondsToWin = 180;
  protected readonly events = sLocalBattlePVPEvent;

  private get arena(): LocalPVP {
    return this.localModel.getModule(LocalPVP);
  }

  /** Returns false without an opponent, because an arena fight can't be repeated. */
  ready(opponent?: PVPPlayerData): boolean {
    if (!opponent || this.arena.checkReadyBattle()) return false;
    const { name, head, id, level, skin, attr } = opponent;
    // readyBattle returns a code with 0 for success, so it is negated to give true.
    return !this.arena.readyBattle(name, head, id, level, skin, attr);
  }

  override record(isVictory: boolean, done: () => void): void {
    sGViewModel.getModule(VMArena).completeChallenge(isVictory, done);
  }

  getPlayerAge(): number {
    return age;
  }

  getEnemyAge(): number {
    return age;
  }

  getEnemyBaseMaxHP(): number {
    // Falls back to 100 if the table has no row for this age.
    return sAgeConfig.getEntry(age)?.baseMaxHP ?? 100;
  }

  protected queueWaves(): void {
    const { enemySoldierArray, enemySoldierLevelArray, enemySkin, enemyAttr } = this.arena;
    enemySoldierArray.forEach((soldier, i) => {
      const level = enemySoldierLevelArray[i];
      // The enemy arrays are parallel, with one index for each place in the team. An empty place
      // is skipped but keeps its index, so the others still get their own level, skin and
      // attributes.
      if (!soldier || !level) return;
      // Enemies enter half a second apart by place: place 0 after 0.5 seconds, place 3 after 2. An
      // empty place leaves a gap.
      const seconds = 0.5 * i + 0.5;
      const [skin, attr] = [[enemySkin[i]], [enemyAttr[i]]];
      this.battle.addDelaySoldier(enumTeam.enemy, seconds, [soldier], [level], [1], [0], skin, attr);
    });
    this.addTeam(this.arena.getSoldierArray(), (soldier) => soldier.getLevel());
  }

  onVictory(): void {
    this.arena.onVictory();
    this.report(sEventConfig.config.pvpVictory);
    this.tell(this.events.victory);
  }

  override onDefeat(): void {
    this.report(sEventConfig.config.pvpDefeated);
    this.tell(this.events.defeat);
  }
}

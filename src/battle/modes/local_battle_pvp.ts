/*
 * Queues two teams from `LocalPVP` on the same timetable, one soldier every half second. Both
 * sides have the same fixed age and thus the same base, since the inherited player's base is
 * looked up by that age too. No level id exists, so the events carry no argument.
 */
import { LocalPVP } from '../../arena/local_pvp';
import { sAgeConfig } from '../../data/age_config';
import { sEventConfig } from '../../data/event_config';
import { enumTeam } from '../battle_type';
import { sLocalBattlePVPEvent } from './battle_mode_event';
import { LocalBattleMode } from './local_battle_mode';

const age = 301;

/** A fight in the arena: team against team. */
export class LocalBattlePVP extends LocalBattleMode {
  protected readonly events = sLocalBattlePVPEvent;

  getPlayerAge(): number {
    return age;
  }

  getEnemyAge(): number {
    return age;
  }

  getEnemyBaseMaxHP(): number {
    return sAgeConfig.getEntry(age)?.baseMaxHP ?? 100;
  }

  protected queueWaves(): void {
    const arena = this.localModel.getModule(LocalPVP);
    const { enemySoldierArray, enemySoldierLevelArray, enemySkin, enemyAttr } = arena;
    enemySoldierArray.forEach((soldier, i) => {
      // The enemy's soldiers, levels, skins and attributes belong together by index.
      const level = enemySoldierLevelArray[i];
      // An empty place is skipped without closing the gap: the soldier at index 2 comes at 1.5
      // seconds in any case.
      if (!soldier || !level) return;
      const seconds = 0.5 * i + 0.5;
      const [skin, attr] = [[enemySkin[i]], [enemyAttr[i]]];
      // One soldier with a percentage of 0; skin and attributes are lists of one, to match the
      // list of soldiers.
      this.battle.addDelaySoldier(enumTeam.enemy, seconds, [soldier], [level], [1], [0], skin, attr);
    });
    this.addTeam(arena.getSoldierArray(), (soldier) => soldier.getLevel());
  }

  onVictory(): void {
    this.localModel.getModule(LocalPVP).onVictory();
    this.report(sEventConfig.config.pvpVictory);
    this.tell(this.events.victory);
  }

  override onDefeat(): void {
    this.report(sEventConfig.config.pvpDefeated);
    this.tell(this.events.defeat);
  }
}

/*
 * Sets the player's team against a single enemy, with the same fixed age and the same huge base on
 * both sides. The result is measured in damage: `LocalNian` supplies the team and the total, which
 * goes out with the victory. There is no level id, so the other events carry no argument.
 */
import { sEventConfig } from '../../data/event_config';
import { LocalNian } from '../../events/local_nian';
import { enumTeam } from '../battle_type';
import { sLocalBattleNianEvent } from './battle_mode_event';
import { LocalBattleMode } from './local_battle_mode';

const age = 401;
const beast = 900001;
/** No base falls here. */
const baseMaxHP = 100000000;

/** The beast of the new year takes all that the player's team can give. */
export class LocalBattleNian extends LocalBattleMode {
  protected readonly events = sLocalBattleNianEvent;

  private get event(): LocalNian {
    return this.localModel.getModule(LocalNian);
  }

  getPlayerAge(): number {
    return age;
  }

  getEnemyAge(): number {
    return age;
  }

  override getPlayerBaseMaxHP(): number {
    return baseMaxHP;
  }

  getEnemyBaseMaxHP(): number {
    return baseMaxHP;
  }

  protected queueWaves(): void {
    // Comes at the same moment as the team's first soldier, whose default time is also 0.5
    // seconds.
    this.battle.addDelaySoldier(enumTeam.enemy, 0.5, [beast]);
    this.addTeam(this.event.getSoldierArray(), (soldier) => soldier.getLevel());
  }

  onVictory(): void {
    // The event handles the victory first; the total is read from it only afterwards.
    this.event.onVictory();
    this.report(sEventConfig.config.nianVictory);
    this.tell(this.events.victory, this.event.damageTotal);
  }

  override onDefeat(): void {
    this.report(sEventConfig.config.nianDefeated);
    this.tell(this.events.defeat);
  }
}

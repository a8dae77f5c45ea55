/*
 * Plugs the new-year event into the general battle mode. This class supplies the fixed values and
 * passes results on, while `LocalNian` keeps the team, the tries and the damage. `ready` clears
 * the damage total, `onEndured` adds to it during the battle, and `onVictory` sends it out at the
 * end.
 */
import { enumBattleType, enumTeam } from '../battle/battle_type';
import { LocalBattleMode } from '../battle/local_battle_mode';
import { sEventConfig } from '../data/event_config';
import { GameDefine } from '../data/game_define';
import { sNianConstConfig } from '../data/nian_activity_config';
import { sGViewModel } from '../framework/g_view_model';
import { LocalNian } from './local_nian';
import { sLocalBattleNianEvent } from './local_nian_event';
import { VMNian } from './vm_nian';

const age = 401;
const beast = 900001;
/** High enough that no base can fall. */
const baseMaxHP = 100000000;

/** The battle against the beast of the new year. The player collects damage until the time is up. */
export class LocalBattleNian extends LocalBattleMode {
  readonly type = enumBattleType.nian;
  readonly layout = GameDefine.prefabBattleNian;
  readonly victoryUI = 'prefabs/ui/nian_settlement_win';
  /** After this time the battle is won. */
  override readonly seconds = sNianConstConfig.config.battleTime;
  protected readonly events = sLocalBattleNianEvent;

  private get event(): LocalNian {
    return this.localModel.getModule(LocalNian);
  }

  /**
   * More than a question: if a try is left, `readyBattle` also resets the damage total. It returns
   * 0 for success, hence the negation.
   */
  ready(): boolean {
    return !this.event.readyBattle();
  }

  override openMainUI(): void {
    sGViewModel.getModule(VMNian).openMainUI();
  }

  /**
   * Hits add up: 300 and then 200 make a total of 500.
   */
  override onEndured(damage: number): void {
    this.event.addDamage(damage);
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
    this.battle.addDelaySoldier(enumTeam.enemy, 0.5, [beast]);
    this.addTeam(this.event.getSoldierArray(), (soldier) => soldier.getLevel());
  }

  onVictory(): void {
    // Uses up the try and pays the rewards before listeners hear of the victory, so they find the
    // event's new state.
    this.event.onVictory();
    this.report(sEventConfig.config.nianVictory);
    this.tell(this.events.victory, this.event.damageTotal);
  }

  override onDefeat(): void {
    this.report(sEventConfig.config.nianDefeated);
    this.tell(this.events.defeat);
  }
}

/*
 * Supplies `TowerResetUI` with this tower's model, its floor name and its reset, which is told
 * whether the player paid for it.
 */
import { sGGame } from '../../framework/g_game';
import { TowerResetUI } from '../tower_reset_ui';
import { LocalXbjq } from './local_xbjq';
import { xbjqFloorName } from './xbjq_floor_name';

export class XbjqResetUI extends TowerResetUI {
  protected readonly offered = 'resetXbjqTimes';

  protected getFloorName(): string {
    return xbjqFloorName(this.tower.getCurrentBattleXbjqID());
  }

  protected reset(isPaid: boolean): void {
    this.tower.resetXbjq(isPaid);
  }

  protected get tower(): LocalXbjq {
    return sGGame.localModel.getModule(LocalXbjq);
  }
}

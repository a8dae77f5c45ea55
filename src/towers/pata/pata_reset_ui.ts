/*
 * Fits the shared reset logic of TowerResetUI to this tower by supplying its model, the name of
 * the current floor and the reset call, which passes `isPaid` on unchanged.
 */
import { sGGame } from '../../framework/g_game';
import { TowerResetUI } from '../tower_reset_ui';
import { floorName } from './floor_name';
import { LocalPata } from './local_pata';

export class PataResetUI extends TowerResetUI {
  protected readonly offered = 'resetPataTimes';

  protected getFloorName(): string {
    return floorName(this.tower.getCurrentBattlePataID());
  }

  protected reset(isPaid: boolean): void {
    this.tower.resetPata(isPaid);
  }

  protected get tower(): LocalPata {
    return sGGame.localModel.getModule(LocalPata);
  }
}

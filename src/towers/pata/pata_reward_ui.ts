/*
 * Supplies FloorRewardUI with this tower's model and its own key for doubling, and inherits the
 * rest.
 */
import { sGGame } from '../../framework/g_game';
import { FloorRewardUI } from '../floor_reward_ui';
import { LocalPata } from './local_pata';

export class PataRewardUI extends FloorRewardUI {
  protected readonly doubling = 'collectDoublePataReward';

  protected get tower(): LocalPata {
    return sGGame.localModel.getModule(LocalPata);
  }
}

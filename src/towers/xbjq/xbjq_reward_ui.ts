/*
 * Binds the shared `FloorRewardUI` to this tower's model and its own key for doubled rewards.
 */
import { sGGame } from '../../framework/g_game';
import { FloorRewardUI } from '../floor_reward_ui';
import { LocalXbjq } from './local_xbjq';

export class XbjqRewardUI extends FloorRewardUI {
  protected readonly doubling = 'collectDoubleXbjqReward';

  protected get tower(): LocalXbjq {
    return sGGame.localModel.getModule(LocalXbjq);
  }
}

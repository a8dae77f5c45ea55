/*
 * Builds the reward dialog of the hero's tower from the shared floor reward dialog, with its own
 * title, view, icon cell and size.
 */
import type { Node } from '../../../engine/node';
import { floorRewardDialog } from '../../floor_reward_dialog';
import { XbjqRewardUI } from '../../xbjq/xbjq_reward_ui';
import battlePtRewardBottomIcon from './battle_pt_reward_bottom_icon';

export default (): Node =>
  floorRewardDialog('battle_pt_reward_bottom_pop', {
    title: 'ui.labelBattlePtRewardBt',
    view: XbjqRewardUI,
    cell: battlePtRewardBottomIcon,
    w: 420,
    h: 270,
  });

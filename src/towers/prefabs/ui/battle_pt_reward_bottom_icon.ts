import type { Node } from '../../../engine/node';
import { floorRewardIcon } from '../../floor_reward_dialog';

/** There are never more than two. */
export default (): Node => floorRewardIcon('battle_pt_reward_bottom_icon', 1.4);

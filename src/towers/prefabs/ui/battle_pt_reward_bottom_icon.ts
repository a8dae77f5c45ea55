import type { Node } from '../../../engine/node';
import { floorRewardIcon } from '../../floor_reward_dialog';

/** Larger than in the dungeon of time, because there are never more than two rewards. */
export default (): Node => floorRewardIcon('battle_pt_reward_bottom_icon', 1.4);

import type { Node } from '../../../engine/node';
import { floorRewardIcon } from '../../floor_reward_dialog';

export default (): Node => floorRewardIcon('battle_pt_reward_bottom_icon');

/*
 * Builds the dungeon's floor reward dialog by giving the shared dialog a title, PataRewardUI as
 * view and a cell builder.
 */
import type { Node } from '../../../engine/node';
import { floorRewardDialog } from '../../floor_reward_dialog';
import { PataRewardUI } from '../../pata/pata_reward_ui';
import dungeonRewardBottomIcon from './dungeon_reward_bottom_icon';

export default (): Node =>
  floorRewardDialog('dungeon_reward_bottom_pop', {
    title: 'ui.labelFunctionButtonDungeonBT1',
    view: PataRewardUI,
    cell: dungeonRewardBottomIcon,
  });

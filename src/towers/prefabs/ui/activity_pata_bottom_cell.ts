/*
 * Builds one row of the season's quest list by joining the shared activity strip with
 * QuestActivityPataCellUI.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { activityStrip } from '../../../quests/activity_strip';
import { QuestActivityPataCellUI } from '../../season/quest_activity_pata_ui';

export default (): Node => activityStrip('activity_pata_bottom_cell', use(QuestActivityPataCellUI));

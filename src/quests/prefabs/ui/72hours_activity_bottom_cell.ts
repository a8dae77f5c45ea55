import type { Node } from '../../../engine/node';
import { LocalQuestNhours } from '../../local_quest_nhours';
import { activityStrip } from '../../long_activity_layout';

export default (): Node => activityStrip('72hours_activity_bottom_cell', LocalQuestNhours, 'nhoursQuest');

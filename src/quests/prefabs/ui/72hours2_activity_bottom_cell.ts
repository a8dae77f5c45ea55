import type { Node } from '../../../engine/node';
import { LocalQuestNhours2 } from '../../local_quest_nhours2';
import { activityStrip } from '../../long_activity_layout';

export default (): Node => activityStrip('72hours2_activity_bottom_cell', LocalQuestNhours2, 'nhoursQuest2');

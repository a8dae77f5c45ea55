/*
 * Builds one row of the first 72-hour activity by tying the shared strip to that activity's quest
 * model and offer.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { ActivityCellUI } from '../../activity_cell_ui';
import { activityStrip } from '../../activity_strip';
import { LocalQuestNhours } from '../../local_quest_nhours';

export default (): Node =>
  activityStrip(
    '72hours_activity_bottom_cell',
    use(ActivityCellUI, { owner: LocalQuestNhours, offer: 'nhoursQuest' }),
  );

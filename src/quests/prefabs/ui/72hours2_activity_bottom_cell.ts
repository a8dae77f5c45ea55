/*
 * Builds one row of the second 72-hour activity by tying the shared strip to that activity's own
 * quest model and offer.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { ActivityCellUI } from '../../activity_cell_ui';
import { activityStrip } from '../../activity_strip';
import { LocalQuestNhours2 } from '../../local_quest_nhours2';

export default (): Node =>
  activityStrip(
    '72hours2_activity_bottom_cell',
    use(ActivityCellUI, { owner: LocalQuestNhours2, offer: 'nhoursQuest2' }),
  );

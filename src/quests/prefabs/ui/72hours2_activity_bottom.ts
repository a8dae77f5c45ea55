/*
 * Builds the page of the second 72-hour activity: the shared long layout with one cell per age of
 * its config table, topped by the picture and name of a single age.
 */
import { sAgeConfig } from '../../../data/age_config';
import { sNhours2AgeConfig } from '../../../data/nhours2_config';
import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, text } from '../../../ui/kit';
import { longActivity } from '../../long_activity_layout';
import { QuestNhours2UI } from '../../quest_nhours2_ui';
import cell from './72hours2_activity_bottom_cell';

/**
 * Looked up once, when the module loads. The row with id 8 has to exist, because building the page
 * reads its icon and name.
 */
const mars = sAgeConfig.getEntry(8)!;

export default function nhours2ActivityBottom(): Node {
  return longActivity(
    '72hours2_activity_bottom',
    {
      title: 'ui.labelFunctionButtonHd01',
      view: use(QuestNhours2UI),
      ages: Object.values(sNhours2AgeConfig.config),
      cell,
    },
    sprite('rays', 'ui/rays', { x: -190, w: 260, h: 190 }),
    sprite('mars', mars.icon, { x: -190, w: 160, h: 160 }),
    text('name', mars.name, { x: 90, y: 34, w: 380, h: 70, size: 56, color: look.heading }),
    text('call', 'nhours2.call', { x: 90, y: -36, w: 380, h: 54, size: 42, color: look.bad }),
  );
}

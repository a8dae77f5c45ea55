/*
 * Builds the daily quests tab: a currency counter and the gift hours side by side at the top, and
 * below them the list of quests, which `QuestDailyUI` controls.
 */
import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { list, look, patch, text } from '../../../ui/kit';
import { QuestDailyUI } from '../../quest_daily_ui';
import taskEverydayStrip from './task_everyday_strip';

/** The tab with the daily quests. It also shows at which hours the player gets gifts. */
export default function taskEverydayBottom(): Node {
  // The list covers y 355 to -455. The gift panel above it ends at 362, which leaves a gap of 7.
  const cells = list('scrollview', { y: -50, w: 616, h: 810, cell: taskEverydayStrip });
  return node(
    'task_everyday_bottom',
    {},
    use(QuestDailyUI, { fastScrollView: cells }),
    currencyCounters('currency', ['pullCardPoint'], { x: -176, y: 404 }),
    patch(
      'benefit',
      'ui/well',
      { x: 138, y: 404, w: 334, h: 84 },
      sprite('icon', 'icon/gift', { x: -138, w: 52, h: 52 }),
      text('title', 'ui.labelTaskBenefitTitle', {
        x: 30,
        y: 20,
        w: 240,
        h: 32,
        size: 26,
        color: look.heading,
      }),
      text('hours', 'ui.labelTaskBenefitContent', { x: 27, y: -17, w: 276, h: 28, size: 22 }),
    ),
    cells,
  );
}

/*
 * Shows the player's statistics as rows with an icon, a name and a value label, which is handed to
 * `StatisticsUI`.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { look, patch, picture, plainText, popFrame, text } from '../../../ui/kit';
import { StatisticsUI } from '../../statistics_ui';

/**
 * Field of `StatisticsUI`, icon, and text key of the name. The field also names the row's node.
 */
const rows = [
  ['daysLabel', 'icon/checkin', 'statistics.days'],
  ['timeLabel', 'icon/clock', 'statistics.time'],
  ['ageLabel', 'icon/flag', 'statistics.age'],
  ['stageLabel', 'icon/map', 'statistics.stage'],
  ['cardsLabel', 'icon/tab_cards', 'statistics.cards'],
] as const;

export default function achievementStatisticsBottom(): Node {
  const view = use(StatisticsUI);
  return popFrame(
    'achievement_statistics_bottom',
    { title: 'ui.labelButtonBattleStatisticsName', h: 680 },
    view,
    rows.map(([field, icon, key], i) => {
      // Rows are 98 high and 108 apart: y is 212, 104, -4, -112 and -220.
      const value = plainText('value', '', { x: 140, w: 220, h: 48, size: 32, color: look.heading });
      // Runs while the arguments of `popFrame` are evaluated, so the view has all its labels
      // before the frame is built.
      view[field] = value;
      return patch(
        field,
        'ui/sheet',
        { y: 212 - i * 108, w: 540, h: 98 },
        picture('icon', icon, { x: -210, w: 72, h: 72 }),
        text('label', key, { x: -60, w: 200, h: 44, size: 30, align: 'left' }),
        value,
      );
    }),
  );
}

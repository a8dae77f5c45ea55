/*
 * Builds the season dialog: a head picture with three lines of text, a rules button and a
 * scrolling list of quests. The list is made before the frame because QuestActivityPataUI needs it
 * as a field and the frame needs it as a child.
 */
import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { list, look, popFrame, text } from '../../../ui/kit';
import { rulesButton } from '../../../ui/rules_dialog';
import { QuestActivityPataUI } from '../../season/quest_activity_pata_ui';
import activityPataBottomCell from './activity_pata_bottom_cell';

const h = 1100;
const top = h / 2;

/** The season of the dungeon of time. */
export default function activityPataBottom(): Node {
  // The box grows with the font: size 50 gives a height of 70.
  const line = (name: string, key: string, y: number, size: number, color: number) =>
    text(name, key, { x: -110, y, w: 380, h: size * 1.4, size, color });
  // Covers y -528 to 304. The head picture ends at 314 and the frame at -550, so a change of
  // either height has to be matched here.
  const quests = list('scrollview', { y: -112, w: 616, h: 832, cell: activityPataBottomCell });
  return popFrame(
    'activity_pata_bottom',
    { title: 'ui.labelActivityPataBtName', w: 680, h },
    use(QuestActivityPataUI, { fastScrollView: quests }),
    sprite(
      'head',
      'images/season/head',
      { y: top - 136, w: 620, h: 200 },
      line('name', 'ui.labelui.label72hoursActivityTips14', 26, 50, look.white),
      line('call', 'ui.labelui.label72hoursActivityTips15', -26, 34, look.gold),
      line('time', 'ui.labelui.label72hoursActivityTips16', -70, 24, look.white),
    ),
    rulesButton('prefabs/ui/activity_pata_bottom_tips', { x: -268, y: top - 76 }),
    quests,
  );
}

/*
 * Builds the page of the first 72-hour activity. The shared long layout gets one cell per age of
 * the config table, and its header presents one card together with a running clock.
 */
import { sCardConfig } from '../../../data/card_config';
import { sNhoursAgeConfig } from '../../../data/nhours_config';
import { getFrame, getIcon } from '../../../economy/reward_look';
import { eRewardType } from '../../../economy/reward_type';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { fitRow, look, rewardCell, text } from '../../../ui/kit';
import { longActivity } from '../../long_activity_layout';
import { nhoursClock } from '../../nhours_clock';
import { QuestNhoursUI } from '../../quest_nhours_ui';
import cell from './72hours_activity_bottom_cell';

/** The card that only this activity gives. */
const featured = sCardConfig.getEntry(71)!;

export default function nhoursActivityBottom(): Node {
  const lines = { x: 84, w: 400 } as const;
  // This one label goes to two places: `fitRow` lays it out in front of the time, and the clock
  // hides it as soon as no seconds are left. A second label made for either of them would stay
  // visible after the end.
  const timeCaption = text('label', 'ui.labelActivityTimaName', { size: 26, color: look.softInk });
  return longActivity(
    '72hours_activity_bottom',
    {
      title: 'ui.label72hoursActivityBt',
      view: use(QuestNhoursUI),
      ages: Object.values(sNhoursAgeConfig.config),
      cell,
    },
    rewardCell('card', {
      x: -212,
      w: 150,
      icon: getIcon(eRewardType.card, featured.id),
      quality: getFrame(eRewardType.card, featured.id),
    }),
    text('caption', 'nhours.featuredCard', { ...lines, y: 70, h: 32, size: 24, color: look.softInk }),
    text('name', featured.name, { ...lines, y: 34, h: 44, size: 36, color: look.heading }),
    text('desc', featured.desc, { ...lines, y: -18, h: 60, size: 22 }),
    fitRow(
      'time',
      { x: lines.x, y: -70, room: 400 },
      timeCaption,
      nhoursClock({ size: 30, color: look.bad }, timeCaption),
    ),
  );
}

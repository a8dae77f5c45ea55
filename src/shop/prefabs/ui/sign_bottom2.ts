/*
 * Builds the check-in dialog: the buttons of the days in two rows, a panel for the chosen day, the
 * buttons for collecting, and the pages that announce special days. Parts that the component fills
 * in or switches are made first, some with an empty text or image. They are then used twice: by
 * property for `CheckinBeginnerUI`, and as children in the tree. A part given to only one of the
 * two would be either invisible or out of the component's reach.
 */
import { sCheckinBeginnerConfig } from '../../../data/checkin_beginner_config';
import { turning } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { type Button, playing, type Sprite, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, closeButton, look, patch, plainText, popFrame, text, touchable } from '../../../ui/kit';
import { CheckinBeginnerUI } from '../../checkin_beginner_ui';
import { rewardPages } from '../../reward_pages';

/**
 * Height of the dialog. Positions count from its centre, so `below(180)` is 510 - 180 = 330. Parts
 * placed with `below` keep their distance from the upper edge when this height changes.
 */
const h = 1020;
/** Y position at this distance below the dialog's upper edge. */
const below = (distance: number): number => h / 2 - distance;
const day = { w: 148, h: 146 } as const;

export default function signBottom2(): Node {
  const days = Object.values(sCheckinBeginnerConfig.config).map(({ id, icon }) => dayIcon(id, icon));
  // Larger than a day's button by 14 in both directions, so 7 stick out on each side when the two
  // share a centre.
  const select = patch('select', 'images/cards/select', { w: day.w + 14, h: day.h + 14 });
  // The names and the frames are matched by index, and the component gets the results by index as
  // well: 0 for past, 1 for today, 2 for future. Change the order in all three places together.
  const backgrounds = ['ui/sheet_done', 'ui/sheet_chosen', 'ui/sheet'].map((frame, i) =>
    patch(['past', 'today', 'future'][i], frame, { w: 624, h: 214 }),
  );
  const heading = plainText('label_day', '', { x: 96, y: 62, w: 390, h: 44, size: 34, color: look.heading });
  const icon = sprite('icon', '', { x: -200, w: 170, h: 170 });
  const reward = plainText('label_reward', '', { x: 96, y: -6, w: 390, h: 56, size: 42 });
  // Makes a mark for a collected reward. Both marks lie at the same place in the panel, so they
  // are readable only one at a time.
  const done = (name: string, key: string, w: number) =>
    patch(
      name,
      'images/cards/used',
      { x: 96, y: -66, w, h: 48 },
      text('label', key, { y: 1, w: w - 20, h: 38, size: 28, color: look.white }),
    );
  const checked = done('checked_in', 'ui.labelSignInTips', 150);
  const checkedToday = done('checked_in_today', 'ui.labelSignTips1', 200);
  // The two buttons made from this share a row. With centres at -162 and 162 and a width of 300, a
  // gap of 24 is left between them.
  const wide = { y: below(726), w: 300, h: 100 } as const;
  const once = button('button_sign', { ...wide, x: -162, plain: '' });
  const twice = button('button_sign_ad', {
    ...wide,
    x: 162,
    color: 'yellow',
    text: 'ui.labelSignBtAdName',
    way: true,
  });
  // Lies in the middle of the same row, from -180 to 180, and so overlaps both buttons before it.
  // It can take their place but cannot be shown beside them.
  const again = button('button_sign_bq', {
    ...wide,
    w: 360,
    color: 'yellow',
    text: 'ui.labelSignAdBq',
    way: true,
  });
  const tip = plainText('label_tip', '', { y: below(76), w: 500, h: 38, size: 28, color: look.softInk });
  const pages = rewardPages({ y: below(892) });
  const close = closeButton({ x: 314, y: h / 2 - 24, z: 30 });
  const made = popFrame(
    'sign_bottom2',
    { title: 'ui.labelSignBtName', w: 680, h, close: false, shadeCloses: true },
    use(CheckinBeginnerUI, {
      nodeIcon: days.map((each) => each.node),
      nodeSelect: select.node,
      nodeNearestRewardAd: pages,
      nodeCheckedIn: checked.node,
      nodeCheckedInToday: checkedToday.node,
      nodePast: backgrounds[0].node,
      nodeToday: backgrounds[1].node,
      nodeFuture: backgrounds[2].node,
      labelDay: heading,
      spriteRewardIcon: icon,
      labelReward: reward,
      buttonConfirm: once,
      labelConfirm: once.label,
      buttonADConfirm: twice,
      encourageIconUI: twice.way,
      buttonADPatchDouble: again,
      patchEncourageIconUI: again.way,
      labelTip: tip,
      buttonClose: close,
    }),
    tip,
    select,
    days,
    node(
      'chosen',
      { y: below(550) },
      backgrounds,
      sprite('rays', 'ui/rays', { x: -200, w: 200, h: 200 }, playing(turning)),
      icon,
      heading,
      reward,
      checked,
      checkedToday,
    ),
    once,
    twice,
    again,
    pages,
    close,
  );
  return nameForGuide(made, once, twice);
}

/** The button of a day. Four days are in the first row, three in the second. */
function dayIcon(id: number, icon: string): Button {
  // The offsets centre each row around 0. Days 1 to 4 get x = -237, -79, 79 and 237 at y = 330;
  // days 5 to 7 get -158, 0 and 158 at y = 172.
  const place = id <= 4 ? { x: (id - 2.5) * 158, y: below(180) } : { x: (id - 6) * 158, y: below(338) };
  // Makes a complete face of the button, with its own caption and icon. Faces start inactive, so
  // one of them has to be activated before the day can be seen.
  const background = (name: string, frame: string, caption: string, color: number, ...mark: Sprite[]) =>
    patch(
      name,
      frame,
      { ...day, active: false },
      text('label', caption, { y: 50, w: 130, h: 34, size: 26, color }),
      sprite('icon', icon, { y: -18, w: 92, h: 92 }),
      mark,
    );
  const own = `ui.labelSignDay${id}`;
  const tick = sprite('done', 'ui/done', { x: 44, y: -42, w: 60, h: 60 });
  // Only the face of a finished day has the tick, and today's face has a caption for today instead
  // of the number of the day. The faces have fixed names by which they can be found, such as
  // `day3/today_bottom`.
  return touchable(
    `day${id}`,
    { ...day, ...place, sound: 'switchTab' },
    background('finish_bottom', 'ui/sheet_done', own, look.softInk, tick),
    background('today_bottom', 'ui/sheet_chosen', 'ui.labelSignTodayName', look.heading),
    background('day_bottom', 'ui/sheet', own, look.ink),
  );
}

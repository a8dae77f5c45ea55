/*
 * Lays out the pull tab: the altar in the middle, the box for repeated pulls at the top and the
 * pull buttons at the bottom. One view component drives the buttons and their labels, while the
 * box has a component of its own. The two meet only in the tips button, which calls the pull view
 * through a callback.
 */
import { sCurrencyConfig } from '../../../data/currency_config';
import { node, use } from '../../../engine/build';
import { type Clip, type ClipKey, playing, sprite, track, Widget } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, fullScreen, look, patch, plainText, progressBar, text, touchable } from '../../../ui/kit';
import { altar } from '../../altar';
import { CardTabPullCardUI } from '../../card_tab_pull_card_ui';
import { PullCardTimesBoxUI } from '../../pull_card_times_box_ui';

/** The tab in which the player pulls cards. */
export default function drawCardRoot(): Node {
  const gem = sCurrencyConfig.config.pullCardPoint.smallIcon;
  // Each button spreads this first, so its own later values win, such as the height of 100 on the
  // ad button.
  const size = { w: 338, h: 112, size: 37, sound: '' } as const;
  const one = button('button_draw_card_xy', {
    ...size,
    x: -176,
    y: 62,
    text: 'ui.labelButtonDrawCardName2',
    price: gem,
  });
  const ten = button('button_draw_card_10', {
    ...size,
    x: 176,
    y: 62,
    color: 'yellow',
    text: 'ui.labelButtonDrawCardName3',
    price: gem,
  });
  // Stands right below the button for a single pull and has the same text, but has a `way` part
  // where the others have a price.
  const byAd = button('button_draw_card_ad', {
    ...size,
    x: -176,
    y: -58,
    h: 100,
    color: 'blue',
    text: 'ui.labelButtonDrawCardName2',
    way: true,
  });
  // The caption, centred at 152 and 280 wide, ends at 292, and this number starts at 322 - 25 =
  // 297, so they read as one line.
  const times = plainText('label_times', '', { x: 322, y: -58, w: 50, h: 44, size: 36, color: look.gold });
  const note = plainText('note', '', { y: 144, w: 660, h: 40, size: 30, color: look.white });
  // The price labels and the ad icon are parts that the buttons made themselves; the view gets
  // them directly and need not search the nodes.
  const view = use(CardTabPullCardUI, {
    pullCardButton: one,
    adPullCardButton: byAd,
    pullCard10TimesButton: ten,
    timesLabel: times,
    pullNeedLabel: one.price,
    pull10TimesNeedLabel: ten.price,
    encourageIconUI: byAd.way,
    noteLabel: note,
  });
  // The scene and the buttons carry their own widgets, so they hold to the middle and the lower
  // edge when the page's height differs from 960.
  const root = node(
    'draw_card_root',
    { w: 720, h: 960 },
    fullScreen(),
    view,
    node('scene', { w: 10, h: 10 }, use(Widget, { verticalCenter: 62 }), altar()),
    box(() => view.onClickCardDrawTips()),
    node(
      'buttons',
      { w: 720, h: 240 },
      use(Widget, { bottom: 0, horizontalCenter: 0 }),
      one,
      ten,
      byAd,
      text('caption_times', 'ui.labelButtonDrawCardName', {
        x: 152,
        y: -58,
        w: 280,
        h: 40,
        size: 29,
        color: look.white,
      }),
      times,
      note,
    ),
  );
  // Passes on the root along with the two priced buttons; the ad button is not included.
  return nameForGuide(root, one, ten);
}

/**
 * The first six keys are 0.09 apart, from 0 to 0.45, and the last is at 1.5. Both of the last two
 * angles are 0, so the chest shakes briefly and then rests for about a second before the loop
 * repeats.
 */
const shaking: Clip = {
  name: 'shaking',
  loop: true,
  tracks: [
    track(
      '',
      'angle',
      ...[0, -9, 9, -7, 7, 0, 0].map((angle, i): ClipKey => [i < 6 ? i * 0.09 : 1.5, angle, 'sineInOut']),
    ),
  ],
};

/** The panel of the box that fills with every pull. The player can tap anywhere on it. */
function box(openTips: () => void): Node {
  // The count is a child of the bar, so it moves with it.
  const times = plainText('label_times', '', { w: 220, h: 34, size: 27, color: look.white });
  const bar = progressBar('bar', { x: 56, y: -4, w: 320, h: 40, color: 'yellow' }, times);
  const ready = node(
    'ready',
    {},
    sprite('halo', 'kit/halo', { x: -190, w: 240, h: 240 }),
    patch(
      'tag',
      'images/cards/used',
      { x: 150, y: 40, w: 120, h: 42 },
      text('label', 'ui.labelJsBoxGetTips', { y: 1, w: 106, h: 34, size: 26, color: look.white }),
    ),
  );
  // Without a clip the `&&` yields undefined, and the chest stands still.
  const chest = (name: string, clip?: Clip) =>
    node(name, {}, sprite('chest', 'icon/chest', { x: -190, y: 4, w: 118, h: 118 }, clip && playing(clip)));
  // Two chests lie at the same place, one still and one shaking. The component switches between
  // them instead of starting and stopping the animation.
  const [waiting, full] = [chest('waiting'), chest('full', shaking)];
  // The children are listed from back to front: the board comes first so that it does not cover
  // the rest.
  const touch = touchable(
    'button_box',
    { x: -46, w: 560, h: 132 },
    patch('back', 'ui/board', { w: 560, h: 132 }),
    ready,
    waiting,
    full,
    text('title', 'ui.labelJsBoxName', { x: -20, y: 40, w: 170, h: 38, size: 31, color: look.gold }),
    bar,
    text('reward', 'ui.pullCardBoxReward', { x: 56, y: -44, w: 400, h: 32, size: 23, color: look.white }),
  );
  // The tips button is a sibling of the large touch area, not its child, so a tap on it does not
  // also try to open the box. The area ends at -46 + 280 = 234, and the button starts at 298 - 44
  // = 254.
  return node(
    'box',
    { w: 700, h: 132 },
    use(Widget, { top: 8, horizontalCenter: 0 }),
    use(PullCardTimesBoxUI, {
      timesLabel: times,
      progressBar: bar,
      collectButton: touch,
      notFinishNodeArray: [waiting],
      finishNodeArray: [ready, full],
    }),
    touch,
    touchable(
      'button_tips',
      { x: 298, w: 88, h: 92, onClick: openTips, sound: '' },
      patch('back', 'ui/round_blue', { w: 80, h: 84 }),
      plainText('label', '?', { y: 4, size: 54, color: look.white }),
    ),
  );
}

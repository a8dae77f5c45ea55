/*
 * Builds the dialog that deals ten cards into slots and lets a tap skip the rest. `RewardCard10UI`
 * plays the deal, creates one card per reward with `get10GoodsIcon` and turns the cards when the
 * deal has ended and the pictures are loaded. A tap on the large area calls `onSkipAnimation`.
 */
import { node, use } from '../../../engine/build';
import { button as area, type Clip, clips, track } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { popFrame } from '../../../ui/kit';
import { AudioPlayer } from '../../../ui/widgets/audio_player';
import { RewardCard10UI } from '../../reward_card10_ui';
import { burst, burstTracks, popUp } from '../../reward_motion';
import { determineButton } from '../../reward_parts';
import get10GoodsIcon from './get10_goods_icon';

/** Positions of the cards, in rows of three, four and three. */
const places = [3, 4, 3].flatMap((count, row) =>
  Array.from({ length: count }, (_, i) => ({ x: (i - (count - 1) / 2) * 172, y: 250 - row * 240 })),
);

/** Seconds between two cards. */
const interval = 0.09;

/** The cards fly from the middle to their places one after another, each with a sound. */
const deal: Clip = {
  name: 'get10_goods_pop_anim',
  duration: 0.15 + places.length * interval + 0.35,
  tracks: [
    ...burstTracks('burst', 0),
    ...places.flatMap(({ x, y }, i): Clip['tracks'] => {
      // Relative to the node `anim`, which holds the clips. The slot names count from 1, as
      // `RewardCard10UI` expects.
      const path = `icons/icon_root${i + 1}`;
      // The tenth card has i = 9, so it starts at 0.91 s, arrives at 1.21 s and is straight at
      // 1.26 s. The clip lasts 1.4 s.
      const start = 0.1 + i * interval;
      return [
        popUp(path, start),
        track(path, 'x', [start, 0, 'cubicOut'], [start + 0.3, x]),
        track(path, 'y', [start, 0, 'cubicOut'], [start + 0.3, y]),
        track(path, 'angle', [start, i % 2 ? 40 : -40, 'backOut'], [start + 0.35, 0]),
      ];
    }),
  ],
  calls: places.map((_, i) => ({ time: 0.1 + i * interval, method: 'playEffect', args: ['flipCard'] })),
};

export default function get10GoodsPop(): Node {
  // The first slot is at x -172, y 250, and the fourth starts the second row at x -258, y 10.
  const icons = node(
    'icons',
    {},
    places.map((place, i) => node(`icon_root${i + 1}`, place)),
  );
  const anim = clips(deal);
  const confirm = determineButton(-500);
  const view = use(RewardCard10UI, {
    cardIconPrefab: get10GoodsIcon,
    cardIconRoot: icons,
    closeButton: confirm,
    anim,
  });
  // A tap before the pictures are loaded is remembered, and one after all cards have turned does
  // nothing.
  const skip = area('button_touch', { w: 1400, h: 1800, pressedScale: 1 });
  skip.node
    .on('click', () => view.onSkipAnimation());
  return popFrame(
    'get10_goods_pop',
    { title: 'ui.labelGetGoodsTips', look: 'bare', close: false, h: 930 },
    view,
    skip,
    node('anim', { y: 40 }, anim, use(AudioPlayer), burst(), icons),
    confirm,
  );
}

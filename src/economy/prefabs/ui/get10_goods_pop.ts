import { node, use } from '../../../engine/build';
import { button as area, type Clip, clips, track } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { popFrame } from '../../../ui/kit';
import { AudioPlayer } from '../../../ui/widgets/audio_player';
import { RewardCard10UI } from '../../reward_card10_ui';
import { burst, burstTracks, popUp } from '../../reward_motion';
import { determineButton } from '../../reward_parts';
import get10GoodsIcon from './get10_goods_icon';

/** Three, four and three cards. */
const places = [3, 4, 3].flatMap((count, row) =>
  Array.from({ length: count }, (_, i) => ({ x: (i - (count - 1) / 2) * 172, y: 250 - row * 240 })),
);

const beat = 0.09;

/** One card after another flies from the middle to its place, each with its sound. */
const deal: Clip = {
  name: 'get10_goods_pop_anim',
  duration: 0.15 + places.length * beat + 0.35,
  tracks: [
    ...burstTracks('burst', 0),
    ...places.flatMap(({ x, y }, i): Clip['tracks'] => {
      const path = `icons/icon_root${i + 1}`;
      const start = 0.1 + i * beat;
      return [
        popUp(path, start),
        track(path, 'x', [start, 0, 'cubicOut'], [start + 0.3, x]),
        track(path, 'y', [start, 0, 'cubicOut'], [start + 0.3, y]),
        track(path, 'angle', [start, i % 2 ? 40 : -40, 'backOut'], [start + 0.35, 0]),
      ];
    }),
  ],
  calls: places.map((_, i) => ({ time: 0.1 + i * beat, method: 'playEffect', args: ['flipCard'] })),
};

export default function get10GoodsPop(): Node {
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
  const hurry = area('button_touch', { w: 1400, h: 1800, pressedScale: 1 });
  hurry.node.on('click', () => view.onSkipAnimation());
  return popFrame(
    'get10_goods_pop',
    { title: 'ui.labelGetGoodsTips', look: 'bare', close: false, h: 930 },
    view,
    hurry,
    node('anim', { y: 40 }, anim, use(AudioPlayer), burst(), icons),
    confirm,
  );
}

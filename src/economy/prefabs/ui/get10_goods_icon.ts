import { type Content, node, use } from '../../../engine/build';
import { type Clip, clips, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, plainText } from '../../../ui/kit';
import { AudioPlayer } from '../../../ui/widgets/audio_player';
import { RewardCard10IconUI } from '../../reward_card10_icon_ui';
import { scaleTracks } from '../../reward_motion';
import { cardFrames } from '../../reward_parts';

const size = { w: 158, h: 221 };

/** The card turns to its edge, and its fragments turn up. */
const exchange: Clip = {
  name: 'get10_goods_icon_anim',
  duration: 0.6,
  tracks: [
    {
      path: 'card',
      field: 'scaleX',
      keys: [
        [0, 1, 'quadIn'],
        [0.18, 0],
      ],
    },
    ...scaleTracks('fragments', [
      [0, 0],
      [0.18, 0, 'backOut'],
      [0.5, 1],
    ]),
  ],
  calls: [{ time: 0.1, method: 'playEffect', args: ['flipCard'] }],
};

/** One of ten cards. */
export default function get10GoodsIcon(): Node {
  const card = face('card');
  const fragments = face(
    'fragments',
    sprite('piece', 'ui/fragment', { x: 54, y: 84, w: 52, h: 52 }),
    plainText('Label_number', '', { y: -28, w: 140, h: 44, size: 38, color: look.gold }),
  );
  return node(
    'get10_goods_icon',
    {},
    use(RewardCard10IconUI, { cardRoot: card, card2FragmentRoot: fragments }),
    clips(exchange),
    use(AudioPlayer),
    card,
    fragments,
  );
}

/** Only the best cards shine among ten. */
const bestCardLight = (): Node =>
  node('light_root', {}, sprite('quality3', 'kit/halo', { w: 236, h: 316, color: 0xffd24a, active: false }));

function face(name: string, ...more: Content[]): Node {
  return node(
    name,
    {},
    bestCardLight(),
    cardFrames(size),
    sprite('icon2', '', { y: 26, w: 132, h: 132 }),
    plainText('Label_name', '', { y: -73, w: 136, h: 32, size: 26, color: look.white }),
    ...more,
  );
}

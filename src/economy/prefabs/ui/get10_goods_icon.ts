/*
 * Builds one card of the ten-card dialog, with its back, its front and the clips that turn it.
 * `RewardCard10IconUI` plays the clips by name: `waiting` for quality 5, then `turn3` to `turn5`,
 * then `fragments` if the card became fragments. The tracks find their nodes by path, so node
 * names and paths must change together.
 */
import { node, use } from '../../../engine/build';
import { type Clip, type ClipKey, clips, sprite, track } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, plainText } from '../../../ui/kit';
import { AudioPlayer } from '../../../ui/widgets/audio_player';
import { cardHeight, cardPicture } from '../../card_picture';
import { RewardCard10IconUI } from '../../reward_card10_icon_ui';
import { burst, burstTracks, fade, popUp } from '../../reward_motion';

/**
 * The back uses the same width and height as the front, so the size doesn't jump in the middle of
 * the turn.
 */
const w = 158;
const h = cardHeight(w);

/** A card of quality 5 trembles in a light before it turns. */
const waiting: Clip = {
  name: 'waiting',
  tracks: [
    fade('light', 0, 0.3),
    track('light', 'scale', [0, 0.6, 'backOut'], [0.35, 1]),
    track(
      'back',
      'angle',
      ...[0, 3, -4, 5, -5, 6, -6, 6, -6, 0].map((angle, i): ClipKey => [i * 0.055, angle]),
    ),
    track('back', 'scale', [0, 1, 'quadOut'], [0.45, 1.14]),
  ],
  calls: [{ time: 0, method: 'playEffect', args: ['summon'] }],
};

/** Turns the back of the card away, and then the front up. */
function turn(quality: number): Clip {
  // `waiting` leaves the back at scale 1.14, so the turn for quality 5 starts there. The back
  // narrows to 0 in 0.12 s, then the front widens to 1 by 0.36 s while its height shrinks from
  // 1.14 to 1.
  const from = quality === 5 ? 1.14 : 1;
  return {
    name: `turn${quality}`,
    tracks: [
      track('back', 'scaleX', [0, from, 'quadIn'], [0.12, 0]),
      track('card', 'scaleX', [0, 0], [0.12, 0, 'backOut'], [0.36, 1]),
      track('card', 'scaleY', [0.12, from, 'quadOut'], [0.36, 1]),
      ...(quality > 3 ? burstTracks('burst', 0.12) : []),
    ],
    calls: [{ time: 0, method: 'playEffect', args: [quality === 5 ? 'reward' : 'flipCard'] }],
  };
}

/**
 * The paths start with `card/` because the fragments are a child of the picture.
 */
const fragments: Clip = {
  name: 'fragments',
  tracks: [popUp('card/fragments/piece', 0, 0.3), popUp('card/fragments/label_number', 0.1, 0.3)],
};

export default function get10GoodsIcon(): Node {
  const count = plainText('label_number', '', {
    y: -30,
    w: 140,
    h: 48,
    size: 42,
    color: look.gold,
    scale: 0,
  });
  // Both parts start at scale 0, so they stay hidden on a new card, for which `fragments` never
  // plays.
  const pieces = node(
    'fragments',
    {},
    sprite('piece', 'ui/fragment', { x: 56, y: 86, w: 56, h: 56, scale: 0 }),
    count,
  );
  const picture = cardPicture('card', { w, scale: [0, 1] }, pieces);
  return node(
    'get10_goods_icon',
    {},
    use(RewardCard10IconUI, { picture, card2FragmentRoot: pieces, countLabel: count }),
    clips(waiting, turn(3), turn(4), turn(5), fragments),
    use(AudioPlayer),
    sprite('light', 'kit/halo', { w: 290, h: 370, color: 0xffc23a, opacity: 0 }),
    sprite('back', 'kit/card_back', { w, h }),
    picture,
    burst('burst', 0.42),
  );
}

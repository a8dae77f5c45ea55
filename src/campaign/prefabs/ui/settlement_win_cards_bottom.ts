/*
 * Builds the node of one reward card, with a back that is the button and a face that starts at
 * zero width. `BattleVictoryCardUI` gets references to the labels, icons, marks and frames made
 * here, and fills them when it is enabled. It also picks one of the two clips for the turn. The
 * clips find their targets by path from the root, so the node names `card`, `face`, `button_flop`
 * and `shine` have to match the tracks.
 */
import { node, use } from '../../../engine/build';
import { type Clip, clips, sprite, track } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { look, patch, picture, plainText, text, touchable } from '../../../ui/kit';
import { BattleVictoryCardUI } from '../../stage/battle_victory_card_ui';

const size = { w: 158, h: 221 };

/** The card jumps up, turns over and lands with its front up. */
const flip = (name: string, start: number, height: number): Clip => ({
  name,
  tracks: [
    track('card/button_flop', 'scaleX', [start, 1, 'quadIn'], [start + 0.14, 0]),
    track('card/face', 'scaleX', [0, 0], [start + 0.14, 0, 'backOut'], [start + 0.4, 1]),
    track('card', 'y', [start, 0, 'quadOut'], [start + 0.16, height, 'quadIn'], [start + 0.38, 0]),
    track('shine', 'opacity', [start, 0, 'quadOut'], [start + 0.18, 255, 'quadIn'], [start + 0.6, 0]),
  ],
});

/** A tag at the upper edge of the card. */
const mark = (name: string, key: string): Node =>
  patch(
    name,
    'images/settlement/tag',
    { y: 108, w: 126, h: 40, active: false },
    text('label', key, { y: 1, w: 108, h: 32, size: 25, color: look.white }),
  ).node;

export default function settlementWinCardsBottom(): Node {
  // The second clip is for cards that turn automatically. It starts 0.3 later and jumps lower: the
  // back is gone at 0.44, and the face has its full width at 0.7.
  const anim = clips(flip('settlement_win_cards_anim1', 0, 46), flip('settlement_win_cards_anim2', 0.3, 30));
  const icon = sprite('icon', '', { y: 26, w: 116, h: 116 });
  const icon2 = sprite('icon2', '', { y: 26, w: 124, h: 124 });
  const name = plainText('Label_name', '', { y: -72, w: 132, h: 30, size: 25, color: look.white });
  const amount = plainText('Label_number', '', { y: -28, w: 136, h: 46, size: 38, color: look.gold });
  const mul = plainText('Label_mul', '', { y: 2, w: 64, h: 32, size: 26, color: look.white });
  // Multiplier 1 has the frame `kit/card3`, 2 has `kit/card4` and 3 has `kit/card5`. The card's
  // `show` finds the frame to activate by its name.
  const qualityRoot = node(
    'quality_root',
    {},
    [1, 2, 3].map((mul) => sprite(`quality${mul}`, `kit/card${mul + 2}`, { ...size, active: false })),
  );
  // Both marks start inactive. The card's `showMark` turns on just one of them, chosen by
  // `isFirstPass`.
  const selected = mark('received', 'ui.labelReceivedTips');
  const firstPass = mark('first_pass', 'ui.labelFirstPassTips');
  const flop = touchable('button_flop', { ...size, sound: '' }, sprite('back', 'kit/card_back', size));
  const root = node(
    'settlement_win_cards_bottom',
    { ...size },
    use(BattleVictoryCardUI, {
      nameLabel: name,
      amountLabel: amount,
      mulLabel: mul,
      iconSprite: icon,
      iconSprite2: icon2,
      selectNode: selected,
      firstPassNode: firstPass,
      anim,
      flopButton: flop,
      qualityRoot,
    }),
    anim,
    sprite('shine', 'kit/halo', { w: 300, h: 340, opacity: 0, glow: true }),
    node(
      'card',
      {},
      node(
        'face',
        { scale: [0, 1] },
        qualityRoot,
        icon,
        icon2,
        name,
        amount,
        picture('badge', 'ui/round_yellow', { x: 58, y: 72, w: 78, h: 80, angle: 8 }, mul),
        selected,
        firstPass,
      ),
      flop,
    ),
  );
  return nameForGuide(root, flop);
}

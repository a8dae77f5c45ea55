import { resultTitle, titleTracks } from '../battle/result/result_parts';
import { confetti, confettiTracks } from '../economy/confetti';
import { popUp } from '../economy/reward_motion';
import { type Content, give, node } from '../engine/build';
import { playing, row } from '../engine/components';
import type { Node } from '../engine/node';
import { nameForGuide } from '../ui/g_global_node';
import { button, fitRow, look, patch, popFrame, text } from '../ui/kit';
import type { GiftChoiceUI } from './gift_choice_ui';
import { giftPanel } from './gift_panel';
import { rewardPlaces } from './reward_place';

interface GiftChoiceDialog {
  /** Right after the battle, with the words of a victory. */
  isVictory: boolean;
  view: GiftChoiceUI;
}

/** The choice of three gifts; `more` stands below them. */
export function giftChoiceDialog(
  name: string,
  { isVictory, view }: GiftChoiceDialog,
  ...more: Content[]
): Node {
  const gifts = [1, 2, 3].map((place) => giftPanel(`buff${place}`, { isChoice: true }));
  const confirm = button('button_ok', {
    y: -420,
    w: 320,
    h: 112,
    text: 'ui.labelButtonDungeonSettlementOk',
    sound: 'reward',
    active: false,
  });
  const earnings = isVictory ? rewardPlaces({ color: look.white, size: 32 }) : [];
  give(view, { buffRootArray: gifts, closeButton2: confirm, earnings });
  const dealt = gifts.flatMap(({ node: gift }, i) => popUp(`gifts/${gift.name}`, 0.5 + 0.12 * i, 0.35));
  const made = popFrame(
    name,
    { look: 'bare', close: false, h: 1100, shade: isVictory ? undefined : 225 },
    view,
    node(
      'feast',
      {},
      playing({
        name: 'opening',
        duration: 1.8,
        tracks: [
          ...(isVictory
            ? [...titleTracks(true), ...confettiTracks('confetti', 0.5), ...popUp('earnings', 0.95, 0.3)]
            : []),
          ...popUp('heading', 0.35, 0.3),
          ...dealt,
        ],
      }),
      isVictory && [confetti('confetti'), resultTitle('ui.labelSettlementWinName', true, 350)],
      text('heading', 'ui.labelDungeonSettlementWinBt1', { y: 196, size: 42, color: look.white }),
      row('gifts', { y: -50, spacingX: 14, resize: 'container' }, gifts),
      isVictory &&
        patch(
          'earnings',
          'ui/chip',
          { y: -298, w: 560, h: 78 },
          fitRow(
            'row',
            { room: 520, spacingX: 20 },
            text('caption', 'ui.labelDungeonBt1', { size: 30, color: look.gold }),
            earnings,
          ),
        ),
    ),
    more,
    confirm,
  );
  return nameForGuide(made, made, confirm);
}

/*
 * Builds the dialog for choosing a gift, in two forms. With `winners` it also has the victory
 * title, confetti, the cheering team and a row for the earnings; without them just the heading and
 * the gifts. The parts are made first, then given to the caller's `view`, which handles the clicks
 * and decides when the confirm button appears. One `opening` animation finds its nodes by name, so
 * names in the tracks and in the tree must agree.
 */
import { resultTitle, titleTracks } from '../battle/result/result_parts';
import { type TeamParade, teamParade } from '../battle/result/team_parade';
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
  view: GiftChoiceUI;
  /** The team that cheers after a victory. Undefined if the player makes the choice later. */
  winners?: TeamParade['lineup'];
}

/** Y of the buttons below the gifts. */
export const giftButtonsY = -516;

/**
 * These tracks are for nodes that exist in the victory form alone, so they are left out of the
 * animation otherwise.
 */
const victoryTracks = [
  ...titleTracks(true),
  popUp('team', 0.5, 0.4, 0.85),
  popUp('earnings', 0.95, 0.3),
  ...confettiTracks('confetti', 0.5),
];

/** The dialog to choose one of three gifts. `more` is placed below them. */
export function giftChoiceDialog(
  name: string,
  { view, winners }: GiftChoiceDialog,
  ...more: Content[]
): Node {
  const isVictory = !!winners;
  // The names count from 1, `buff1` to `buff3`, while the view counts places from 0.
  const gifts = [1, 2, 3].map((place) => giftPanel(`buff${place}`, { isChoice: true }));
  const confirm = button('button_ok', {
    y: giftButtonsY,
    w: 320,
    h: 112,
    text: 'ui.labelButtonDungeonSettlementOk',
    sound: 'reward',
    active: false,
  });
  // An empty list leaves the view without slots to fill when the choice is made later.
  const earnings = isVictory ? rewardPlaces({ color: look.white, size: 32 }) : [];
  // Fills the fields of the view before it is put into the frame, as its `onLoad` already attaches
  // handlers to the panels and the button.
  give(view, { buffRootArray: gifts, closeButton2: confirm, earnings });
  // The gifts pop up one after another, with 0.5, 0.62 and 0.74 as their times. The path starts at
  // `gifts`, the name of the row below.
  const giftTracks = gifts.map(({ node: gift }, i) => popUp(`gifts/${gift.name}`, 0.5 + 0.12 * i, 0.35));
  // The frame has no close button of its own, so the dialog is left through `confirm`, which
  // starts inactive.
  const made = popFrame(
    name,
    // Without the victory title above, the choice is moved up to the middle.
    { look: 'bare', close: false, h: 1100, ...(isVictory ? {} : { y: 270, shade: 225 }) },
    view,
    node(
      'feast',
      {},
      playing({
        name: 'opening',
        duration: 1.8,
        tracks: [...(isVictory ? victoryTracks : []), popUp('heading', 0.35, 0.3), ...giftTracks],
      }),
      isVictory && [
        confetti('confetti'),
        resultTitle('ui.labelSettlementWinName', true, 394),
        teamParade('team', { y: 132, cheers: true, lineup: winners, alone: 2 }),
        patch(
          'earnings',
          'ui/chip',
          { y: 40, w: 600, h: 72 },
          fitRow(
            'row',
            { room: 560, spacingX: 20 },
            text('caption', 'ui.labelDungeonBt1', { size: 30, color: look.gold }),
            earnings,
          ),
        ),
      ],
      text('heading', 'ui.labelDungeonSettlementWinBt1', {
        y: isVictory ? -30 : -18,
        size: 40,
        color: look.white,
      }),
      row('gifts', { y: -252, spacingX: 14, resize: 'container' }, gifts),
    ),
    more,
    confirm,
  );
  return nameForGuide(made, made, confirm);
}

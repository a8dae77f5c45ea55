/*
 * Builds the dialog after a sweep: a title, two slots for the fixed points, six slots for the
 * cards and three buttons. The slots stay empty here, and `BattleSweepResultUI` fills them with
 * nodes from `settlementWinCardsBottom`. `opening` plays on `feast`, while the clip of the buttons
 * waits on `buttons` until the view starts it after the last card has turned.
 */
import { buttonTracks, declineButton, resultTitle, titleTracks } from '../../../battle/result/result_parts';
import { popUp } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { type Clip, clips, playing } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, look, plainText, popFrame, text } from '../../../ui/kit';
import { BattleSweepResultUI } from '../../stage/battle_sweep_result_ui';
import settlementWinCardsBottom from './settlement_win_cards_bottom';

/**
 * Three columns, 186 apart, in two rows. Index 4 gives x = (4 % 3 - 1) * 186 = 0 and y = -242, the
 * middle of the lower row.
 */
const places = Array.from({ length: 6 }, (_, i) => ({ x: ((i % 3) - 1) * 186, y: i < 3 ? 0 : -242 }));

/** Shows the title, and then the cards one after another. */
const opening: Clip = {
  name: 'settlement_win_sd_anim',
  tracks: [
    ...titleTracks(true),
    popUp('sure', 0.3, 0.3),
    popUp('tip', 0.5, 0.25),
    ...places.map((_, i) => popUp(`cards/card${i + 1}`, 0.5 + i * 0.07, 0.3)),
  ],
};

const buttons: Clip = {
  name: 'settlement_win_button_anim',
  tracks: buttonTracks('button_get_all', 'button_no_thanks', 'button_determine'),
};

export default function settlementWinSd(): Node {
  const anim = clips(buttons);
  const gained = (name: string) =>
    plainText(name, '', { x: 78, size: 46, color: look.gold, anchor: [0, 0.5] });
  const cardPoints = gained('card_points');
  const buildingPoints = gained('building_points');
  // The order matters: the view takes the first slot for the card points and the second for the
  // building points.
  const sure = [node('card_points_root', { scale: 0.86 }), node('building_points_root', { scale: 0.86 })];
  // `opening` animates these slots by their names `card1` to `card6`, and their order gives each
  // card its index in the rewards.
  const cards = places.map((place, i) => node(`card${i + 1}`, place));
  const all = button('button_get_all', {
    y: -466,
    w: 420,
    h: 108,
    scale: 0,
    color: 'yellow',
    text: 'ui.labelButtonGetAllName',
    way: true,
  });
  const no = declineButton('button_no_thanks', { y: -560, scale: 0 });
  // Overlaps the place of the other two buttons, which works because the view keeps it inactive
  // until `finish` hides them.
  const confirm = button('button_determine', {
    y: -490,
    w: 320,
    h: 112,
    scale: 0,
    text: 'ui.labelDetermine',
    sound: '',
  });
  const made = popFrame(
    'settlement_win_sd',
    { look: 'bare', close: false, shade: 235, h: 1200 },
    use(BattleSweepResultUI, {
      cardRootArray: cards,
      singleCardRootArray: sure,
      cardPrefab: settlementWinCardsBottom,
      cardUpgradePointLabel: cardPoints,
      buildingUpgradePointLabel: buildingPoints,
      anim,
      closeButton: no,
      closeButton2: confirm,
      collectAllButton: all,
      collectAllEncourageIconUI: all.way,
    }),
    node(
      'feast',
      {},
      playing(opening),
      resultTitle('ui.labelSettlementWinName', true, 444),
      node(
        'sure',
        { x: -20, y: 262 },
        node('left', { x: -236 }, sure[0], cardPoints),
        node('right', { x: 70 }, sure[1], buildingPoints),
      ),
      text('tip', 'ui.labelSettlementWinTips1', { y: 138, size: 34, color: look.white }),
      node('cards', { y: -22 }, cards),
    ),
    node('buttons', {}, anim, all, no, confirm),
  );
  return nameForGuide(made, made, all);
}

/*
 * Builds the screen after a won stage, with the team, the reward cards and the buttons to collect
 * them. Two clips share one player: the first opens the screen, the second is for the buttons.
 * BattleVictoryUI receives that player, the empty card row with the builder for its cards, and the
 * buttons.
 */
import { buttonTracks, declineButton, resultTitle, titleTracks } from '../../../battle/result/result_parts';
import { teamParade } from '../../../battle/result/team_parade';
import { confetti, confettiTracks } from '../../../economy/confetti';
import { popUp } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { type Clip, clips } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, fitRow, look, popFrame, text } from '../../../ui/kit';
import { BattleVictoryUI } from '../../stage/battle_victory_ui';
import settlementWinCardsBottom from './settlement_win_cards_bottom';

/**
 * The tracks refer to nodes by name, such as team, tip and cards, so a node renamed below needs
 * its new name here too.
 */
const opening: Clip = {
  name: 'settlement_win_anim',
  duration: 1.5,
  tracks: [
    ...titleTracks(true),
    popUp('team', 0.5, 0.4),
    popUp('tip', 0.65, 0.25),
    popUp('cards', 0.25, 0.3),
    ...confettiTracks('confetti', 0.5),
  ],
};

const buttons: Clip = {
  name: 'settlement_win_button_anim',
  tracks: buttonTracks('button_get_double', 'button_no_thanks', 'button_determine'),
};

export default function settlementWin(): Node {
  const anim = clips(opening, buttons);
  const cards = fitRow('cards', { room: 690, y: -128, h: 221, spacingX: 14 });
  // All three buttons start at scale 0 and stay out of sight until they are scaled up, which is
  // what the button clip is for.
  const triple = button('button_get_double', {
    y: -328,
    w: 440,
    h: 116,
    scale: 0,
    color: 'yellow',
    text: 'ui.labelButtonGetDoubleName',
    way: true,
  });
  const no = declineButton('button_no_thanks', { y: -434, scale: 0 });
  // Reaches from y -424 to -308 and so overlaps the triple button, which ends at -386. The two are
  // not meant to be seen together.
  const confirm = button('button_determine', {
    y: -366,
    w: 320,
    h: 116,
    scale: 0,
    text: 'ui.labelDetermine',
    sound: '',
  });
  // Ends at y -295, just above the confirm button, but would cover the top of the triple button.
  // It therefore starts inactive.
  const taken = text('taken', 'ui.labelDoubleRewardTaken', {
    y: -270,
    w: 620,
    h: 50,
    size: 40,
    color: look.gold,
    active: false,
  });
  const made = popFrame(
    'settlement_win',
    { look: 'bare', close: false, h: 1100 },
    use(BattleVictoryUI, {
      cardRoot: cards.node,
      cardPrefab: settlementWinCardsBottom,
      doubleFlagNode: taken.node,
      anim,
      closeButton: no,
      closeButton2: confirm,
      collectDoubleButton: triple,
      collectDoubleEncourageIconUI: triple.way,
    }),
    node(
      'feast',
      { y: 30 },
      anim,
      confetti('confetti'),
      resultTitle('ui.labelSettlementWinName', true, 340),
      teamParade('team', { y: 112, cheers: true }),
      text('tip', 'ui.labelSettlementWinTips2', { y: 32, size: 32, color: look.white }),
      cards,
      taken,
      triple,
      no,
      confirm,
    ),
  );
  return nameForGuide(made, made, triple);
}

import { resultTitle, titleTracks } from '../../../battle/result/result_parts';
import { teamParade } from '../../../battle/result/team_parade';
import { confetti, confettiTracks } from '../../../economy/confetti';
import { popUp } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, fitRow, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { FubenVictoryUI } from '../../dungeon/fuben_victory_ui';

/** Fragments and stones are the most that a level pays. */
const cells = 2;
const qualities = [1, 2, 3, 4, 5];

function rewardCell(): Node {
  const size = 190;
  return node(
    'reward',
    { w: size, h: size },
    node(
      'quality_root',
      {},
      qualities.map((quality) =>
        patch(`quality${quality}`, `ui/quality${quality}`, { w: size, h: size, active: quality === 1 }),
      ),
    ),
    sprite('icon2', '', { y: 20, w: 124, h: 124 }),
    sprite('main54', 'ui/fragment', { x: -64, y: 64, w: 56, h: 56, active: false }),
    plainText('Label_number', '', { y: -60, w: 168, h: 54, size: 44, color: look.gold }),
  );
}

export default function settlementWinFb(): Node {
  const rewards = fitRow(
    'rewards',
    { room: 620, y: -124, h: 180, spacingX: 46 },
    Array.from({ length: cells }, rewardCell),
  );
  const twice = button('button_get_double', {
    y: -328,
    w: 440,
    h: 116,
    scale: 0,
    color: 'yellow',
    text: 'ui.labelButtonGetDoubleName2',
    way: true,
  });
  const place = { w: 320, h: 100, text: 'ui.labelDetermine', sound: '' } as const;
  const confirm = button('button_determine', { ...place, y: -456, scale: 0 });
  const confirm2 = button('button_determine2', { ...place, y: -366 });
  const flag = text('double', 'ui.labelFbDoubled', { y: -256, size: 44, color: look.gold, active: false });
  return popFrame(
    'settlement_win_fb',
    { look: 'bare', close: false, h: 1100 },
    use(FubenVictoryUI, {
      rewardRoot: rewards.node,
      doubleFlagNode: flag.node,
      closeButton: confirm,
      closeButton2: confirm2,
      collectDoubleButton: twice,
      collectDoubleEncourageIconUI: twice.way,
    }),
    node(
      'feast',
      { y: 30 },
      playing({
        name: 'opening',
        duration: 1.8,
        tracks: [
          ...titleTracks(true),
          ...popUp('team', 0.5, 0.4),
          ...popUp('tip', 0.65, 0.25),
          ...popUp('rewards', 0.8, 0.3),
          ...confettiTracks('confetti', 0.5),
          ...popUp('button_get_double', 1.2, 0.3),
          ...popUp('button_determine', 1.35, 0.3),
        ],
      }),
      confetti('confetti'),
      resultTitle('ui.labelSettlementWinName', true, 340),
      teamParade('team', { y: 112, cheers: true }),
      text('tip', 'ui.labelSettlementWinFbTips', { y: 16, size: 34, color: look.white }),
      rewards,
      flag,
      twice,
      confirm,
      confirm2,
    ),
  );
}

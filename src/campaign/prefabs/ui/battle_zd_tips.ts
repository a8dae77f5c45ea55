/*
 * Builds the dialog from which a stage battle is started, with the stage, the recommended battle
 * score and the action points. BattleStartUI receives the two empty labels and both buttons, and
 * the same objects are placed in the frame. Each label shares a fitRow with its caption, because
 * its width isn't known until it has a text.
 */
import { currencyCounters } from '../../../economy/currency_counters';
import { turning } from '../../../economy/reward_motion';
import { use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, closeButton, fitRow, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { BattleStartUI } from '../../stage/battle_start_ui';

export default function battleZdTips(): Node {
  const stage = plainText('stage', '', { size: 76, color: look.white });
  const score = plainText('score', '', { size: 44, color: look.heading });
  const cancel = closeButton({ x: 284, y: 356, z: 30, sound: 'buttonClose' });
  const confirm = button('button_battle_sd', { y: -262, w: 360, h: 116, text: 'ui.labelButtonBattleName' });
  // The well reaches from y -100 to 292. Swords and both rows have their centres inside it, while
  // the counter at -140 is centred below its edge, so moving the well means moving these too.
  const made = popFrame(
    'battle_zd_tips',
    { title: 'ui.labelBattleFbZdTips', w: 620, h: 760, close: false, shadeCloses: true },
    use(BattleStartUI, {
      cancelButton: cancel,
      confirmButton: confirm,
      stageLabel: stage,
      recommendBattleScoreLabel: score,
    }),
    patch('well', 'ui/well', { y: 96, w: 530, h: 392 }),
    sprite('rays', 'ui/rays', { y: 178, w: 300, h: 300 }, playing(turning)),
    sprite('swords', 'icon/battle', { y: 192, w: 150, h: 150 }),
    fitRow(
      'stage_row',
      { room: 480, y: 56, spacingX: 6 },
      text('caption', 'ui.labelNowLevelName', { size: 36 }),
      stage,
    ),
    fitRow(
      'score_row',
      { room: 480, y: -40, spacingX: 6 },
      text('caption', 'ui.labelTjZdlName', { size: 36 }),
      score,
    ),
    currencyCounters('currency', ['actionPoint'], { y: -140, refill: true }),
    cancel,
    confirm,
  );
  return nameForGuide(made, confirm);
}

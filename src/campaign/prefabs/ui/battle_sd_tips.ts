/*
 * Builds the dialog for sweeping a stage once or five times, with the two rewards and the action
 * points. The labels for stage and amounts start empty. They and the buttons are made first, since
 * each is needed twice: BattleSweepUI receives them by reference, and the frame gives them their
 * place on the screen.
 */
import { sCurrencyConfig } from '../../../data/currency_config';
import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import { type Label, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import {
  button,
  closeButton,
  fitRow,
  look,
  patch,
  plainText,
  popFrame,
  sectionTitle,
  text,
} from '../../../ui/kit';
import { BattleSweepUI } from '../../stage/battle_sweep_ui';

/**
 * With x at -132 and 132, the icons leave 140 units between them. The amounts below are 220 wide
 * and still keep 44 apart, which is the limit to watch when widening them.
 */
const reward = (x: number, icon: string, amount: Label): Node =>
  node('reward', { x }, sprite('icon', icon, { y: 20, w: 124, h: 124 }), amount);

export default function battleSdTips(): Node {
  const stage = plainText('stage', '', { size: 50, color: look.good });
  const amount = (name: string) => plainText(name, '', { y: -62, w: 220, h: 48, size: 36 });
  const cardPoints = amount('card_points');
  const buildingPoints = amount('building_points');
  const cancel = closeButton({ x: 294, y: 370, z: 30, sound: 'buttonClose' });
  const once = button('button_sd', { x: -142, y: -292, w: 260, h: 108, text: 'ui.labelButtonBattleSdName' });
  const five = button('button_sd_5', {
    x: 142,
    y: -292,
    w: 260,
    h: 108,
    color: 'yellow',
    text: 'ui.labelButtonBattleSdName5Times',
  });
  // The dialog brings its own close button, which BattleSweepUI receives as cancelButton.
  return popFrame(
    'battle_sd_tips',
    { title: 'ui.labelBattleFbSdTips', w: 640, h: 790, close: false, shadeCloses: true },
    use(BattleSweepUI, {
      cancelButton: cancel,
      confirmButton: once,
      confirm5TimesButton: five,
      stageLabel: stage,
      cardUpgradePointLabel: cardPoints,
      buildingUpgradePointLabel: buildingPoints,
    }),
    fitRow(
      'stage_row',
      { room: 540, y: 258, spacingX: 6 },
      text('caption', 'ui.labelBattleFbNowLevelName', { size: 34 }),
      stage,
    ),
    sectionTitle('rewards_title', 'ui.labelBattleSdBt1', { y: 176 }),
    patch(
      'well',
      'ui/well',
      { y: -4, w: 540, h: 250 },
      reward(-132, sCurrencyConfig.config.cardUpgradePoint.bigIcon, cardPoints),
      reward(132, sCurrencyConfig.config.buildingUpgradePoint.bigIcon, buildingPoints),
    ),
    currencyCounters('currency', ['actionPoint'], { y: -174, refill: true }),
    cancel,
    once,
    five,
  );
}

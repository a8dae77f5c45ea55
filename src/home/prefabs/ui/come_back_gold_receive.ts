/*
 * Builds the dialog that shows what was earned offline, for how long, and the current balance.
 * `OfflineRewardUI` gets the labels to fill and three buttons: a plain collect button, one with a
 * video and a single confirm button. The first two stand side by side, and the third takes the
 * middle of the same row.
 */
import { sCurrencyConfig } from '../../../data/currency_config';
import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { OfflineRewardUI } from '../../offline_reward_ui';

/**
 * Evaluated on import, so the currency config has to be ready before this module is loaded.
 */
const techPoints = sCurrencyConfig.config.buildingUpgradePoint.smallIcon;

export default function comeBackGoldReceive(): Node {
  const earned = plainText('label_earned', '0', { x: 30, y: -20, w: 300, h: 70, size: 60, color: look.gold });
  const balance = plainText('label_balance', '0', { x: 90, w: 200, h: 40, size: 32 });
  // Anchored at its left edge, at x 6, while the caption below is anchored at its right edge, at x
  // -6. The gap between them stays 12, however long the translated caption or the time is.
  const time = plainText('label_time', '', { x: 6, y: 226, size: 34, color: look.good, anchor: [0, 0.5] });
  const cap = plainText('label_cap', '', { y: -148, w: 480, h: 34, size: 25, color: look.softInk });
  const vip = text('label_vip', 'ui.offLineVipTips', {
    y: -186,
    w: 480,
    h: 32,
    size: 24,
    color: look.heading,
  });
  // The spread comes first in each button, so later properties replace these. The video button
  // thus is 270 wide instead of 240, and the pair spans x -256 to -16 and 1 to 271.
  const place = { y: -276, w: 240, h: 100, sound: 'reward' } as const;
  const collect = button('button_collect', { ...place, x: -136, text: 'ui.labelButtonConfirmName' });
  const again = button('button_ad', {
    ...place,
    x: 136,
    w: 270,
    sound: '',
    color: 'yellow',
    text: 'ui.labelAdDoubleRewardName',
    way: true,
  });
  // Has no x of its own and so would cover parts of both other buttons. That's why it starts
  // inactive.
  const confirm = button('button_confirm', { ...place, text: 'ui.labelButtonConfirmName', active: false });
  // The frame has no close button here, so the player leaves through one of the buttons in the
  // bottom row.
  return popFrame(
    'come_back_gold_receive',
    { title: 'ui.comeBackGoldReceiveBt', w: 620, h: 730, close: false },
    use(OfflineRewardUI, {
      offlineBuildingPoint: earned,
      offlineTimeLabel: time,
      maxOfflineTimeLabel: cap,
      currentBuildingPoint: balance,
      collectButton: collect,
      adCollectButton: again,
      confirmButton: confirm,
      vipTipNode: vip.node,
      encourageIconUI: again.way,
    }),
    text('caption_time', 'ui.offLineName', { x: -6, y: 226, size: 30, anchor: [1, 0.5] }),
    time,
    patch(
      'earned',
      'ui/sheet_chosen',
      { y: 90, w: 500, h: 190 },
      sprite('icon', 'images/main/main70', { x: -176, y: -14, w: 120, h: 120 }),
      text('caption', 'ui.labelOffLineBt2', { y: 54, size: 31, color: look.heading }),
      earned,
    ),
    patch(
      'balance',
      'ui/well',
      { y: -70, w: 500, h: 84 },
      text('caption', 'ui.labelOffLineBt1', { x: -130, w: 200, h: 40, size: 29 }),
      sprite('icon', techPoints, { x: -8, w: 48, h: 48 }),
      balance,
    ),
    cap,
    vip,
    collect,
    again,
    confirm,
  );
}

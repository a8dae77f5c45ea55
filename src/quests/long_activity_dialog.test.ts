/*
 * Plays both long activities on the screen, in a single game. The steps build on each other: a
 * claim without doubling, the second claim by video, the end of the time, and the dialog of the
 * next activity. The short runs between taps give the dialogs time to open and close.
 */
import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';
import { LocalStage } from '../campaign/local_stage';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { sGGame } from '../framework/g_game';
import { LocalBuildingPackage } from '../home/local_building_package';

const { localModel } = sGGame;

test('the 72 hours show their time on the home page, give a reward twice, and are followed by the next activity', async () => {
  const game = await openNewGame();
  const buildings = localModel.getModule(LocalBuildingPackage);
  const diamonds = () => localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.pullCardPoint);
  // The stage starts the 72 hours, and the new age makes the first reward available.
  localModel.getModule(LocalStage).currentPassStageID = 7;
  buildings.testAllUpgrade();
  buildings.upgradeAge();
  await game.run(1.5);
  await game.tap('button_arrow');
  await game.run(1);
  // A few seconds have passed by now, so the last digit is left open.
  expect(game.texts('button_72hours')).toEqual(['限时活动', expect.stringMatching(/^71:59:5\d$/)]);
  expect(game.find('button_72hours2')).toBeNull();
  // A slow tap. At this stage, the drawer has no other button.
  await game.hold('button_72hours', 0.4);
  await game.waitFor('72hours_activity_bottom');
  await game.run(0.5);
  const before = diamonds();
  await game.tap('bottom1/button_receive');
  await game.waitFor('double_encourage_message_box');
  await game.run(0.5);
  // Declining the double reward pays the single one, and keeps the second claim possible.
  await game.tap('double_encourage_message_box/cancel');
  // Both claims end with the same reward dialog, which has to be closed before the next tap.
  const takeReward = async () => {
    await game.waitFor('reward_get_goods_pop');
    await game.run(1);
    await game.tap('reward_get_goods_pop/button_determine');
    await game.run(0.5);
  };
  await takeReward();
  expect(diamonds()).toBe(before + 500);
  await game.tap('bottom1/button_receive_again');
  await takeReward();
  // Two single rewards of 500.
  expect(diamonds()).toBe(before + 1000);
  // The player's first video gives him VIP level 1.
  await game.waitFor('vip_upgrade_tips_pop');
  await game.run(1);
  await game.tap('vip_upgrade_tips_pop/button_determine');
  await game.run(0.5);
  // Both buttons are gone, which leaves the amount and the label for a received reward.
  expect(game.texts('bottom1')).toEqual(['x500', '已领取']);

  expect(game.texts('72hours_activity_bottom/time')).toEqual([
    '活动剩余时间：',
    expect.stringMatching(/^71:/),
  ]);
  // In milliseconds. Slightly less than 72 hours were left, so this jump goes past the end while
  // the dialog is open.
  game.host.advance(72 * 3600 * 1000);
  await game.run(1.5);
  expect([game.texts('72hours_activity_bottom/time'), game.texts('button_72hours')]).toEqual([
    [],
    ['限时活动'],
  ]);
  await game.tap('72hours_activity_bottom/close');
  await game.run(1.5);
  // The jump also counts as an absence, and its dialog must be closed before the button of the
  // next activity can be tapped.
  await game.tap('come_back_gold_receive/button_collect');
  await game.run(0.5);
  await game.tap('button_72hours2');
  await game.waitFor('72hours2_activity_bottom');
  // The quest for a stage shows no progress, because it would not match the numbers in the stage's name.
  const [stage, ruin] = [1, 4].map((n) => game.texts(`72hours2_activity_bottom_cell${n}`));
  expect([stage, ruin]).toEqual([
    ['45分钟收益', '通关4-15', '领取'],
    ['45分钟收益', '通关战争遗迹第16关', '0/16', '领取'],
  ]);
}, 60_000);

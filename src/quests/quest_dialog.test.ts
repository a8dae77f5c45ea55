/*
 * Plays one evening through the quest dialog in a new game that starts two minutes before
 * midnight. Quest progress comes from emitted events, while claims, tab changes and the token
 * exchange go through taps on the real buttons. The steps share one game and one purse, so each
 * depends on what the earlier ones have left behind. At the end, all stages are marked as passed
 * to see which daily rows remain.
 */
import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';
import { leaveCheckIn, takeRewards } from '../../tests/support/dialogs';
import { LocalFuben } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { sLocalCardEvent } from '../cards/local_card_event';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { sGGame } from '../framework/g_game';
import { FastScrollView } from '../ui/widgets/fast_scroll_view';

const { localModel } = sGGame;
const { cardUpgradePoint, pullCardPoint, questToken } = sCurrencyConfig.config;

test('daily quests and achievements are claimed in their dialog, and daily quests start again at midnight', async () => {
  const game = await openNewGame({ date: '2026-03-02T23:58:00+08:00' });
  const purse = localModel.getModule(LocalCurrency);
  const takeReward = async () => {
    await game.waitFor('button_determine');
    await game.run(1);
    await game.tap('button_determine');
    await game.run(0.5);
  };
  /** Texts of the first row. */
  const top = () => game.texts('scrollview').slice(0, 4);
  const noReward = localModel.getModule(LocalReward).takeRewardString('');
  // The daily list opens further down with an uncompleted quest on top, so these ten early pulls
  // haven't completed its quest for five pulls.
  sGGame.emit(sLocalCardEvent.pullCard, noReward, 10);
  expect(game.find('button_arrow')).toBeNull();
  localModel.getModule(LocalStage).currentPassStageID = 10;
  await leaveCheckIn(game);
  await game.run(1.5);
  await game.tap('button_arrow');
  await game.run(1);
  await game.tap('button_task');
  await game.waitFor('task_everyday_bottom');
  // The four texts follow the order in `questStrip`: reward count, goal, progress, button.
  expect(top()).toEqual(['x50', '收取科技点50次\n（自动收取也算）', '0/50', '领取']);

  sGGame.emit(sLocalCardEvent.pullCard, noReward, 5);
  // New progress redraws a row but doesn't move it. Switching to the other tab and back sorts the
  // list again, which brings the completed quest to the top.
  await game.tap('toggle_achievement');
  await game.tap('toggle_daily');
  expect(top()).toEqual(['x100', '祭祀5次', '5/5', '领取']);
  const stones = purse.get(cardUpgradePoint);
  await game.tap('task_everyday_strip4/button_receive');
  await takeReward();
  expect(purse.get(cardUpgradePoint)).toBe(stones + 100);

  // This quest is completed, but not claimed before midnight.
  for (let i = 0; i < 10; i++) sGGame.emit('sLocalBattleEvent.useSkillCard');
  await game.tap('toggle_achievement');
  await game.tap('toggle_daily');
  expect(top()).toEqual(['x100', '战斗中使用技能10次', '10/10', '领取']);
  // Together with the time that the steps above have taken, this passes midnight.
  await game.run(110);
  expect(game.texts('scrollview').filter((text) => /^\d+\/\d+$/.test(text))).toEqual(
    expect.arrayContaining(['0/50', '0/15', '0/20', '0/5', '0/10']),
  );
  // Row 5 is the skill quest that stood at 10/10. Its unclaimed reward is lost with the daily
  // reset.
  expect(game.canTouch('task_everyday_strip5/button_receive')).toBe(false);

  await game.tap('toggle_achievement');
  expect(top()).toEqual(['x20', '累计祭祀10次', '10/10', '领取']);
  await game.tap('task_achievement_strip4/button_receive');
  await takeReward();
  expect(top()).toEqual(['x20', '累计使用技能10次', '10/10', '领取']);
  purse.set(questToken, 198);
  purse.add(questToken, 1);
  // An exchange costs 200 tokens, so 199 leave the button blocked. The next token allows it: the
  // balance drops to 0 for 100 diamonds, and the ad button then adds 200 more.
  expect([game.texts('exchange'), game.canTouch('button_exchange')]).toEqual([
    expect.arrayContaining(['199/200']),
    false,
  ]);
  purse.add(questToken, 1);
  const diamonds = purse.get(pullCardPoint);
  await game.tap('button_exchange');
  expect([purse.get(pullCardPoint), purse.get(questToken)]).toEqual([diamonds + 100, 0]);
  await game.run(1);
  await game.tap('button_ad');
  await game.run(3);
  expect(purse.get(pullCardPoint)).toBe(diamonds + 300);

  // After the last battle with skills, the quest that needs them is hidden.
  const stages = localModel.getModule(LocalStage);
  stages.currentPassStageID = stages.maxStageID;
  const dungeons = localModel.getModule(LocalFuben);
  for (const [track, last] of dungeons.maxStageIDArray.entries()) dungeons.gotoNext(track, last);
  await takeRewards(game);
  await game.tap('toggle_daily');
  const rows = game.get('task_everyday_bottom/scrollview').getComponent(FastScrollView)!.cellDataList;
  // The cell data are the series ids, and only 5, the skill quest, is missing.
  expect(rows.map(({ data }) => data)).toEqual([1, 2, 3, 4, 6, 7, 8, 9]);
}, 120_000);

/*
 * Plays the campaign screens of a new game through taps and compares what they show with the data
 * behind them. All tests share one game and run in order: each starts with the progress,
 * currencies and dialogs that the earlier ones left. Progress is written straight into the stage
 * module instead of being won in battles, and visitMap then reopens the map so that it shows the
 * new state.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { type Bench, openNewGame } from '../../tests/support/bench';
import { leaveCheckIn, takeRewards } from '../../tests/support/dialogs';
import { LocalBattle } from '../battle/local_battle';
import { VMBattle } from '../battle/vm_battle';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalQuestNhours } from '../quests/local_quest_nhours';
import { VMQuest } from '../quests/vm_quest';
import { VMCheckIn } from '../shop/vm_check_in';
import { VMVIP } from '../shop/vm_vip';
import { sGUI } from '../ui/g_ui';
import { LocalFuben } from './local_fuben';
import { LocalStage } from './local_stage';

const { actionPoint, buildingUpgradePoint, pullCardPoint } = sCurrencyConfig.config;
let game: Bench;
let stages: LocalStage;
let currencies: LocalCurrency;

// Starting the game can take long, hence the limit of 60 seconds.
beforeAll(async () => {
  game = await openNewGame();
  stages = sGGame.localModel.getModule(LocalStage);
  currencies = sGGame.localModel.getModule(LocalCurrency);
}, 60000);

/**
 * Rewards in points are worth a number of seconds of this production, so the tests calculate them
 * from it instead of using fixed amounts.
 */
const production = () => sGGame.localModel.getModule(LocalBuildingPackage).getTotalCollectPerSecond();
/**
 * Gives one boolean for each name, in the order of the names.
 */
const isSeen = (...names: string[]) => names.map((name) => !!game.find(`world_map/${name}`));

/** Opens the map again, with all stages up to `passed` won. */
async function visitMap(passed: number) {
  stages.currentPassStageID = passed;
  stages.currentBattleStageID = passed + 1;
  // The map has to be left first, so that the second tap opens it afresh.
  await game.tap('main/toggle1');
  await game.tap('main/toggle2');
  await game.waitFor('world_map/level_root');
}

test('a new player sees the first stage and no locked features, and needs action points for a battle', async () => {
  await game.tap('main/toggle2');
  await game.waitFor('world_map_age1/pos');
  expect(game.texts('world_map')).toEqual(expect.arrayContaining(['0-1', '200', '通过1-6', '蛮荒时代']));
  expect(isSeen('button_left', 'button_right', 'button_sd', 'button_chest', 'button_fb')).toEqual(
    Array(5).fill(false),
  );
  // Four points are too few for a battle. The dialog for more points must appear, and the four
  // must not be spent.
  currencies.set(actionPoint, 4);
  await game.tap('world_map/button_battle');
  await game.waitFor('tl_add_tips_bottom');
  expect([game.find('battle'), currencies.get(actionPoint)]).toEqual([null, 4]);
  await game.tap('tl_add_tips_bottom/button_no_thanks');
});

test('the map has pages up to the age of the next stage, and can be dragged', async () => {
  // Five stages are passed, so the next one is 6, the first of age 2. That page is the last one,
  // which is why there is no button to the right.
  await visitMap(5);
  await game.tap('age_map_tips_pop/button_determine');
  expect(isSeen('world_map_age2/level_1/pos', 'button_left', 'button_right')).toEqual([true, true, false]);
  await game.tap('world_map_age2/level_1');
  await game.tap('battle_zd_tips/close');
  await game.tap('world_map_age2/level_3');
  // The third level is still locked and names the stage before it as its condition.
  await game.until(() => game.texts().includes('通关1-2开启'));
  const map = () => game.get('world_map_age2/map');
  const height = map().y;
  await game.drag('world_map_age2', { y: -300 });
  // The drag is 300 long; the limit of 250 leaves some tolerance.
  expect(map().y).toBeLessThan(height - 250);
  // Much further than the map can move, to show that it stops at 0.
  await game.drag('world_map_age2', { y: 2000 });
  expect(map().y).toBe(0);
  await game.tap('world_map/button_left');
  await game.waitFor('world_map_age1');
  expect(isSeen('world_map_age2', 'button_left', 'button_right', 'pos')).toEqual([false, false, true, false]);
  await game.tap('world_map/button_right');
  await game.waitFor('world_map_age2');
  expect(isSeen('world_map_age1', 'button_left', 'button_right')).toEqual([false, true, false]);
});

test('a chest shows its contents, and can be taken once after its stage is passed', async () => {
  await game.tap('world_map_age2/level_5/treasure_chest_root');
  await game.run(0.5);
  expect(game.texts('treasure_chest_preview')).toEqual(expect.arrayContaining(['通关奖励：1-5', 'x100']));
  await game.tap('treasure_chest_preview/button_determine');
  // Stage 10 is the one called 1-5, whose chest was only previewed so far.
  stages.currentPassStageID = 10;
  await leaveCheckIn(game);
  await visitMap(10);
  // Both amounts are read before the chest is taken, so that only its contents are counted below.
  const [diamonds, points] = [currencies.get(pullCardPoint), currencies.get(buildingUpgradePoint)];
  await game.tap('world_map/button_chest');
  expect(game.texts('treasure_chest_reward').join()).toContain('1-5');
  await game.run(0.5);
  await game.tap('treasure_chest_reward/button_receive');
  await game.until(() => currencies.get(pullCardPoint) === diamonds + 100);
  // The chest gives 15 minutes of production.
  expect(currencies.get(buildingUpgradePoint)).toBe(points + 900 * production());
  expect(isSeen('button_chest')).toEqual([false]);
  // Closes the rewards, which would otherwise cover the map in the next test.
  await takeRewards(game);
});

test('sweeping stays locked until a main quest opens it, and the lock shows the next condition', async () => {
  await visitMap(10);
  expect(game.texts('lock_sd')).toEqual(['扫荡', '通过1-6']);
  // Stage 11 is 1-6. With it passed, the first condition is met and the lock names the second.
  await visitMap(11);
  expect([game.texts('lock_sd'), ...isSeen('button_sd')]).toEqual([['扫荡', '主线解锁'], false]);
  // The map isn't opened again here, so the lock has to react to the change by itself.
  stages.activeSweep();
  expect(isSeen('lock_sd', 'button_sd')).toEqual([false, true]);
});

test('a dungeon level pays once, or double for a video, and then the list of dungeons opens', async () => {
  await visitMap(15);
  const dungeons = sGGame.localModel.getModule(LocalFuben);
  const battle = sGGame.localModel.getModule(LocalBattle);
  await game.tap('world_map/button_fb');
  expect(game.texts('fb_bottom')).toEqual(expect.arrayContaining(['第1关', '通关1-15开启']));
  // Sweeping repeats a won level, and none is won yet.
  expect(game.find('track1/button_sweep')).toBeNull();
  const before = currencies.get(buildingUpgradePoint);
  // The first level pays 10 minutes of production.
  const reward = 600 * production();
  const win = async () => {
    await game.tap('track1/button_challenge');
    // The enemy base can only be destroyed once the battle exists and its time runs.
    await game.until(() => battle.inBattle && battle.battlePassTime > 0);
    // Ends the fight at once; the game itself then notices the victory.
    sGViewModel.getModule(VMBattle).battleManager!.enemyBuildingBase.unitHealth.hp = 0;
    await game.waitFor('settlement_win_fb');
    await game.run(2);
  };

  await win();
  await game.tap('settlement_win_fb/button_get_double');
  await game.waitFor('settlement_win_fb/button_determine2');
  // The double reward can't be claimed a second time.
  expect(game.find('settlement_win_fb/button_get_double')).toBeNull();
  await game.tap('settlement_win_fb/button_determine2');
  await game.waitFor('track1/button_sweep');
  // New points from the production are still in the buildings.
  expect(currencies.get(buildingUpgradePoint)).toBe(before + 2 * reward);
  // The victory moved the track from level 1001 to 1002.
  expect(dungeons.getCurrentBattleFubenID()).toBe(1002);

  expect(game.texts('track1')).toEqual(expect.arrayContaining(['第2关', '通关1-20开启', '4']));
  await game.run(0.5);
  // Sweeps the level just won, so it pays the same reward again: two from the victory and one from
  // the sweep make three. The number of sweeps falls from 4 to 3.
  await game.tap('track1/button_sweep');
  expect(currencies.get(buildingUpgradePoint)).toBe(before + 3 * reward);
  expect(game.texts('track1')).toContain('3');

  // A new day begins while the dialog is open.
  sGGame.localModel.forEachModule('dailyClear');
  // The modules have already reset their counts; the event makes the open dialog read them again.
  sGGame.emit(sGLocalModelEvent.dailyClear);
  expect(game.texts('track1')).toContain('4');

  // Takes the reward of the next level without a video.
  await takeRewards(game);
  await game.tap('fb_bottom/close');
  // Stage 25 is 1-20, the condition shown for the second level.
  await visitMap(25);
  await game.tap('world_map/button_fb');
  await win();
  await game.tap('settlement_win_fb/button_determine');
  await game.waitFor('track1/button_sweep');
  // The second level pays 11 minutes of production, without doubling this time.
  expect(currencies.get(buildingUpgradePoint)).toBe(before + 3 * reward + 660 * production());
  expect(dungeons.getCurrentBattleFubenID()).toBe(1003);
});

test('the arrow of the home drawer has a badge for free rewards, but not for a dungeon', async () => {
  stages.currentPassStageID = 60;
  stages.currentBattleStageID = 61;
  // The other causes of the badge are switched off, so that only the dungeon could light it.
  const quests = vi.spyOn(sGViewModel.getModule(VMQuest), 'hasAnyQuestCanCommit').mockReturnValue(false);
  vi.spyOn(sGViewModel.getModule(VMCheckIn), 'hasAnythingToDo').mockReturnValue(false);
  vi.spyOn(sGViewModel.getModule(VMVIP), 'hasVIPReddot').mockReturnValue(false);
  vi.spyOn(sGGame.localModel.getModule(LocalQuestNhours), 'hasReward').mockReturnValue(false);
  sGUI.closeAllDialogUI();
  await game.tap('main/toggle1');
  const isMarked = async () => {
    // Gives the badge time to update.
    await game.run(1.5);
    return !!game.find('button_arrow/reddot');
  };
  // The dungeon does have something to do, and still the arrow stays unmarked.
  expect([sGViewModel.getModule(VMBattle).hasFubenAnythingToDo(), await isMarked()]).toEqual([true, false]);
  // The counter-check: a finished quest lights the badge, so the result above isn't due to a badge
  // that never appears.
  quests.mockReturnValue(true);
  expect(await isMarked()).toBe(true);
});

/*
 * Tests the two dungeon tracks through the real modules: unlocking, rewards, saved progress and
 * daily sweeps. `win` skips the fighting and reports the victory directly, and the mocked
 * production makes the amounts predictable. A callback given to `restart` edits the save before it
 * is loaded again, which imitates another window or a save with unknown levels.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { VMBattle } from '../battle/vm_battle';
import { sCurrencyConfig } from '../data/currency_config';
import { sFubenConfig } from '../data/fuben_config';
import { sFubenSpawnerConfig } from '../data/fuben_spawner_config';
import { sSoldierConfig } from '../data/soldier_config';
import { sStageConfig } from '../data/stage_config';
import { LocalCurrency } from '../economy/local_currency';
import { ProductionOwner } from '../economy/owners';
import { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBattleFuben } from './local_battle_fuben';
import { enumFubenType, LocalFuben, type LocalFubenPlayerRecord, sLocalFubenEvent } from './local_fuben';
import { LocalStage } from './local_stage';

const { localModel } = sGGame;
const { fuben1, fuben2 } = enumFubenType;
const { buildingUpgradePoint, cardUpgradePoint } = sCurrencyConfig.config;
useNewGames();
let dungeons: LocalFuben;
let currencies: LocalCurrency;

beforeEach(() => {
  dungeons = localModel.getModule(LocalFuben);
  currencies = localModel.getModule(LocalCurrency);
  // The home base produces 2 points per second.
  vi.spyOn(localModel.getModule(ProductionOwner), 'getTotalCollectPerSecond').mockReturnValue(2);
});

afterEach(() => {
  vi.restoreAllMocks();
  // Removes the listeners that a test has registered with `dungeons` as their target, so they
  // don't outlive it.
  sGGame.targetOff(dungeons);
});

const passStage = (id: number) => {
  localModel.getModule(LocalStage).currentPassStageID = id;
};
/**
 * The stage that unlocks the level must be passed before, or the expected 0 fails. `startBattle`
 * also selects the track that `onVictory` then rewards.
 */
const win = (track: enumFubenType) => {
  expect(dungeons.startBattle(track)).toBe(0);
  localModel.getModule(LocalBattleFuben).onVictory();
};
const record = () => localModel.tables?.fubenPlayer as LocalFubenPlayerRecord;

test('each level has a position, a stage that unlocks it, and four waves of existing soldiers', () => {
  const levels = Object.values(sFubenConfig.config);
  expect(levels.length).toBe(70);
  const broken = levels.filter(({ id, condition, sortID }) => {
    const waves = sFubenSpawnerConfig.getEntry(id) ?? [];
    // An id is 1000 times the track's number plus the position, so 1002 has `sortID` 2. `gotoNext`
    // relies on this when it looks up the id plus 1. `level` and `spawnerCount` need an entry for
    // each soldier.
    return !(
      id % 1000 === sortID &&
      sStageConfig.getEntry(condition)?.sortID &&
      waves.length === 4 &&
      waves.every(
        ({ soldiers, level, spawnerCount }) =>
          soldiers.length > 0 &&
          soldiers.every(sSoldierConfig.getEntry) &&
          level.length >= soldiers.length &&
          spawnerCount.length >= soldiers.length,
      )
    );
  });
  expect(broken).toEqual([]);
});

test('a won level pays once, single or double, and the next level becomes the current one', () => {
  expect([fuben1, fuben2].map((track) => dungeons.checkStartBattle(track))).toEqual([1, 1]);
  passStage(20);
  const events: unknown[][] = [];
  const { currentFubenChanged, lastPassedFubenChanged } = sLocalFubenEvent;
  for (const event of [currentFubenChanged, lastPassedFubenChanged])
    sGGame.on(event, (...args: unknown[]) => events.push(args.slice(0, 3)), dungeons);

  win(fuben1);
  // `gotoNext` announces the new current level before the passed one.
  expect(events).toEqual([
    [fuben1, 1002, 2],
    [fuben1, 1001, 1],
  ]);
  // The victory only stores the reward. Paying waits for a collect call.
  expect(currencies.get(buildingUpgradePoint)).toBe(0);
  // This call pays 2 times 1200 and sets `isCollected`, so the next two calls return early. The
  // list itself keeps the single amount.
  dungeons.collectDoubleReward();
  dungeons.collectReward();
  dungeons.collectDoubleReward();
  expect(currencies.get(buildingUpgradePoint)).toBe(2400);
  expect(dungeons.getRewardList().getReward(0)).toMatchObject({ count: 1200 });

  win(fuben2);
  const [fragments, stones] = dungeons.getRewardList().getArray();
  expect([fragments.type, fragments.count, stones.count]).toEqual([eRewardType.cardFragment, 40, 500]);
  dungeons.collectReward();
  expect(currencies.get(cardUpgradePoint)).toBe(500);
});

test('a reward that was not collected is paid once at the next start', () => {
  passStage(15);
  win(fuben1);
  // `afterStart` finds `uncollected`, pays the 1200 and deletes the entry. The later call and the
  // second restart therefore add nothing.
  restart();
  expect([currencies.get(buildingUpgradePoint), record().uncollected]).toEqual([1200, undefined]);
  dungeons.collectReward();
  restart();
  expect(currencies.get(buildingUpgradePoint)).toBe(1200);
});

test('a reward that another window has won or collected is paid only once', () => {
  passStage(30);
  win(fuben1);
  dungeons.collectReward();
  // The 1200 are already collected here. `load` sees the new `uncollected` and resets
  // `isCollected`, so `grant` pays the other 500, which makes 1700.
  restart(({ fubenPlayer }) => {
    fubenPlayer.uncollected = { track: fuben1, reward: 'buildingUpgradePoint/500' };
  });
  expect([currencies.get(buildingUpgradePoint), record().uncollected]).toEqual([1700, undefined]);

  win(fuben1);
  // The opposite case: `rewardList` still holds a reward in memory, but without `uncollected` in
  // the save `load` marks it as collected.
  restart(({ fubenPlayer }) => delete fubenPlayer.uncollected);
  dungeons.collectReward();
  expect(currencies.get(buildingUpgradePoint)).toBe(1700);
});

test('the dungeons have a badge while a track has a next level that can be fought', () => {
  const battles = sGViewModel.getModule(VMBattle);
  const badges = [battles.hasFubenAnythingToDo()];
  passStage(360);
  badges.push(battles.hasFubenAnythingToDo());
  for (const track of [fuben1, fuben2]) {
    // Finishes one track at a time. The badge stays while the other track has a level left, and
    // goes after both.
    dungeons.gotoNext(track, dungeons.maxStageIDArray[track]);
    badges.push(battles.hasFubenAnythingToDo());
  }
  expect(badges).toEqual([false, true, true, false]);
});

test('the last level stays the current one, and a save with an unknown level opens at the nearest one', () => {
  // There is no level 2036, so `gotoNext` falls back to the passed one.
  dungeons.gotoNext(fuben2, 2035);
  expect([dungeons.getCurrentBattleFubenID(fuben2), dungeons.isFinished(fuben2)]).toEqual([2035, true]);
  // A passed id of 0 stays 0, because it means no victory. The other ids move to the nearest
  // level: 990 to 1001, 2040 and 2041 to 2035.
  restart(({ fubenPlayer }) =>
    Object.assign(fubenPlayer, { lastPassedFubenIDArray: [0, 2040], currentBattleFubenIDArray: [990, 2041] }),
  );
  expect([
    dungeons.getLastPassedFubenID(fuben1),
    dungeons.getCurrentBattleFubenID(fuben1),
    dungeons.getLastPassedFubenID(fuben2),
    dungeons.getCurrentBattleFubenID(fuben2),
  ]).toEqual([0, 1001, 2035, 2035]);
});

test('each track has two free sweeps and two for videos per day, which pay the last won level', () => {
  // A refused sweep uses up nothing, so all four are still available below.
  expect([dungeons.checkFreeSweep(fuben1), dungeons.adSweep(fuben1)]).toEqual([2, 2]);
  dungeons.gotoNext(fuben1, 1010);
  const sweeps = () => [
    dungeons.freeSweep(fuben1),
    dungeons.freeSweep(fuben1),
    dungeons.freeSweep(fuben1),
    dungeons.adSweep(fuben1),
    dungeons.adSweep(fuben1),
    dungeons.adSweep(fuben1),
  ];
  expect(sweeps()).toEqual([0, 0, 1, 0, 0, 1]);
  // Four of the six calls pay, each 1140 seconds of production at 2 points per second, 9120 in
  // all.
  expect(currencies.get(buildingUpgradePoint)).toBe(4 * 1140 * 2);
  expect(dungeons.getCurrentBattleFubenID(fuben1)).toBe(1011);
  dungeons.dailyClear();
  expect(sweeps()).toEqual([0, 0, 1, 0, 0, 1]);
});

/*
 * Checks the rules for buildings, guardians, offline earnings and air drops directly on the
 * models, without a user interface. `pass` moves the clock and `home.update` runs the production,
 * so a test that needs both has to call both. The helpers read and write the balance of upgrade
 * points, which lets a test start from an exact amount. Most expectations are sums that follow
 * from prices, rates and durations.
 */
import { beforeEach, expect, test } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { LocalAttribute } from '../army/local_attribute';
import { getPercentBonus } from '../army/soldier_percents';
import { LocalStage } from '../campaign/local_stage';
import { LocalCardPackage } from '../cards/local_card_package';
import { sCurrencyConfig } from '../data/currency_config';
import { sStageConfig } from '../data/stage_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { sGGame } from '../framework/g_game';
import { sLocalInfoEvent } from '../platform/local_info_event';
import { sLocalBuildingEvent } from './local_building_event';
import { LocalBuildingPackage } from './local_building_package';
import { LocalHomeManPackage } from './local_home_man_package';
import { LocalTechPackage } from './local_tech_package';

const { localModel } = sGGame;
const find = localModel.getModule.bind(localModel);
const techPoints = sCurrencyConfig.config.buildingUpgradePoint;
const balance = (): number => find(LocalCurrency).get(techPoints);
const setBalance = (value: number): void => find(LocalCurrency).set(techPoints, value);
const playerValue = (attribute: string): number => find(LocalAttribute).getValue('player', 0, attribute);
const { pass } = useNewGames();
let home: LocalBuildingPackage;

beforeEach(() => {
  // Looked up before each test, so that `home` belongs to the new game.
  home = find(LocalBuildingPackage);
});

/**
 * Completes one age after the other, because a new age needs finished buildings. Does nothing if
 * the age is already reached.
 */
function reachAge(age: number): void {
  while (home.getCurrentAge() < age) {
    home.testAllUpgrade();
    home.upgradeAge();
  }
}

/** Runs the production in steps of 0.1 seconds. */
function produce(seconds: number): void {
  // For 5.1 seconds, the loop runs 51 times. That is one step more than a batch of five seconds
  // needs, so rounding errors can't leave the batch unfinished.
  for (let i = 0; i < seconds * 10; i++) {
    pass(0.1);
    home.update(0.1);
  }
}

test('each upgrade in the first age has its exact price', () => {
  // Exactly the sum of the prices below: 207 + 699 + 16200 = 17106. The balance therefore ends at
  // 0.
  setBalance(17106);
  const costs = [1001, 1002, 1003].map((id) => {
    if (id > 1001) expect(home.unlock(id).errorCode).toBe(0);
    const steps: number[] = [];
    // A price is the difference in the balance across one upgrade. The loop ends at the first
    // error code. Four upgrades lead from level 1 to level 5, the maximum in this age.
    for (let before = balance(); home.upgrade(id) === 0; before = balance()) steps.push(before - balance());
    return steps;
  });
  expect(costs).toEqual([
    [10, 31, 62, 104],
    [33, 104, 210, 352],
    [200, 1000, 5000, 10000],
  ]);
  expect([balance(), home.getTotalCollectPerSecond(), home.checkUpgradeAge()]).toEqual([0, 182, 0]);
  // Unlocking the buildings gave these cards.
  expect([32, 33].map((id) => find(LocalCardPackage).getCard(id)?.getLevel())).toEqual([1, 1]);
});

test('a building needs a level of the building before it, and its age', () => {
  // From `checkUnlock`, 1 means already unlocked and 2 means that the condition isn't met. From
  // `checkUpgrade`, 1 means that the building is still locked.
  expect([home.checkUnlock(1001), home.checkUnlock(1002), home.checkUpgrade(1002)]).toEqual([1, 2, 1]);
  expect(home.unlock(1002)).toEqual({ errorCode: 2 });
  setBalance(1e9);
  home.testAllUpgrade();
  // The next age sets its first building to level 1. Upgrades before that would be lost.
  expect([home.checkUnlock(2001), home.checkUpgrade(2001)]).toEqual([2, 1]);

  produce(5.1);
  // Only the points waiting in building 1001 are read. Other buildings may hold points too, so the
  // balance can rise by more than `waiting`.
  const [kept, waiting] = [balance(), home.getBuilding(1001)!.getProduceCache()];
  home.upgradeAge();
  expect(balance(), 'points that were not collected').toBeGreaterThanOrEqual(kept + waiting);
  expect([home.getBuilding(2001)!.getLevel(), home.upgrade(2001)]).toEqual([1, 0]);
});

test('the first batch and the rewards of the first two stages pay for the upgrades in the lessons', () => {
  const upgrade = (id: number, times: number) => Array.from({ length: times }, () => home.upgrade(id));
  const win = (stage: number) =>
    find(LocalReward).takeRewardString(sStageConfig.getEntry(stage)!.firstReward);
  produce(5.1);
  home.collect(home.getBuilding(1001)!);
  // The first batch is 50 points and the first upgrade costs 10.
  expect([...upgrade(1001, 1), balance()]).toEqual([0, 40]);
  win(1);
  // The next three upgrades cost 31 + 62 + 104 = 197. With 200 points from the first stage, 40 +
  // 200 - 197 = 43 remain.
  expect([...upgrade(1001, 3), balance()]).toEqual([0, 0, 0, 43]);
  home.unlock(1002);
  win(2);
  // The four upgrades cost 699. With 670 points from the second stage, 43 + 670 - 699 = 14 remain.
  expect([...upgrade(1002, 4), balance()]).toEqual([0, 0, 0, 0, 14]);
});

test('buildings produce points in batches; double collection doubles and collects them automatically', () => {
  reachAge(2);
  const hall = home.getBuilding(2001)!;
  // The first guardian adds 1%, which is less than one point here.
  produce(5.1);
  expect([hall.getProduceCache(), balance()]).toEqual([50, 0]);
  // At 10 points per second, 12 seconds would be worth 120 points, but one long step adds only a
  // batch of 50.
  home.update(12);
  expect(hall.getProduceCache()).toBe(100);
  // The first call empties the building, so the second finds nothing and returns 2.
  expect([home.collect(hall), home.collect(hall), balance()]).toEqual([0, 2, 100]);

  home.setDoubleCollectByAD();
  expect(home.getDoubleCollectRemainTime()).toBe(900_000);
  produce(5.1);
  // The batch of 50 counts twice and goes straight to the balance: 100 + 2 × 50 = 200. Nothing
  // waits in the building.
  expect([hall.getProduceCache(), balance()]).toEqual([0, 200]);
  // `pass` takes seconds, while the remaining time is in milliseconds. 900 seconds are the whole
  // duration.
  pass(900);
  expect([home.getDoubleCollectRemainTime(), home.hasDoubleCollect()]).toEqual([0, false]);
});

test('a new age gives a guardian, bonuses and its first building, and a restart adds nothing twice', () => {
  reachAge(3);
  const read = () => ({
    age: home.getCurrentAge(),
    rate: home.getTotalCollectPerSecond(),
    baseHP: home.getBaseMaxHP(),
    hall: home.getBuilding(3001)!.getLevel(),
    meleeHP: playerValue('buildingMeleeSoldierMaxHPAddPercent'),
    production: playerValue('techPointExtRewardPercent'),
    total: find(LocalHomeManPackage).getAttrTotal('techPointExtRewardPercent'),
    shown: find(LocalHomeManPackage).homeManPlayerRecord.homeManEntryID,
    score: home.getBattleScore(),
  });
  const reached = read();
  // The score counts 4 for each level of the first age, 5 in the second and 6 in the third: 60 +
  // 1500 + 6 = 1566. The value of `production` is 100 above the total of the two guardians.
  expect(reached).toEqual({
    age: 3,
    rate: 50,
    baseHP: 3000,
    hall: 1,
    meleeHP: 5 + 50 + 0.5,
    production: 102,
    total: 2,
    shown: 1,
    score: 3 * 5 * 4 + 6 * 50 * 5 + 6,
  });
  // The bonuses are built again from the save. If one were added to an existing value, the second
  // reading would be higher.
  restart();
  expect(read()).toEqual(reached);
});

// The stored age is limited to the range from 1 to 8. A fraction is rounded, so 2.6 opens age 3,
// and text falls back to age 1.
test.each([
  [99, 8],
  [-1, 1],
  [2.6, 3],
  ['none', 1],
])('a save with age %s opens in age %i', (stored, opened) => {
  restart(({ buildingPlayer }) => Object.assign(buildingPlayer, { age: stored }));
  expect(home.getCurrentAge()).toBe(opened);
  expect(home.getAgeBuildings(opened)).not.toEqual([]);
});

test('a guardian gives his bonus for soldiers, and only once', () => {
  find(LocalHomeManPackage).addHomeMan(104);
  find(LocalHomeManPackage).addHomeMan(104);
  expect(getPercentBonus(find(LocalAttribute).attributeSystem, 'allSoldierAttackPercent')).toBe(1);
  expect(find(LocalHomeManPackage).getHomeMan(8)).toBeUndefined();
});

test('offline earnings are a quarter of the rate for at most one hour, and nothing in the first age', () => {
  const events: unknown[][] = [];
  const listen = (...values: unknown[]) => events.push(values);
  sGGame.on(sLocalBuildingEvent.collectOffline, listen);
  sGGame.emit(sLocalInfoEvent.offlineStateChanged, 7200);
  reachAge(2);
  // Written directly into the record, so the level needs no points and no upgrades.
  home.getBuilding(2001)!.record.level = 50;
  const rate = home.getTotalCollectPerSecond();
  sGGame.emit(sLocalInfoEvent.offlineStateChanged, 7200);
  // There is only one event, because the absence in the first age paid nothing. Of the 7200
  // seconds 3600 count, and a quarter of them gives rate × 900.
  expect([events, balance()]).toEqual([[[rate * 900, 3600]], rate * 900]);
  sGGame.off(sLocalBuildingEvent.collectOffline, listen);

  home.setDoubleCollectByAD();
  // An amount of 0 is refused with code 1. While double collection runs, 1000 points pay 2000.
  expect([home.collectOfflineUpgradePointByAD(0), home.collectOfflineUpgradePointByAD(1000)]).toEqual([1, 0]);
  expect(balance()).toBe(rate * 900 + 2000);
});

test('an air drop comes ten minutes after the last one, stays for one minute and pays once', () => {
  const airDrop = find(LocalTechPackage);
  reachAge(2);
  airDrop.collectAirDrop(false);
  pass(601);
  // The ten minutes are over, but no drop is there before `update` runs.
  expect(airDrop.hasAirDrop()).toBe(false);
  find(LocalStage).currentPassStageID = 10;
  airDrop.update(0);
  // The minute counts from the end of the ten minutes, not from the call of `update`: 601 - 600 =
  // 1 second is gone, so 59 remain.
  expect([airDrop.hasAirDrop(), airDrop.remainTimeOfAirDrop()]).toEqual([true, 59]);
  setBalance(0);
  airDrop.collectAirDrop(true);
  // 10 points per second for 300 seconds, times 5 because of the argument `true`, make 15,000.
  expect([balance(), airDrop.hasAirDrop()]).toEqual([10 * 300 * 5, false]);

  pass(600);
  expect(airDrop.hasAirDrop()).toBe(false);
  pass(60.5);
  // 660.5 seconds after the payment, the minute has been over for half a second. Rounded down,
  // this gives -1, and the next `update` no longer brings the drop.
  expect(airDrop.remainTimeOfAirDrop()).toBe(-1);
  airDrop.update(0);
  expect(airDrop.hasAirDrop()).toBe(false);
});

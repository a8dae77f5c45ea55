/*
 * Tests the dungeon, the hero's tower and the talents through their modules, along with the tables
 * behind them. Small helpers win a floor, and the tests then read back floors, gifts and rewards.
 * Many tests call restart() and go on with the same module references, to check that the state
 * comes back from the save. The callback of restart() edits the saved tables first, which is how
 * damaged saves are made.
 */
import { beforeEach, expect, test } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { LocalAttribute } from '../army/local_attribute';
import { LocalSoldierPackage } from '../army/local_soldier';
import { LocalCardPackage } from '../cards/local_card_package';
import { LocalSkinPackage } from '../cards/local_skin_package';
import { sCurrencyConfig } from '../data/currency_config';
import { attributeBuffIDs, slotBuffID, sPataBuffConfig } from '../data/pata_buff_config';
import { sPataPackConfig } from '../data/pata_pack_config';
import { sPataRewardConfig } from '../data/pata_reward_config';
import { type FloorSpawnerRow, sPataSpawnerConfig } from '../data/pata_spawner_config';
import { sSoldierConfig } from '../data/soldier_config';
import type { Table } from '../data/table';
import { sXbjqRewardConfig } from '../data/xbjq_reward_config';
import { sXbjqSpawnerConfig } from '../data/xbjq_spawner_config';
import { sXbjqTalentConfig } from '../data/xbjq_talent_config';
import { LocalCurrency } from '../economy/local_currency';
import { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { LocalPata, type LocalPataPlayerRecord, sLocalPataEvent } from './pata/local_pata';
import { LocalTalentPackage } from './xbjq/local_talent_package';
import { LocalXbjq, type LocalXbjqPlayerRecord } from './xbjq/local_xbjq';
import { VMXbjq } from './xbjq/vm_xbjq';

const { localModel } = sGGame;
const { talentPoint } = sCurrencyConfig.config;
useNewGames();
let pata: LocalPata;
let xbjq: LocalXbjq;
let talents: LocalTalentPackage;

beforeEach(() => {
  pata = localModel.getModule(LocalPata);
  xbjq = localModel.getModule(LocalXbjq);
  talents = localModel.getModule(LocalTalentPackage);
});

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

test('the tables of both towers have valid enemies and the right total rewards', () => {
  // Returns the IDs of bad floors, so a failure names them. A floor needs at least one soldier,
  // known soldier IDs, and one level from 1 to 8 per soldier. The negated range check also catches
  // undefined and NaN, which `each < 1 || each > 8` would let through.
  const invalidFloors = (table: Table<FloorSpawnerRow>) =>
    Object.values(table.config)
      .filter(
        ({ soldiers, level }) =>
          !soldiers.length ||
          level?.length !== soldiers.length ||
          level.some((each) => !(each >= 1 && each <= 8)) ||
          !soldiers.every(sSoldierConfig.getEntry),
      )
      .map(({ id }) => id);
  expect([invalidFloors(sPataSpawnerConfig), invalidFloors(sXbjqSpawnerConfig)]).toEqual([[], []]);
  // Levels have one digit, so the joined text has one character per enemy. Floor 25 has three
  // enemies of level 5, seven of level 3 and five of level 1.
  const levelsOf = (floor: number) => sPataSpawnerConfig.getEntry(floor)!.level!.join('');
  expect([1, 2, 25, 52, 111, 133, 147, 148].map(levelsOf)).toEqual([
    '111',
    '222',
    '555333333311111',
    '666666666554444',
    '666666666666666',
    '766666666666666',
    '777777777777777',
    '888888888888888',
  ]);

  const floors = Object.values(sPataRewardConfig.config);
  // `count` is summed separately for rows with and without a pack, because it doesn't count the
  // same thing in both. The last entry lists rows whose pack is missing from the pack table, and
  // must be empty.
  expect([
    sum(floors.map((row) => row.buildingUpgradePoint)),
    sum(floors.map((row) => (row.packID ? 0 : row.count))),
    sum(floors.map((row) => (row.packID ? row.count : 0))),
    floors.filter((row) => row.packID && !sPataPackConfig.getEntry(row.packID)),
  ]).toEqual([57_360, 28_530, 1077, []]);
  const heroFloors = Object.values(sXbjqRewardConfig.config);
  expect([
    sum(heroFloors.map((row) => row.buildingUpgradePoint)),
    sum(heroFloors.map((row) => row.talentPoint)),
  ]).toEqual([5940, 1775]);
});

/**
 * Reads the floor before the victory, so that gotoNext() gets the floor that was fought.
 */
const winFloor = () => {
  const floor = pata.getCurrentBattlePataID();
  pata.onVictory();
  pata.gotoNext(floor);
};

test('a victory offers three gifts; the offer is saved, and the player can take one gift once', () => {
  const nextFloors: number[] = [];
  // The array is also the listener's target, so targetOff() below removes this listener without
  // touching others.
  sGGame.on(sLocalPataEvent.currentPassPataChanged, (next: number) => nextFloors.push(next), nextFloors);
  winFloor();
  sGGame.targetOff(nextFloors);
  expect(nextFloors).toEqual([2]);
  expect([pata.getCurrentBattlePataID(), pata.getTopPassPataID()]).toEqual([2, 1]);
  // Copied, so that later changes to the module's array can't alter the expected value.
  const offer = [...pata.getPataWaitCollectBuffArray()];
  expect(offer).toHaveLength(3);
  expect(offer).toContain(slotBuffID);

  restart();
  expect(pata.getPataWaitCollectBuffArray()).toEqual(offer);
  const place = offer.indexOf(slotBuffID);
  // Places run from 0 to 2, so 3 takes nothing. The second call for `place` adds nothing either:
  // the team goes from 3 slots to 4, not to 5.
  pata.collectPataBuff(3);
  pata.collectPataBuff(place);
  pata.collectPataBuff(place);
  expect(pata.getPataSlotCount()).toBe(4);
  restart();
  expect([pata.getPataSlotCount(), pata.getBuffStatSlotCount()]).toEqual([4, 1]);
  // Runs parallel to the offer. If the slot gift was in the middle, this is [false, true, false].
  const selectedArray = offer.map((id) => id === slotBuffID);
  expect(pata.getHistoryBuffArray()).toEqual([{ pataID: 1, buffIDArray: offer, selectedArray }]);
});

test('each offer has a team slot until there are 15, and sometimes a star for a soldier of the team', () => {
  localModel.getModule(LocalCardPackage).addCard(31);
  pata.confirmSoldierArray([1001]);
  // This is the saved record itself, so writing to it below changes the offer that the module
  // works with.
  const record = localModel.tables!.pataPlayer as LocalPataPlayerRecord;
  const offered = new Map<number, number>();
  // The gifts are never taken here, and the next victory simply draws a new offer. The team
  // therefore stays at 3 slots and the slot gift stays available in all 3000 draws.
  for (let i = 0; i < 3000; i++) {
    pata.onVictory();
    const offer = pata.getPataWaitCollectBuffArray();
    expect(new Set(offer).size).toBe(3);
    for (const id of offer) offered.set(id, (offered.get(id) ?? 0) + 1);
  }
  expect(offered.get(slotBuffID)).toBe(3000);
  // The expected share is 4 of 62 offers, which is about 194.
  expect(offered.get(31)).toBeGreaterThan(120);
  expect(offered.get(31)).toBeLessThan(280);
  // The 2 are the slot gift and the star for card 31. The rest is the full range of attribute
  // gifts, so each of them came up at least once and no other ID did.
  expect(offered.size).toBe(2 + attributeBuffIDs.last - attributeBuffIDs.first + 1);

  // Replaces the random offer with a known one. Taking all three gifts adds one star, which brings
  // soldier 1001 to level 2.
  record.waitCollectBuffArray = [31, 106, 101];
  pata.collectPataAllBuff();
  const soldier = localModel.getModule(LocalSoldierPackage).getSoldier(1001)!;
  expect([soldier.getPataLevel(), [...pata.getBuffStatAddStar()]]).toEqual([2, [[31, 1]]]);

  // Twelve slot gifts and the 3 slots of the start make 15, the limit.
  restart(({ pataPlayer }) => Object.assign(pataPlayer, { buffArray: Array(12).fill(slotBuffID) }));
  pata.onVictory();
  expect(pata.getPataWaitCollectBuffArray()).not.toContain(slotBuffID);
});

test('sums of percentages have no rounding errors, and a reset removes all gifts', () => {
  const record = localModel.tables!.pataPlayer as LocalPataPlayerRecord;
  // Puts the wanted gift first in a made-up offer and takes place 0. 101 and 102 just fill the
  // offer up to three.
  const take = (id: number) => {
    record.waitCollectBuffArray = [id, 101, 102];
    pata.collectPataBuff(0);
  };
  for (const id of [106, 106, 106, 112]) take(id);
  // Gift 106 gives 0.3, and plain addition of 0.3 three times gives 0.8999999999999999. toEqual
  // compares numbers exactly, so the sum has to be rounded to pass.
  expect([...pata.getBuffStatAttributeArray()]).toEqual([
    ['pataAllSoldierAttackIntervalAddPercent', 0.9],
    ['pataMeleeSoldierAttackIntervalAddPercent', 0.5],
  ]);
  expect(sPataBuffConfig.getEntry(106)?.attributeValue).toBe(0.3);
  pata.resetPata();
  expect([...pata.getBuffStatAttributeArray()]).toEqual([]);
  // Without gifts the team is back to its 3 slots.
  expect(localModel.getModule(LocalAttribute).getValue('player', 0, 'pataSlotCount')).toBe(3);
});

test('rewards are saved until they are collected, and a reset is possible only after that', () => {
  localModel.getModule(LocalCardPackage).addCard(31);
  pata.confirmSoldierArray([1001]);
  for (let i = 0; i < 4; i++) winFloor();
  restart();
  expect(pata.getRewardPataCount()).toBe(4);
  expect(pata.rewardList.findReward(eRewardType.buildingUpgradePointOverTime)?.count).toBe(240);
  expect(pata.rewardList.findReward(eRewardType.cardUpgradePoint)?.count).toBe(30);
  // Fragments can be spread over several entries, so their counts are added up.
  expect(sum(pata.rewardList.getArrayByGroup(eRewardType.cardFragment).map(({ count }) => count))).toBe(9);

  // Refused while rewards wait: the player stays on floor 5 and no reset is counted.
  pata.resetPata();
  expect([pata.getCurrentBattlePataID(), pata.getResetTimes()]).toEqual([5, 0]);
  const currencies = localModel.getModule(LocalCurrency);
  const before = currencies.get(sCurrencyConfig.config.cardUpgradePoint);
  // Pays 2 × 30 = 60 and empties the list, so the normal collection after it finds nothing. If
  // both paid, the difference would be 90.
  pata.collectDoubleReward();
  pata.collectReward();
  expect(currencies.get(sCurrencyConfig.config.cardUpgradePoint) - before).toBe(60);

  // The list is empty now, so the reset works. It clears the floor, the team and the offer, but
  // the top floor stays 4.
  pata.resetPata();
  expect([
    pata.getCurrentBattlePataID(),
    pata.getCurrentPassPataID(),
    pata.getTopPassPataID(),
    pata.getResetTimes(),
    pata.getSoldierArray(),
    pata.getPataWaitCollectBuffArray(),
  ]).toEqual([1, 0, 4, 1, [], []]);
  localModel.forEachModule('dailyClear');
  expect(pata.getResetTimes()).toBe(0);
});

test('a damaged save keeps the floors, and loses only the damaged gifts', () => {
  // Returns the passed, current and top floor after a restart. The damage is merged into the save
  // of the call before, so the cases build on each other.
  const floorsOf = (damage: Partial<Record<keyof LocalPataPlayerRecord, unknown>>) => {
    restart(({ pataPlayer }) => Object.assign(pataPlayer, damage));
    return [pata.getCurrentPassPataID(), pata.getCurrentBattlePataID(), pata.getTopPassPataID()];
  };
  // A passed floor of 999 is replaced by the one below the current floor: 5 - 1 = 4. If the
  // current floor is 0 instead, it becomes 40 + 1 = 41. Both at 200 is the valid state of a
  // finished dungeon and is kept.
  expect(floorsOf({ currentPassPataID: 999, currentBattlePataID: 5, topPassPataID: 999 })).toEqual([4, 5, 4]);
  expect(floorsOf({ currentPassPataID: 40, currentBattlePataID: 0 })).toEqual([40, 41, 40]);
  expect(floorsOf({ currentPassPataID: 200, currentBattlePataID: 200 })).toEqual([200, 200, 200]);

  // The offer is dropped as a whole, including 101, and the history entry goes too.
  floorsOf({ waitCollectBuffArray: [1, 101], historyBuffDic: { 1: { pataID: 1, buffIDArray: [7, 8, 9] } } });
  expect([pata.getPataWaitCollectBuffArray(), pata.getHistoryBuffArray()]).toEqual([[], []]);
});

test('after a victory on the last floor the dungeon is finished', () => {
  // Marks floor 199 as passed, so the next fight is on 200. After that win the current floor stays
  // 200, and isFinished() tells that it has been won.
  pata.gotoNext(199);
  winFloor();
  expect([pata.getCurrentBattlePataID(), pata.isFinished()]).toEqual([200, true]);
});

/**
 * Reports one enemy with 100 maxHP and 10 attack for each spawn before the victory, because the
 * gifts are made from the enemies that were added.
 */
const winHeroFloor = () => {
  const floor = xbjq.getCurrentBattleXbjqID();
  for (const _enemy of xbjq.getSpawnIndexArray()) xbjq.onAddSoldier(100, 10);
  xbjq.onVictory();
  xbjq.gotoNext(floor);
};

test('the hero fights the enemies that were shown above him before, up to the last floor', () => {
  const groups = () => [
    xbjq.getSpawnIndexArray(),
    xbjq.getNextSpawnIndexArray(),
    xbjq.getNextSpawnIndexArray2(),
  ];
  expect(groups().map(({ length }) => length)).toEqual([1, 1, 2]);
  for (let floor = 1; floor <= 99; floor++) {
    // Remembers both previews before the win. Afterwards the next group must be the current one
    // and the second group the next one; the seeds move up in the same way. A restart after every
    // tenth floor checks this for a loaded save too.
    const [, next, second] = groups();
    const [nextSeed, secondSeed] = [xbjq.getNextSpawnSeed(), xbjq.getNextSpawnSeed2()];
    winHeroFloor();
    if (floor % 10 === 0) restart();
    // Left out after floor 99, where the groups are empty because no floor follows.
    if (floor < 99) expect(groups().slice(0, 2)).toEqual([next, second]);
    expect([xbjq.getSpawnSeed(), xbjq.getNextSpawnSeed()]).toEqual([nextSeed, secondSeed]);
  }
  expect([xbjq.getCurrentBattleXbjqID(), xbjq.isFinished(), groups()]).toEqual([99, true, [[], [], []]]);
  xbjq.collectReward();
  // Equals the sum of the talent points in the reward table, so no floor was paid twice or left
  // out.
  expect(localModel.getModule(LocalCurrency).get(talentPoint)).toBe(1775);
  xbjq.resetXbjq();
  expect([xbjq.getCurrentBattleXbjqID(), xbjq.getTopPassXbjqID(), groups()[2].length]).toEqual([1, 99, 2]);
});

test("the hero's tower offers the free reset of the day only above the first floor", () => {
  const view = new VMXbjq();
  expect([view.hasResetTimes(), view.hasReddot()]).toEqual([false, false]);
  winHeroFloor();
  expect(view.hasResetTimes()).toBe(true);
  xbjq.collectReward();
  xbjq.resetXbjq();
  // Brings the hero above the first floor again, so the reset that was already used is what makes
  // the next check false.
  winHeroFloor();
  expect(view.hasResetTimes()).toBe(false);
});

test('after a victory the hero gains maxHP or attack of an enemy', () => {
  // An enemy from a lost fight also counts.
  xbjq.onAddSoldier(100, 10);
  winHeroFloor();
  const offer = [...xbjq.getXbjqWaitCollectBuffArray()];
  expect(offer).toHaveLength(3);
  restart();
  expect(xbjq.getXbjqWaitCollectBuffArray()).toEqual(offer);
  // Looked up by type, because the place of a maxHP gift in the offer isn't fixed.
  const place = offer.findIndex(({ buffType }) => buffType === 'maxHP');
  xbjq.collectXbjqBuff(place);
  xbjq.collectXbjqBuff(place);
  // 100 and not 200, because the second call for the same place adds nothing.
  expect([xbjq.getMaxHPAdd(), xbjq.getAttackAdd()]).toEqual([100, 0]);
  const record = localModel.tables!.xbjqPlayer as LocalXbjqPlayerRecord;
  expect(record.buffValueDic).toEqual({ maxHP: 100 });
});

test('talents are learnt in order, and the hero wears the latest skin', () => {
  const currencies = localModel.getModule(LocalCurrency);
  const view = new VMXbjq();
  view.start();
  // The code is 3 without enough points. Further down, 0 means that the talent can be learnt, 1
  // that talent 1 has to come before talent 2, and 2 that the highest level is reached.
  expect(talents.checkUpgradeTalent(1)).toBe(3);
  // Exactly the price of all talents, so 0 points are left at the end. The five levels of talent 1
  // cost 100 of it.
  currencies.add(talentPoint, 161_125);
  expect(view.hasUpgradeTalent()).toBe(true);
  expect([talents.checkUpgradeTalent(1), talents.checkUpgradeTalent(2)]).toEqual([0, 1]);
  for (let i = 0; i < 5; i++) talents.upgradeTalent(1);
  expect([currencies.get(talentPoint), talents.getMaxHPAdd(), talents.checkUpgradeTalent(1)]).toEqual([
    161_025, 240, 2,
  ]);
  for (const { id, maxLevel } of Object.values(sXbjqTalentConfig.config)) {
    // Talent 1 already has its five levels from the loop above, so it starts at 5.
    for (let level = id === 1 ? 5 : 0; level < maxLevel; level++) expect(talents.upgradeTalent(id)).toBe(0);
    if (id === 3)
      expect(localModel.getModule(LocalSkinPackage).getActiveSkinBySoldierID(1001)?.entry.id).toBe(2);
  }
  expect([currencies.get(talentPoint), view.hasUpgradeTalent()]).toEqual([0, false]);
  view.stop();
  restart();
  expect([talents.getMaxHPAdd(), talents.getAttackAdd()]).toEqual([5080, 753]);
  expect(localModel.getModule(LocalSkinPackage).getActiveSkinBySoldierID(1001)?.entry.id).toBe(7);
});

test('a damaged save neither blocks the tower nor weakens the hero', () => {
  // Called so that talent 1 has an entry in the save, which the restart below then damages.
  talents.getTalent(1);
  // A passed floor of 99 would mean a finished tower, but it doesn't fit the hero's current floor.
  const damaged = { waitCollectBuff: [null, 1, {}], buffValueDic: { attack: 'many' }, currentPassXbjqID: 99 };
  restart(({ xbjqPlayer, talentDic }) => {
    Object.assign(xbjqPlayer, damaged);
    talentDic[1].level = -5;
  });
  expect(xbjq.getXbjqWaitCollectBuffArray()).toEqual([]);
  // The text value for attack and the level of -5 both count as 0, so neither lowers the hero's
  // values.
  expect([xbjq.isFinished(), xbjq.getAttackAdd(), talents.getMaxHPAdd()]).toEqual([false, 0, 0]);
});

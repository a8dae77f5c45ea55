/*
 * Tests the card table, the card texts and the rules for owning, equipping, upgrading and drawing
 * cards. The tests work on the real game models and configuration, so expected ids and numbers
 * change with the tables. Some of them restart the game in between to check what survives a
 * reload. Methods that change cards report 0 for success and another number for the reason of a
 * refusal.
 */
import { beforeEach, expect, test } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { LocalAttribute } from '../army/local_attribute';
import { sCardConfig } from '../data/card_config';
import { sCurrencyConfig } from '../data/currency_config';
import { texts } from '../data/language_zh';
import { type SkillRow, sSkillConfig } from '../data/skill_config';
import { LocalCurrency } from '../economy/local_currency';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalCardPackage } from './local_card_package';
import { VMCard } from './vm_card';

const { localModel } = sGGame;
useNewGames();
let cards: LocalCardPackage;
const card = (id: number) => cards.getCard(id)!;

beforeEach(() => {
  cards = localModel.getModule(LocalCardPackage);
});

test('every card has values for all levels', () => {
  const rows = Object.values(sCardConfig.config);
  // Comparing with an empty list makes a failure print the faulty rows.
  expect(rows.filter((row) => row.attributeValues1.length !== 8 || row.scoreByLevel.length !== 7)).toEqual(
    [],
  );
  expect(sCardConfig.config[31].attributeValues1).toEqual([180, 220, 260, 300, 340, 380, 460, 660]);
  expect(sCardConfig.config[44].attributeValues2).toEqual([80, 105, 130, 155, 180, 205, 255, 315]);
  expect(sCardConfig.config[33].scoreByLevel.at(-1)).toBe(422.4);
  // No level is weaker than the one before.
  for (const { attributeValues1, attributeValues2 = [] } of rows) {
    for (const values of [attributeValues1, attributeValues2]) {
      // Sorts a copy, because sorting in place would make the comparison always succeed. Equal
      // neighbours pass.
      expect([...values].sort((a, b) => a - b)).toEqual(values);
    }
  }
});

/**
 * Builds the phrases that a summoning card's text must contain from the skill's numbers, so a
 * change in only one of the two tables fails the test.
 */
const summon = ({ attr1, attr2 }: SkillRow) => [`召来${attr1}名`, `${texts[`age.name${attr2}`]}优先`];

test.each<[skills: number[], words: (skill: SkillRow) => string[]]>([
  [[1], ({ attr2 }) => [`造成${attr2}点伤害`]],
  [[2, 4], ({ attr1 }) => [`${attr1}名`]],
  [[8, 9, 10, 11, 12, 13], summon],
])('the card texts of skills %j match the skill table', (skills, words) => {
  for (const skill of skills.map((id) => sSkillConfig.getEntry(id)!))
    for (const word of words(skill)) expect(texts[`card.desc${skill.cardID}`]).toContain(word);
});

test('a new player gets one soldier card and one skill card, both equipped, and gets them only once', () => {
  const owned = () => cards.getCardArray().filter((each) => each.isActive());
  expect(owned().map((each) => [each.entry.id, each.isEquiped()])).toEqual([
    [4, true],
    [31, true],
  ]);
  restart();
  // Soldiers are stored under their card id, which becomes the string key '31', but skill cards
  // under their type.
  expect([
    owned().length,
    Object.keys(cards.equipSoldierCardDic),
    cards.equipSkillCardDic.disaster.entry.id,
  ]).toEqual([2, ['31'], 4]);
  // If the game gave the card again, it would be equipped again.
  cards.removeSoldierEquip(card(31));
  restart();
  expect(cards.equipSoldierCardDic).toEqual({});
});

test('an upgrade costs fragments and points, and three times a day an ad replaces the points', () => {
  const currency = localModel.getModule(LocalCurrency);
  const points = sCurrencyConfig.config.cardUpgradePoint;
  // -1 is for a card that the player doesn't own, 2 for missing fragments. Below, 3 is for missing
  // points.
  expect([cards.checkUpgrade(9), cards.checkUpgrade(31)]).toEqual([-1, 2]);
  // Enough for all five upgrades that succeed below, so from here only points or the ad limit can
  // stop one.
  cards.addCardFragment(31, 480);
  expect([
    cards.upgrade(31),
    cards.upgrade(31, true),
    cards.upgrade(31, true),
    cards.upgrade(31, true),
  ]).toEqual([3, 0, 0, 0]);
  expect(cards.upgrade(31, true)).toBe(3);
  // The two upgrades take 6000 of these 9000 points together, which leaves 3000.
  currency.set(points, 4000 + 5000);
  expect([cards.upgrade(31), cards.upgrade(31), currency.get(points)]).toEqual([0, 0, 3000]);
});

test('a card can be made from its fragments', () => {
  cards.addCardFragment(79, 60);
  // The first merge uses up all 60 fragments. The second is refused and changes nothing.
  expect([cards.mergeCard(79), cards.mergeCard(79)]).toEqual([0, -1]);
  expect([card(79).getLevel(), card(79).getFragment(), card(79).isEquiped()]).toEqual([1, 0, false]);
});

test('at most five soldiers can be equipped, and a totem works without a slot and counts once', () => {
  // Card 31 is equipped from the start, so 32 to 35 fill the other four slots and 36 finds none.
  // Equipping it by hand then gives 2 until 31 is removed.
  for (const id of [32, 33, 34, 35, 36]) cards.addCard(id);
  expect([card(35).isEquiped(), card(36).isEquiped(), cards.addSoldierEquip(card(36))]).toEqual([
    true,
    false,
    2,
  ]);
  expect([cards.removeSoldierEquip(card(31)), cards.addSoldierEquip(card(36))]).toEqual([0, 0]);

  const before = cards.getBattleScore();
  cards.addCard(7);
  cards.addCard(9);
  expect(cards.getBattleScore() - before).toBe(150);
  const production = () =>
    localModel.getModule(LocalAttribute).getValue('player', 0, 'techPointExtRewardPercent');
  expect(production()).toBe(105);
  restart();
  // A bonus applied a second time on loading would raise this value.
  expect(production()).toBe(105);
});

test('draws respect the quality, the age and the pull weight', () => {
  const drawn = new Set<number>();
  // With 200 draws it is very unlikely that a possible card is missed. The comparison below needs
  // each of them to appear, and no other.
  for (let i = 0; i < 200; i++) drawn.add(cards.randomCard(0)!.id);
  // The cards of the first age, and card 4 of a later age, which the player owns.
  const firstAge = Object.values(sCardConfig.config).filter((row) => row.unlockAge === 1);
  expect([...drawn].sort((a, b) => a - b)).toEqual([4, ...firstAge.map((row) => row.id)]);
  // The first age has no orange card, so any card of the age can be drawn.
  expect(cards.randomMaxAgeCard(5)!.unlockAge).toBe(1);
  // At this point the player owns only cards 4 and 31, and 31 is the only one of quality 3. None
  // has quality 4.
  expect([
    cards.isCanRandomCardFragment(3),
    cards.isCanRandomCardFragment(4),
    cards.randomCardFragment(3)!.id,
  ]).toEqual([true, false, 31]);
});

test('random fragments are for owned cards that need them, or for any owned card when none needs them', () => {
  // Gives a card all the fragments it needs for its upgrades, so that it no longer counts as
  // needy.
  const fill = (id: number) => cards.addCardFragment(id, card(id).totalUpgradeFragmentNeed);
  // Collects the different ids from 200 draws. `undefined` stands for a draw without a result and
  // is sorted last.
  const draw = (...wanted: [quality?: number, age?: number]) => {
    const ids = Array.from({ length: 200 }, () => cards.randomCardFragment(...wanted)?.id);
    return [...new Set(ids)].sort((a, b) => a! - b!);
  };
  // Card 79 has a pull weight of 0, so it doesn't count as a card that needs fragments.
  for (const id of [32, 33, 79]) cards.addCard(id);
  expect([draw(), draw(3)]).toEqual([
    [4, 31, 32, 33],
    [31, 32],
  ]);
  // Now only 4 and 32 need fragments. Card 33 is the only owned one of quality 4, so asking for
  // that quality gives nothing as long as other cards are still in need.
  for (const id of [31, 33]) fill(id);
  expect([draw(), draw(3), draw(4), cards.isCanRandomCardFragment(4)]).toEqual([
    [4, 32],
    [32],
    [undefined],
    false,
  ]);
  for (const id of [4, 32]) fill(id);
  // When no card is in need, the draw falls back to owned cards, but quality and age still filter:
  // 33 has quality 4, and card 4 is not of age 1. A quality of 0 means no filter.
  expect([draw(), draw(4), draw(0, 1)]).toEqual([[4, 31, 32, 33], [33], [31, 32, 33]]);
  expect(cards.isCanRandomCardFragment()).toBe(false);
});

test('the badge for pulls is shown only while a pull can be useful', () => {
  const badges = sGViewModel.getModule(VMCard);
  localModel.getModule(LocalCurrency).set(sCurrencyConfig.config.pullCardPoint, 100);
  localModel.tables!.buildingPlayer.age = 2;
  expect(badges.pullHasReddot()).toBe(true);
  for (const { entry, totalUpgradeFragmentNeed } of cards.getPullableCards())
    cards.addCardFragment(entry.id, totalUpgradeFragmentNeed);
  // Only the badge disappears. The pull itself is still allowed, which the 0 shows.
  expect([badges.pullHasReddot(), cards.checkPull()]).toEqual([false, 0]);
});

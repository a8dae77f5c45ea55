/*
 * Plays the card screens through real taps in one running game and compares the shown texts and
 * nodes with the model. All tests share the game opened in `beforeAll`, so points, cards,
 * cooldowns and the open tab carry over from one test to the next, and their order matters. Tests
 * often write to the records directly to reach a state quickly, then let the game run for a moment
 * so that the views catch up before the check.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { type Bench, openNewGame } from '../../tests/support/bench';
import { leaveCheckIn, takeRewards } from '../../tests/support/dialogs';
import { LocalBattle } from '../battle/local_battle';
import { LocalStage } from '../campaign/local_stage';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { touches } from '../engine/touch';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import { OfferRunner } from '../platform/owners';
import { VMAd } from '../platform/vm_ad';
import { sGUI } from '../ui/g_ui';
import { LocalCardPackage } from './local_card_package';
import { openCard } from './open_card';

const { localModel } = sGGame;
const { cardUpgradePoint, pullCardPoint } = sCurrencyConfig.config;
let game: Bench;
let cards: LocalCardPackage;
let currency: LocalCurrency;

// Opening the game may take long, so this hook has a limit of 60 seconds.
beforeAll(async () => {
  game = await openNewGame();
  cards = localModel.getModule(LocalCardPackage);
  currency = localModel.getModule(LocalCurrency);
}, 60000);

/** Checks that nodes which the guide uses are registered and visible. */
const expectNamed = (...names: string[]) =>
  expect(names.filter((name) => !sGUI.getNode(name)?.activeInHierarchy)).toEqual([]);

test('the player pulls one card and ten cards for diamonds, opens the full box and reads the odds', async () => {
  const pulls = ['button_draw_card_xy', 'button_draw_card_10', 'button_draw_card_ad'];
  // Enough for exactly one single pull (100) and one pull of ten (880).
  currency.set(pullCardPoint, 980);
  await game.tap('main/toggle3');
  expect(pulls.map((name) => game.canTouch(name))).toEqual([false, false, false]);
  localModel.tables!.buildingPlayer.age = 2;
  // The age was written straight into the table, so the view needs about a second to notice it.
  await game.run(1.1);
  expect(pulls.map((name) => game.canTouch(name))).toEqual([true, true, true]);

  expectNamed('draw_card_root.button_draw_card_xy', 'draw_card_root.button_draw_card_10');

  await game.tap('button_draw_card_xy');
  await game.waitFor('reveal_root/label_name', 4);
  expect(game.texts('reveal_root')).toContain('巨龙猎人');
  expect(game.find('reveal_root/picture/icon')).toBeTruthy();
  // The new battle score is shown after the reveal, because it would give away the card.
  expect(game.find('promote_tips')).toBeNull();
  await takeRewards(game);
  expect(game.find('promote_tips')).toBeTruthy();
  expect(game.texts('currencies')).toEqual(['880']);
  await game.tap('button_draw_card_10');
  await takeRewards(game);
  expect([currency.get(pullCardPoint), game.texts('box')]).toEqual([0, expect.arrayContaining(['11/25'])]);

  await game.tap('button_box');
  // The box tells how many pulls are missing: 25 - 11 = 14.
  await game.until(() => game.texts().includes('再祭祀14次，就能打开宝箱'));
  // One pull short of a full box, with points for exactly one pull.
  cards.cardPlayerRecord.pullCardTimesForBox = 24;
  currency.set(pullCardPoint, 100);
  await game.run(1.1);
  await game.tap('button_draw_card_xy');
  await takeRewards(game);
  expect(game.find('box/ready')).toBeTruthy();
  await game.tap('button_box');
  await game.waitFor('reveal_root/label_name', 4);
  await takeRewards(game);
  expect([game.texts('box'), game.find('box/ready')]).toEqual([expect.arrayContaining(['0/25']), null]);

  // Only these four cards need fragments. Card 46 is not drawn before the player owns it, because its age is not reached.
  for (const { entry, record, totalUpgradeFragmentNeed } of cards.getCardArray()) {
    // Cards with all their fragments leave the draw, which makes the odds depend on a handful of
    // weights.
    if (![31, 33, 37, 46].includes(entry.id)) record.fragmentTotal = totalUpgradeFragmentNeed;
  }
  await game.tap('button_tips');
  // Takes the two characters of each colour name together with its whole percentage.
  const odds = () => game.texts('label_tips')[0].match(/..卡牌: \d+%/g);
  expect(odds()).toEqual(['蓝色卡牌: 74%', '紫色卡牌: 19%', '橙色卡牌: 7%']);
  await game.tap('card_draw_tips/close');
  // Completing card 31 removes blue from the odds. Purple and orange alone would then split 19 to
  // 7, about 73% to 27%, but card 46, now owned, joins the purple side and lifts it to 85%.
  cards.addCardFragment(31, cards.getCard(31)!.totalUpgradeFragmentNeed);
  cards.addCard(46);
  await game.tap('button_tips');
  expect(odds()).toEqual(['紫色卡牌: 85%', '橙色卡牌: 15%']);
  await game.tap('card_draw_tips/button_library');
  await game.run(0.5);
  expect(game.find('card_draw_tips')).toBeNull();
  await game.tap('card_library/close');
});

test('the dialog for a new VIP level waits until the card of the video is closed', async () => {
  // The draw tab is still open from the test before.
  await game.tap('button_draw_card_ad');
  await game.waitFor('reveal_root/label_name', 4);
  expect(game.find('vip_upgrade_tips_pop')).toBeNull();
  // Closing the revealed card is what lets the waiting dialog appear.
  await game.tap('button_determine');
  await game.waitFor('vip_upgrade_tips_pop', 1);
  await takeRewards(game);
});

test('free pulls need a stage and an ad, and then have a cooldown', async () => {
  const stages = localModel.getModule(LocalStage);
  stages.currentPassStageID = 9;
  await game.tap('button_js');
  await game.run(0.5);
  // Both pulls show the same unlock text, hence two matches.
  expect(game.texts('card_js_root').filter((text) => text === '通关1-5后开启').length).toBe(2);
  stages.currentPassStageID = 10;
  // The dialog refreshes itself every 0.3 seconds, so half a second is enough for it to see the
  // new stage.
  await game.run(0.5);
  for (const [button, shown] of [
    ['button_start1', '05:59'],
    ['button_start2', '11:59'],
  ]) {
    await game.tap(button);
    await game.run(3);
    await takeRewards(game);
    // Only hours and minutes are compared, because some seconds of the cooldown have already
    // passed.
    expect(game.texts('card_js_root').some((text) => text.startsWith(shown))).toBe(true);
  }
  await game.tap('card_js_root/close');
});

test('the temple says when its pulls give another card or nothing useful', async () => {
  const complete = '已解锁的卡牌都已集齐，再祭祀只得多余碎片';
  // Keeps just the promises, in the order of the two pulls, and drops countdowns and captions.
  const promises = () => game.texts('card_js_root').filter((text) => /必得|集齐/.test(text));
  await game.tap('button_js');
  await game.run(0.5);
  expect(promises()).toEqual(['必得一张紫色卡', '必得一张橙色卡']);

  // The normal pull has no purple card left to give, so its promise moves up to orange while the
  // advanced one stays.
  for (const { entry, record, totalUpgradeFragmentNeed } of cards.getCardArray())
    if (entry.quality === 4) record.fragmentTotal = totalUpgradeFragmentNeed;
  await game.run(0.5);
  expect(promises()).toEqual(['紫色卡牌已集齐\n改送一张橙色卡牌', '必得一张橙色卡']);

  for (const { record, totalUpgradeFragmentNeed } of cards.getCardArray())
    record.fragmentTotal = totalUpgradeFragmentNeed;
  const last = cards.getCard(31)!;
  // Card 31 now lacks exactly the fragments that one duplicate is worth, so a single pull of it
  // completes the collection. It is the only card still needed and is neither purple nor orange,
  // so both promises become the general one.
  last.record.fragmentTotal -= last.entry.cardToFragments;
  // Ends the cooldown left by the previous test, otherwise `button_start2` could not be tapped
  // below.
  cards.cardPlayerRecord.advancedPullTimestamp = 0;
  await game.run(1.1);
  expect(promises()).toEqual(['紫色卡牌已集齐\n改送一张还缺的卡', '橙色卡牌已集齐\n改送一张还缺的卡']);
  expect(game.texts('draw_card_root')).not.toContain(complete);

  await game.tap('button_start2');
  await game.run(3);
  await takeRewards(game);
  // The pull delivered the last missing fragments, so from here on every pull gives surplus.
  expect(promises()).toEqual(['紫色卡牌已集齐\n只得多余的碎片', '橙色卡牌已集齐\n只得多余的碎片']);
  await game.tap('card_js_root/close');
  expect(game.texts('draw_card_root')).toContain(complete);
});

test('a card can be upgraded for points or for an ad', async () => {
  // Fragments and points cover exactly one upgrade: both are 0 afterwards.
  cards.getCard(31)!.record.fragment = 30;
  currency.set(cardUpgradePoint, 200);
  await game.tap('main/toggle4');
  const soldiers = cards.getCardArray().filter((card) => card.isSoldierCard);
  expect(game.texts('card_root')).toContain(
    `${cards.getActivedSoldierCardArray().length}/${soldiers.length}`,
  );
  expectNamed('card_bottom.toggle1', 'card_root.button_adjustment', 'card_small0.touch');
  await game.tap('card_small31');
  await game.run(0.5);
  const values = () => ['current', 'next'].map((panel) => game.texts(`card_hero_info_pop/${panel}`));
  expect(values()).toEqual([expect.arrayContaining(['180', '30']), expect.arrayContaining(['220', '35'])]);
  const score = () => Number(game.texts('card_root/label_score')[0]);
  // The score is read before the upgrade because only its rise is checked, not a fixed value.
  const before = score();
  await game.tap('button_upgrade');
  await game.run(1);
  expect(score()).toBeGreaterThan(before);
  expect([cards.getCard(31)!.record, currency.get(cardUpgradePoint)]).toEqual([
    expect.objectContaining({ level: 2, fragment: 0 }),
    0,
  ]);
  cards.addCardFragment(31, 75);
  const asked = vi.spyOn(sGViewModel.getModule(OfferRunner), 'preEncourage');
  // The points arrive in two steps and end at 199, too few for the next upgrade. The view is
  // therefore updated twice while the ad button is on offer, yet the offer may be reported only
  // once.
  currency.add(cardUpgradePoint, 198);
  currency.add(cardUpgradePoint, 1);
  await game.run(1);
  expect(asked, 'calls of `preEncourage`, which reports the offer').toHaveBeenCalledTimes(1);
  expect([game.find('button_upgrade'), game.texts('button_ad')]).toEqual([
    null,
    expect.arrayContaining(['3/3']),
  ]);
  await game.tap('button_ad');
  await game.run(3);
  expect(cards.getCard(31)!.getLevel()).toBe(3);
  cards.addCardFragment(31, 75);
  // Without points the next upgrade is again offered for an ad, now with one of the three used.
  currency.use(cardUpgradePoint, 199);
  await game.run(0.1);
  expect(game.texts('button_ad')).toContain('2/3');
  // The modules reset first and the event follows, so the open dialog reads the restored count
  // when it reacts.
  localModel.forEachModule('dailyClear');
  sGGame.emit(sGLocalModelEvent.dailyClear);
  expect(game.texts('button_ad'), 'after midnight').toContain('3/3');
  await game.tap('card_hero_info_pop/close');
});

test('quick taps with two thumbs on the upgrade button start no video when the points run out', async () => {
  // The replacement plays nothing and only counts the calls.
  const video = vi.spyOn(sGViewModel.getModule(VMAd), 'showRewardedVideoAd').mockImplementation(() => {});
  const { record } = cards.getCard(31)!;
  // 900 fragments leave the points as the only limit, and 200 points pay for one upgrade.
  Object.assign(record, { level: 1, fragment: 900 });
  currency.set(cardUpgradePoint, 200);
  await game.run(0.5);
  openCard(cards.getCard(31)!);
  await game.run(0.5);
  // The position is read once, because the upgrade button gives way to the ad button after the
  // first upgrade while the taps go on at the same place.
  const { x, y } = game.get('button_upgrade').toWorld();
  // Sixteen taps, a quarter of a second apart, alternate between 60 units left and right of the
  // centre. The first ones use up the points, and the rest must not start a video.
  for (let i = 0; i < 16; i++) {
    const thumb = i % 2 ? x + 60 : x - 60;
    touches.begin(0, thumb, y);
    await game.run(0.05);
    touches.end(0, thumb, y);
    await game.run(0.2);
  }
  expect([record.level, !!game.find('button_ad'), video.mock.calls.length]).toEqual([2, true, 0]);
  // After a short pause without taps, a deliberate tap on the ad button works again.
  await game.run(0.3);
  await game.tap('button_ad');
  expect(video).toHaveBeenCalledOnce();
  video.mockRestore();
  await game.tap('card_hero_info_pop/close');
});

test.each([
  [58, '特征间隔:', '10秒'],
  [51, '特征类型:', '被动'],
  // This skill has a cooldown, but its buff lasts for the whole battle.
  [59, '特征类型:', '被动'],
])('soldier card %i shows the cooldown of its skill, or that it is passive', async (id, ...shown) => {
  openCard(cards.getCard(id)!);
  await game.run(0.5);
  // Skips the first text of the panel and compares the caption and value after it.
  expect(game.texts('card_hero_info_pop/skill').slice(1, 3)).toEqual(shown);
  await game.tap('card_hero_info_pop/close');
});

test('the player chooses one skill of each type', async () => {
  for (const id of [1, 13, 5, 8]) cards.addCard(id);
  await game.tap('card_bottom/toggle2');
  await game.tap('card_skill_root/slot1');
  await game.run(0.5);
  const picker = 'battle_select_skill_pop';
  // A cell carries the `used` mark while its card is equipped.
  const isChosen = (...ids: number[]) => ids.map((id) => !!game.find(`${picker}/card_cell${id}/used`));
  expect(isChosen(1, 13)).toEqual([true, false]);
  // Cards 1 and 13 are both of the tech type, so choosing one replaces the other.
  await game.tap(`${picker}/card_cell13`);
  expect(isChosen(1, 13)).toEqual([false, true]);
  // The second slot switches the list to its own type, so card 8 joins card 13 instead of
  // replacing it.
  await game.tap(`${picker}/slot2`);
  await game.tap(`${picker}/card_cell8`);
  expect(cards.equipSkillCardDic).toMatchObject({
    tech: { entry: { id: 13 } },
    summon: { entry: { id: 8 } },
    disaster: { entry: { id: 4 } },
  });
  await game.tap(`${picker}/close`);
  await game.tap('card_bottom/toggle1');
});

test('the player equips five soldiers, and the next battle offers them', async () => {
  for (const id of [32, 33, 34, 35, 36]) cards.addCard(id);
  // Clears what earlier tests equipped, so that exactly cards 31 to 35 fill the five slots.
  for (const card of cards.getSoldierCardArray()) cards.removeSoldierEquip(card);
  for (const id of [31, 32, 33, 34, 35]) cards.addSoldierEquip(cards.getCard(id));
  await game.run(0.3);
  await game.tap('card_root/button_adjustment');
  await game.run(0.5);
  expectNamed('battle_select_card_pop.scrollview');
  // Object keys that are whole numbers come in ascending order, so this shows which cards are
  // equipped, not which slot they are in.
  const chosen = () => Object.keys(cards.equipSoldierCardDic).map(Number);
  // All five slots are taken, so this tap changes nothing. Card 36 fits only after card 31 has
  // been removed.
  await game.tap('card_cell36');
  expect(chosen()).toEqual([31, 32, 33, 34, 35]);
  const emptySlots = () => game.texts('battle_select_card_pop').filter((text) => text === '未选兵种');
  expect(emptySlots()).toHaveLength(0);
  await game.tap('card_cell31');
  expect(emptySlots()).toHaveLength(1);
  await game.tap('card_cell36');
  expect(chosen()).toEqual([32, 33, 34, 35, 36]);
  await game.tap('battle_select_card_pop/close');
  // A slot on the card tab opens the same dialog as the button.
  await game.tap('card_root/slot1');
  await game.tap('battle_select_card_pop/close');

  await game.tap('main/toggle2');
  await leaveCheckIn(game);
  await game.tap('world_map/button_battle');
  const battle = localModel.getModule(LocalBattle);
  // The soldiers are read only once the battle clock is running.
  await game.until(() => battle.inBattle && battle.battlePassTime > 0);
  expect(battle.soldierArrayEquiped.map((soldier) => soldier.card!.entry.id)).toEqual([32, 33, 34, 35, 36]);
  expect([!!game.find('battle_soldier_icon5'), game.find('battle_soldier_icon6')]).toEqual([true, null]);
});

/*
 * Plays through the arena's screens in one running game, mostly by tapping nodes and reading the
 * texts on the screen. The tests share the game, its saved data and the open page, so they depend
 * on their order: the first unlocks the arena, later ones climb to the last division, and the
 * daily reward, the challenges and the heroes build on that. Where playing would take too long, a
 * test writes to the local model directly and then lets the page refresh.
 */
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { type Bench, openNewGame } from '../../tests/support/bench';
import { leaveCheckIn, takeRewards } from '../../tests/support/dialogs';
import { LocalBattle } from '../battle/local_battle';
import { VMBattle } from '../battle/vm_battle';
import { LocalStage } from '../campaign/local_stage';
import { LocalCardPackage } from '../cards/local_card_package';
import { LocalEquipPackage } from '../cards/local_equip_package';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import type { Vec2 } from '../engine/math';
import { touches } from '../engine/touch';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import { VMAd } from '../platform/vm_ad';
import { LocalVIP } from '../shop/local_vip';
import { sGUI } from '../ui/g_ui';
import { LocalArena } from './local_arena';
import { LocalPVP } from './local_pvp';
import { ClientArena } from './ranking/client_arena';
import { VMArena } from './vm_arena';

const { localModel } = sGGame;
let game: Bench;
let arena: LocalArena;
let cards: LocalCardPackage;

// Runs once for the whole file, so no test starts from a fresh game. The last tap leaves the
// arena's page selected.
beforeAll(async () => {
  game = await openNewGame();
  arena = localModel.getModule(LocalArena);
  cards = localModel.getModule(LocalCardPackage);
  await game.tap('main/toggle5');
}, 60000);

/**
 * Leaves the arena's tab and returns, so that the page is enabled again and reads data which a
 * test has changed behind its back.
 */
const comeBack = async () => {
  await game.tap('main/toggle1');
  await game.tap('main/toggle5');
  await game.run(0.1);
};

test('a new player chooses a team, wins the first fight and gets 100 points', async () => {
  expect(game.texts('arena_home').join()).toContain('通关1-25后解锁');
  expect(game.find('button_match')).toBeNull();
  // Seven cards are more than the five places of the first division, so the team can be filled and
  // a further tap refused.
  for (const id of [31, 32, 33, 34, 35, 36, 37]) cards.addCard(id);
  // `&&=` raises only cards that already have a level. A level of 0 stays 0.
  for (const card of cards.getCardArray()) card.record.level &&= 7;
  // Before this, the page showed the tip that stage 1-25 has to be passed.
  localModel.getModule(LocalStage).currentPassStageID = 30;
  await game.tap('main/toggle1');
  await leaveCheckIn(game);
  await game.tap('main/toggle5');
  await game.run(0.1);
  expect(game.texts('arena_home')).toEqual(expect.arrayContaining(['青铜', '0', '1000']));

  await game.tap('button_match');
  expect(game.texts('arena_ui')).toContain('5');
  await game.tap('arena_ui/button_battle');
  await game.waitFor('pvp_team_change');
  // With no team chosen yet, this tap must not start a fight.
  await game.tap('pvp_team_change/button_battle');
  expect(localModel.getModule(LocalBattle).inBattle).toBe(false);
  // Five taps fill the team. The sixth brings up the tip that a higher division gives more places.
  for (let i = 0; i < 6; i++) await game.tap('pvp_team_change/card_icon');
  await game.waitFor('message_tip_ui');
  expect(game.texts()).toContain('提升段位可以获得更多的上阵位置！');
  await game.tap('pvp_team_change/button_battle');
  const battle = localModel.getModule(LocalBattle);
  await game.until(() => battle.inBattle && battle.battlePassTime > 0);
  expect(localModel.getModule(LocalPVP).getSoldierArray()).toHaveLength(5);
  // The fight costs one of the five challenges that the dialog showed before.
  expect(arena.getRemainChallengeTimes()).toBe(4);

  // Either dialog ends the loop, so a defeat fails at the next expectation instead of running into
  // the time limit.
  while (!game.find('pvp_settlement_win') && !game.find('pvp_settlement_fail')) {
    game.frames(60);
    await game.run(0.1);
  }
  await game.run(2);
  // The board lists the score before the fight, the gain and the score after it.
  expect(game.texts('pvp_settlement_win/board')).toEqual(expect.arrayContaining(['0', '+100', '100']));
  await game.tap('pvp_settlement_win/button_determine');
  await game.waitFor('arena_home');
  expect(game.texts('arena_home')).toContain('100');
}, 60000);

test('a new division shows its dialog once; a new season plays an animation and then unblocks the screen', async () => {
  // The victories are recorded without fights. They pass more than one division, yet closing a
  // single dialog must leave none behind.
  while (arena.getDivision() < 3) arena.challengeComplete(true);
  await game.waitFor('rank_upgrade_tips_pop');
  await game.run(2);
  expect(game.texts('rank_upgrade_tips_pop')).toContain('黄金');
  await game.tap('rank_upgrade_tips_pop/button_determine');
  await game.run(1);
  expect(sGUI.hasDialog()).toBe(false);

  const record = localModel.tables!.arenaPlayer;
  // Makes the season count as not yet shown, so the animation plays when the page is opened again.
  Object.assign(record, { newArenaSeasonShown: 0, lastSeasonDivision: 5 });
  await comeBack();
  // During the animation the screen is blocked and the button for a match is missing.
  expect([sGUI.isLoading(), !!game.find('button_match')]).toEqual([true, false]);
  await game.waitFor('button_match');
  await game.until(() => !sGUI.isLoading());

  // Leaving the page during the animation also unblocks the screen.
  record.newArenaSeasonShown = 0;
  await comeBack();
  const page = game.get('arena_home');
  // Switching the page off must unblock the screen at once, without waiting for the animation.
  // Once it is back on, the button is there immediately, so the animation doesn't start over.
  page.active = false;
  expect(sGUI.isLoading()).toBe(false);
  page.active = true;
  expect(game.find('button_match')).toBeTruthy();
});

test("the legend division shows the player's rank, the ranking, and the team of each player in it", async () => {
  // The remaining tests rely on the last division being reached here, until the daily reward test
  // sets the division itself.
  while (!arena.isRankDivision()) arena.challengeComplete(true);
  arena.setTopDivisionShown();
  await comeBack();
  expect(game.texts('arena_home')).toEqual(expect.arrayContaining(['传奇', '9999']));
  expect(game.find('connecting')).toBeNull();
  await game.tap('button_rank');
  await game.waitFor('arena_rank');
  // Tells for a row which of its three medals exist: the second place gives [false, true, false],
  // and the fourth gives none.
  const medals = (row: string) => [1, 2, 3].map((place) => !!game.find(`${row}/medal${place}`));
  expect([1, 2, 3, 4].map((place) => medals(`arena_rank_cell${place}`))).toEqual([
    [true, false, false],
    [false, true, false],
    [false, false, true],
    [false, false, false],
  ]);
  // At rank 9999 the player's own row has no medal.
  expect(medals('own_place')).toEqual([false, false, false]);
  expect(game.texts('own_place')).toEqual(['9999', arena.getName(), '我的排名']);
  await game.tap('arena_rank_cell1/button_detail');
  await game.waitFor('arena_player_detail/slot15');
  expect(game.texts('arena_player_detail')).toContain('对方阵型');
  await game.tap('arena_player_detail/close');
  await game.tap('arena_rank/close');
});

test('in the legend division a victory takes the rank of the opponent, and a defeat changes nothing', async () => {
  const battle = localModel.getModule(LocalBattle);
  const results: string[][] = [];
  // The victory has to come first, because the defeat after it must show the rank that was just
  // won. `as const` keeps each pair a tuple, so `isVictory` stays a boolean and `dialog` a string.
  for (const [isVictory, dialog] of [
    [true, 'pvp_settlement_win'],
    [false, 'pvp_settlement_fail'],
  ] as const) {
    await game.tap('button_match');
    await game.tap('arena_ui/button_battle');
    await game.until(() => battle.inBattle && battle.battlePassTime > 0);
    // Decides the fight as soon as it is running, so the outcome doesn't depend on the teams.
    sGViewModel.getModule(VMBattle).battleManager!.setBattleResult(isVictory);
    await game.waitFor(dialog);
    await game.run(2);
    results.push(game.texts(`${dialog}/board`));
    await game.tap(`${dialog}/button_determine`);
    await game.waitFor('arena_home');
    await game.run(1);
  }
  const { rank } = sGGame.clientModel.getModule(ClientArena);
  expect(rank).toBeLessThan(9999);
  // The victory lists the rank before and after. The defeat lists only the rank won earlier, which
  // shows that it was kept.
  expect(results).toEqual([
    ['我的排名', '9999', String(rank), expect.any(String)],
    ['我的排名', String(rank), expect.any(String)],
  ]);
});

test('the reward for yesterday can be collected once, and then its button disappears', async () => {
  // The first day has no reward.
  sGViewModel.getModule(VMArena).openArenaRewardUI();
  await game.run(0.5);
  expect(game.texts('arena_rank_reward')).toEqual(['次日起领取奖励', '每天零点后可领取结算奖励', '每日奖励']);
  await game.tap('arena_rank_reward/close');

  // Sets the division that the next daily clear takes as the basis for the reward.
  localModel.tables!.arenaPlayer.division = 1;
  // Lets every module handle a new day without waiting for midnight. The dialog is closed at this
  // point, so it needs no event and reads the new state when it opens.
  localModel.forEachModule('dailyClear');
  await comeBack();
  // Both later amounts are measured from this one: 100 more after the first reward, and 100 + 200
  // = 300 more after the second.
  const diamonds = localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.pullCardPoint);
  await game.tap('arena_home/button_reward');
  expect(game.texts('arena_rank_reward')).toEqual(expect.arrayContaining(['x100', '10分钟收益']));
  await game.tap('arena_rank_reward/button_collect');
  await takeRewards(game);
  expect(localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.pullCardPoint)).toBe(diamonds + 100);
  expect(game.texts('arena_rank_reward')).toContain('今日奖励已领取');

  // Midnight passes while the dialog is open. The reward in the legend division depends on the rank.
  localModel.tables!.arenaPlayer.division = 6;
  localModel.forEachModule('dailyClear');
  // The modules have handled the new day, but the open dialog refreshes only on this event.
  sGGame.emit(sGLocalModelEvent.dailyClear);
  expect(game.texts('arena_rank_reward')).toEqual(expect.arrayContaining(['x200', '35分钟收益']));
  await game.tap('arena_rank_reward/button_collect');
  await takeRewards(game);
  expect(localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.pullCardPoint)).toBe(diamonds + 300);
  await game.tap('arena_rank_reward/close');
  // The button checks its state once a second, so a little more than a second is enough for it to
  // disappear.
  await game.run(1.1);
  expect(game.find('arena_home/button_reward')).toBeNull();
});

test('from VIP level 1 on, videos give more challenges', async () => {
  await game.tap('button_match');
  // Below VIP level 1 the button gives only a tip and opens no offer.
  await game.tap('arena_ui/button_add');
  expect(game.texts()).toContain('今日次数已用完');
  // The experience lifts the player to the first VIP level. The rewards that come up have to be
  // closed before the next tap.
  localModel.getModule(LocalVIP).addExp(10);
  await takeRewards(game);
  // Each video adds three challenges: the five after the daily clear become 8, then 11. The offer
  // counts down from 3/3 to 2/3 meanwhile.
  for (const [offered, left] of [
    ['3/3', 8],
    ['2/3', 11],
  ]) {
    await game.tap('arena_ui/button_add');
    await game.run(0.5);
    expect(game.texts('arena_tl_add_tips_bottom')).toContain(offered);
    await game.tap('arena_tl_add_tips_bottom/button_determine');
    await game.until(() => !game.find('arena_tl_add_tips_bottom'));
    expect(game.texts('arena_ui')).toContain(String(left));
  }
  await game.tap('arena_ui/close');
});

/** Replaces the videos, and closes the offer after the test. */
const watchVideos = () => {
  // The replacement never reports an end, so no reward is paid and the tests can count the calls
  // alone.
  const video = vi.spyOn(sGViewModel.getModule(VMAd), 'showRewardedVideoAd').mockImplementation(() => {});
  onTestFinished(() => {
    video.mockRestore();
    sGUI.closeAllDialogUI();
  });
  return video;
};

/** Taps a point after some seconds. The game gets the touch `late` seconds later. */
const tapAfter = async (seconds: number, { x, y }: Vec2, late = 0) => {
  // The wait includes the delay, and the touch is then dated back by it. With 0.36 s and a delay
  // of 0.15 s, the tap is handled 0.51 s after the last release but carries a time of 0.36 s after
  // it.
  await game.run(seconds + late);
  touches.begin(0, x, y, game.host.ticks() - late * 1000);
  await game.run(0.05);
  touches.end(0, x, y);
};

test.each([
  [0.06, 0],
  [0.2, 0],
  [0.36, 0],
  [0.36, 0.15],
])(
  'quick taps on "+", %f s apart and handled %f s late, start no video, but a tap after a pause does',
  async (gap, late) => {
    // The pauses around opening the dialog keep the taps of the setup apart from the quick ones
    // that are measured.
    const video = watchVideos();
    await game.run(0.5);
    await game.tap('button_match');
    await game.run(0.5);
    // The offer's button opens at the same position.
    const place = game.get('arena_ui/button_add').toWorld();
    // The first tap opens the offer and the others land on its button. Even the widest gap, 0.36
    // s, is too short to count as a pause, also when the tap is handled later than that.
    for (let i = 0; i < 6; i++) await tapAfter(gap, place, late);
    expect(video).not.toHaveBeenCalled();
    // A gap of 0.45 s is long enough, so exactly this tap starts the video.
    await tapAfter(0.45, place, late);
    expect(video).toHaveBeenCalledOnce();
  },
);

test('if the video button opens elsewhere, quick taps on it start the video after 0.4 s', async () => {
  const video = watchVideos();
  await game.tap('main/toggle1');
  await game.run(0.5);
  await game.tap('currency_action/plus');
  await game.waitFor('tl_add_tips_bottom');
  const place = game.get('tl_add_tips_bottom/button_determine').toWorld();
  // Each tap takes 0.06 s of waiting and 0.05 s of touching, so three of them end about 0.33 s
  // after the position is read. The next two reach about 0.55 s and so pass the 0.4 s.
  for (let i = 0; i < 3; i++) await tapAfter(0.06, place);
  expect(video).not.toHaveBeenCalled();
  for (let i = 0; i < 2; i++) await tapAfter(0.06, place);
  expect(video).toHaveBeenCalled();
  sGUI.closeAllDialogUI();
  await game.tap('main/toggle5');
});

test('sixty fragments make the second hero, and his equipment can be upgraded', async () => {
  const equips = localModel.getModule(LocalEquipPackage);
  const currencies = localModel.getModule(LocalCurrency);
  // Exactly the number of fragments that the merge below needs.
  cards.addCardFragment(80, 60);
  await game.tap('arena_home/button_hero2');
  // The hero isn't owned yet, so tapping his equipment opens nothing.
  await game.tap('equipment_bottom1');
  expect(game.find('arena_equipment_bottom')).toBeNull();
  await game.tap('arena_xd_card1/button_merge');
  await takeRewards(game);
  expect([cards.getCard(80)!.getLevel(), game.find('arena_xd_card1/button_merge')]).toEqual([1, null]);

  equips.addFragment(1, 2);
  equips.getEquip(1)!.record.level = 3;
  // Not enough for the upgrade from level 3, while the 800000 set below are enough. The button has
  // to notice the difference without the dialog being reopened.
  currencies.set(sCurrencyConfig.config.buildingUpgradePoint, 700000);
  await game.tap('equipment_bottom1');
  expect(game.canTouch('arena_equipment_bottom/button_upgrade')).toBe(false);
  // The points arrive while the dialog is open.
  currencies.set(sCurrencyConfig.config.buildingUpgradePoint, 800000);
  await game.run(0.1);
  await game.tap('arena_equipment_bottom/button_upgrade');
  expect(equips.getEquip(1)!.record.level).toBe(4);
  expect(game.texts('equipment_bottom1')).toContain('4');
});

test('the player can change his name, and choose a guardian that he owns as portrait', async () => {
  await game.tap('arena_equipment_bottom/close');
  await game.tap('arena_xd_card1/close');
  await game.tap('arena_home/button_name');
  await game.type('arena_change_name/name', '火星来客');
  await game.tap('arena_change_name/button_determine');
  expect(game.texts('identity')).toContain('火星来客');
  // On a phone, the keyboard opens only after a tap on the field.
  await game.tap('arena_home/button_name');
  expect(game.host.input).toBeNull();
  await game.tap('arena_change_name/close');
  // With a mouse, the field takes input as soon as the dialog opens, so no tap on it is needed.
  game.host.hasMouse = true;
  await game.tap('arena_home/button_name');
  game.host.input!.changed('大酋长');
  // Submitting from the keyboard saves the name and closes the dialog, without the button.
  game.host.input!.submitted();
  expect([game.find('arena_change_name'), game.texts('identity')]).toEqual([
    null,
    expect.arrayContaining(['大酋长']),
  ]);
  await game.tap('arena_home/button_head');
  const head = arena.getHead();
  await game.tap('arena_change_head/arena_change_head_cell');
  await game.tap('arena_change_head/button_determine');
  expect([arena.getHead(), game.find('arena_change_head')]).toEqual([head, null]);
});

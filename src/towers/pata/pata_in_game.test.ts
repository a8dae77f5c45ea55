/*
 * Plays the dungeon through its dialogs and compares the screen with the state of LocalPata. The
 * tests share one game and must run in this order: the first leaves an uncollected reward for
 * floor 1, which the second needs, and the third starts from the tower that the second has reset.
 * After a restart both `game` and `parts` must be replaced, or the checks would look at the old
 * modules.
 */
import { beforeAll, expect, test } from 'vitest';
import { type Bench, openNewGame } from '../../../tests/support/bench';
import { leaveCheckIn, takeRewards } from '../../../tests/support/dialogs';

let game: Bench;

/** Each start of the game loads new modules. */
const modules = async () => ({
  ...(await import('../../framework/g_game')),
  ...(await import('../../framework/g_local_model_event')),
  ...(await import('../../battle/local_battle')),
  ...(await import('../../campaign/local_stage')),
  ...(await import('../../cards/local_card_package')),
  ...(await import('../../quests/local_quest_stat')),
  ...(await import('./local_pata')),
});
type Modules = Awaited<ReturnType<typeof modules>>;
let parts: Modules;
/**
 * Reads `parts` on each call, so it finds the tower of the current start and not the one before
 * it.
 */
const getTower = () => parts.sGGame.localModel.getModule(parts.LocalPata);

beforeAll(async () => {
  game = await openNewGame();
  parts = await modules();
  const { localModel } = parts.sGGame;
  const cards = localModel.getModule(parts.LocalCardPackage);
  for (const id of [31, 32, 33, 34]) cards.addCard(id);
  // `&&=` changes only levels that are not zero, so a card at level 0 stays there.
  for (const card of cards.getCardArray()) card.record.level &&= 7;
  const stages = localModel.getModule(parts.LocalStage);
  stages.currentPassStageID = 25;
  stages.currentBattleStageID = 26;
  await game.tap('main/toggle2');
  await leaveCheckIn(game);
}, 60000);

/** Node name of the gift with a team slot. Every offer on the first floors has one. */
const slotGift = () => `buff${getTower().getPataWaitCollectBuffArray().indexOf(1) + 1}`;

test('the player chooses a team, wins the first floor, and can choose his gift after a restart', async () => {
  await game.tap('world_map/button_dungeon');
  const main = () => game.texts('dungeon_bottom_pop');
  expect(main()).toEqual(expect.arrayContaining(['第1层', '1分钟收益', '蓝色碎片包1 x3', '0']));
  expect(main()).not.toContain('最高关卡：');

  await game.tap('dungeon_bottom_pop/button_battle');
  await game.waitFor('dungeon_team_change');
  await game.tap('dungeon_team_change/button_battle');
  await game.until(() => game.texts().includes('请上阵你的士兵！'));
  for (let i = 0; i < 4; i++) await game.tap('dungeon_team_change/card_icon');
  // The taps change only the editor's draft; the tower gets the team when the battle button is
  // tapped.
  expect(getTower().getSoldierArray()).toEqual([]);
  await game.tap('dungeon_team_change/button_battle');
  const battle = parts.sGGame.localModel.getModule(parts.LocalBattle);
  await game.until(() => battle.inBattle && battle.battlePassTime > 0);
  // The loop ends only with the win dialog, so the cards prepared in beforeAll must be strong
  // enough to win.
  while (!game.find('dungeon_settlement_win')) {
    game.frames(60);
    await game.run(0.1);
  }
  await game.run(1);
  // Four cards were tapped, but a new tower has three slots.
  expect(getTower().getSoldierArray()).toHaveLength(3);
  expect(game.texts('dungeon_settlement_win')).toContain('增加一个\n兵种槽位');
  expect(game.find('dungeon_settlement_win/button_ok')).toBeNull();

  // Copied before the restart to prove that the same gifts come back from the save and are not
  // drawn again.
  const offer = [...getTower().getPataWaitCollectBuffArray()];
  game = await game.reopen();
  parts = await modules();
  await game.waitFor('map_home_bottom');
  await leaveCheckIn(game);
  await game.tap('main/toggle2');
  await game.tap('world_map/button_dungeon');
  await game.waitFor('dungeon_settlement_win2');
  expect(getTower().getPataWaitCollectBuffArray()).toEqual(offer);
  await game.run(1);
  await game.tap(`dungeon_settlement_win2/${slotGift()}/button_receive`);
  expect(game.texts('dungeon_settlement_win2').filter((words) => words === '已领取')).toHaveLength(1);
  await game.run(1);
  await game.tap('dungeon_settlement_win2/button_ok');
  await game.until(() => !game.find('dungeon_settlement_win2'));
  expect(main()).toEqual(expect.arrayContaining(['第2层', '最高关卡：', '第1层', '1']));
  // The initial 3 slots plus the one from the gift.
  expect(getTower().getPataSlotCount()).toBe(4);
  // Quests count the next floor, not the last one won.
  expect(parts.sGGame.localModel.getModule(parts.LocalQuestStat).getValue('statTopPata').toString()).toBe(
    '2',
  );
}, 60000);

test('the player collects his rewards before a reset; the second reset of a day costs a video', async () => {
  const dialog = 'dungeon_reward_bottom_pop';
  await game.tap('dungeon_bottom_pop/button_reset');
  await game.tap('message_box_ui/confirm2');
  await game.waitFor(dialog);
  await game.run(0.5);
  await game.tap(`${dialog}/button_get_double`);
  await game.until(() => game.find(`${dialog}/button_ok`));
  // Floor 1 gives a pack x3, so the double reward reads x6.
  expect(game.texts(dialog)).toEqual(expect.arrayContaining(['已领取', 'x6', '双倍奖励！']));
  // The first videos raise the player's VIP level.
  await takeRewards(game);
  await game.tap(`${dialog}/button_ok`);
  expect(game.find('dungeon_bottom_pop/button_reward')).toBeNull();

  await game.tap('dungeon_bottom_pop/button_reset');
  await game.tap('message_box_ui/confirm');
  // Next floor, slots, team, best floor and resets. The slot gift is gone, so 4 slots are 3 again,
  // while the best floor 1 survives.
  const start = [1, 3, [], 1, 1];
  const stateOf = () => [
    getTower().getCurrentBattlePataID(),
    getTower().getPataSlotCount(),
    getTower().getSoldierArray(),
    getTower().getTopPassPataID(),
    getTower().getResetTimes(),
  ];
  expect(stateOf()).toEqual(start);
  await game.tap('dungeon_bottom_pop/button_reset');
  await game.waitFor('dungeon_enemy_cz');
  // A tap right after the dialog has opened doesn't start the video.
  await game.tap('dungeon_enemy_cz/button_reset');
  expect(getTower().getResetTimes()).toBe(1);
  await game.run(0.5);
  await game.tap('dungeon_enemy_cz/button_reset');
  await game.until(() => getTower().getResetTimes() === 2);
  expect(game.find('dungeon_enemy_cz')).toBeNull();

  const passMidnight = () => {
    parts.sGGame.localModel.forEachModule('dailyClear');
    parts.sGGame.emit(parts.sGLocalModelEvent.dailyClear);
  };
  // Midnight passes while the dialog is open. The first reset of the new day is free.
  await game.tap('dungeon_bottom_pop/button_reset');
  await game.waitFor('dungeon_enemy_cz');
  passMidnight();
  await game.tap('dungeon_enemy_cz/button_reset');
  // The count went from 2 to 0 at midnight, and the free reset made it 1.
  expect(getTower().getResetTimes()).toBe(1);
  expect(game.find('dungeon_enemy_cz')).toBeNull();

  // Midnight passes during the video. The player gets his reset, and the free one of the new day is still left.
  getTower().gotoNext(2);
  await game.tap('dungeon_bottom_pop/button_reset');
  await game.waitFor('dungeon_enemy_cz');
  await game.run(0.5);
  await game.tap('dungeon_enemy_cz/button_reset');
  passMidnight();
  await game.until(() => !game.find('dungeon_enemy_cz'));
  // gotoNext(2) had made 3 the next floor, so a 1 here proves the reset. The count stays 0 because
  // this reset was paid.
  expect([getTower().getCurrentBattlePataID(), getTower().getResetTimes()]).toEqual([1, 0]);
}, 60000);

test('a video gives all three gifts, and the dialog shows them in the history and in the sums', async () => {
  getTower().onVictory();
  // The choice is filed under the last floor won. Without this call that would be 0, and the
  // history, which starts at floor 1, would be empty.
  getTower().gotoNext(1);
  await game.tap('dungeon_bottom_pop/close');
  await game.tap('world_map/button_dungeon');
  await game.waitFor('dungeon_settlement_win2');
  await game.run(1);
  await game.tap('dungeon_settlement_win2/button_get_all');
  await game.waitFor('dungeon_settlement_win2/button_ok');
  await game.run(1);
  await game.tap('dungeon_settlement_win2/button_ok');
  await game.tap('dungeon_bottom_pop/button_buff');
  await game.run(0.5);
  // One history row with three marks; the gift from the first test went away with the reset.
  expect(game.texts('dungeon_buff_bottom').filter((words) => words === '已领取')).toHaveLength(3);
  await game.tap('dungeon_buff_bottom/toggle2');
  await game.run(0.5);
  const sums = game.texts('dungeon_buff_list');
  expect(sums.slice(0, 2)).toEqual(['兵种槽位', '+1']);
  // Three rows of a name and a value.
  expect(sums).toHaveLength(6);
}, 60000);

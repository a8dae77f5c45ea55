/*
 * Drives a running game through the tower by tapping its buttons: fights, bonus choices, talents,
 * resets, and the sliding of the floors. The tests depend on their order, because they share one
 * game and continue from the tower's state left by the test before. `game` and `parts` belong
 * together and are both replaced when the game is reopened. The small getters look their objects
 * up at each call, so they keep working after that.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { type Bench, openNewGame } from '../../../tests/support/bench';
import { leaveCheckIn, takeRewards } from '../../../tests/support/dialogs';

let game: Bench;

/** Each start of the game loads new modules. */
const modules = async () => ({
  ...(await import('../../framework/g_game')),
  ...(await import('../../framework/g_view_model')),
  ...(await import('../../battle/vm_battle')),
  ...(await import('../../campaign/local_stage')),
  ...(await import('../../cards/local_card_package')),
  ...(await import('../../data/currency_config')),
  ...(await import('../../economy/local_currency')),
  ...(await import('../../economy/reason_type')),
  ...(await import('../../army/local_soldier')),
  ...(await import('../../engine/director')),
  ...(await import('../../engine/touch')),
  ...(await import('../../platform/vm_ad')),
  ...(await import('../../ui/g_ui')),
  ...(await import('./local_xbjq')),
  ...(await import('./xbjq_main_floors_ui')),
});
/**
 * Has to be assigned again after `game.reopen()`. Otherwise the getters would ask the modules of
 * the former start, whose state no longer belongs to the visible game.
 */
let parts: Awaited<ReturnType<typeof modules>>;
const getTower = () => parts.sGGame.localModel.getModule(parts.LocalXbjq);
const getField = () => parts.sGViewModel.getModule(parts.VMBattle).battleManager;
const getFloors = () => parts.director.scene!.getComponentsInChildren(parts.XbjqMainFloorsUI)[0];
const getHero = () => parts.sGGame.localModel.getModule(parts.LocalSoldierPackage).getSoldier(1001)!;

/** The floors from the bottom to the top. */
const sortedFloors = () => [...getFloors().floorArray].sort((a, b) => a.node.y - b.node.y);
/**
 * Reduces soldiers to plain coordinates, so that soldiers on a floor can be compared with
 * different objects in the battle.
 */
const placesOf = (soldiers: Iterable<{ node: { x: number; y: number } }>) =>
  [...soldiers].map(({ node }) => [node.x, node.y]);

/**
 * The position is read before the first tap, because that tap may remove the button. The second
 * touch goes to the same point directly, without looking for the button again.
 */
async function tapTwice(name: string): Promise<void> {
  const { x, y } = game.get(name).toWorld();
  await game.tap(name);
  parts.touches.begin(0, x, y);
  parts.touches.end(0, x, y);
}

async function enterTower(): Promise<void> {
  await tapTwice('world_map/button_pt');
  await game.waitFor('battle_pt_main/button_battle');
  await game.run(1);
  // The double tap must not open the tower's screen twice.
  expect(parts.director.scene!.getComponentsInChildren(parts.XbjqMainFloorsUI)).toHaveLength(1);
}

async function fight(): Promise<void> {
  // The places are noted before the tap, because starting the battle destroys the soldiers who
  // stand on this floor.
  const before = sortedFloors().find(({ floor }) => floor === getTower().getCurrentBattleXbjqID())!;
  const expected = placesOf([...before.enemySoldierArray, before.playerSoldier!]);
  await tapTwice('battle_pt_main/button_battle');
  await game.until(() => getField());
  const { enemySoldierDic, playerSoldierDic } = getField()!;
  // The arrays are compared in order: the enemies first, then the hero. So the battle must place
  // the enemies in the same order as the floor, not only at the same points.
  expect(placesOf([...enemySoldierDic.values(), ...playerSoldierDic.values()])).toEqual(expected);
  // Ends as soon as either result dialog appears or the battle is gone, so it serves for victories
  // and defeats.
  while (getField() && !game.find('battle_pt_settlement_win') && !game.find('battle_pt_settlement_fail')) {
    game.frames(30);
    await game.run(0.05);
  }
  await game.run(1);
}

beforeAll(async () => {
  game = await openNewGame();
  // Imported after the game has started, so that these are the instances the running game uses.
  parts = await modules();
  const stages = parts.sGGame.localModel.getModule(parts.LocalStage);
  stages.currentPassStageID = 33;
  stages.currentBattleStageID = 34;
  parts.sGGame.localModel.getModule(parts.LocalCardPackage).getCard(31)!.record.level = 9;
  await game.tap('main/toggle2');
  await leaveCheckIn(game);
}, 60000);

test('after a victory the player chooses a bonus, also after a restart, and the tower slides down', async () => {
  await enterTower();
  // The next fight is on floor 1, so the five floors get the numbers -1 to 3. Floor -1 is the
  // spare one that waits above the visible part, which is why it comes last when sorted by height.
  expect(sortedFloors().map(({ floor }) => floor)).toEqual([0, 1, 2, 3, -1]);
  // Floors 0 and -1 have no enemies, since groups are only shown for floors above 0. Floors 1, 2
  // and 3 are 0, 1 and 2 floors ahead.
  expect(sortedFloors().map(({ enemySoldierArray }) => enemySoldierArray.length)).toEqual([0, 1, 1, 2, 0]);
  await fight();
  // The dialog can't be confirmed until a bonus has been chosen.
  expect(game.find('battle_pt_settlement_win/button_ok')).toBeNull();
  // The offer is copied now, to check after the restart that it was saved and not drawn again.
  const offer = [...getTower().getXbjqWaitCollectBuffArray()];

  game = await game.reopen();
  parts = await modules();
  await game.waitFor('map_home_bottom');
  await leaveCheckIn(game);
  await game.tap('main/toggle2');
  await enterTower();
  // Nobody taps for this dialog. The main screen opens it by itself, because a choice is still
  // pending.
  await game.waitFor('battle_pt_settlement_win2');
  expect(getTower().getXbjqWaitCollectBuffArray()).toEqual(offer);
  await game.tap('battle_pt_settlement_win2/buff1/button_receive');
  await game.run(1);
  await game.tap('battle_pt_settlement_win2/button_ok');
  expect(getTower().getMaxHPAdd()).toBe(offer[0].buffValue);

  await fight();
  await game.tap('battle_pt_settlement_win/buff2/button_receive');
  await game.run(1);
  await game.tap('battle_pt_settlement_win/button_ok');
  await game.run(0.5);
  // The slide takes one second, so after half a second the buttons must still be hidden. They
  // return only when the floors have arrived.
  expect(game.find('battle_pt_main/button_battle')).toBeNull();
  await game.waitFor('battle_pt_main/button_battle', 2);
  // Two victories make floor 3 the next one, so the numbers run from 1 to 5. Floor 1 has left at
  // the bottom and now waits at the top.
  expect(sortedFloors().map(({ floor }) => floor)).toEqual([2, 3, 4, 5, 1]);

  await game.run(0.5);
  await game.tap('battle_pt_main/button_battle');
  await game.until(() => getField());
  const [hero] = getField()!.playerSoldierDic.values();
  const shown = getHero().getSoldierFullAttributeSystem();
  // The hero's health in battle is his own attribute plus the tower's bonus, which the main screen
  // shows as two separate numbers.
  expect(hero.unitHealth.maxHP).toBeCloseTo(shown.getValue('maxHP') + getTower().getMaxHPAdd());
  // Forces a defeat without waiting for the enemies to win.
  hero.unitHealth.hp = 0;
  await game.waitFor('battle_pt_settlement_fail');
  await game.run(1);
  await game.tap('battle_pt_settlement_fail/button_determine');
  await game.waitFor('battle_pt_main/button_battle', 1);
  // Index 1 is floor 3, still the next fight after the defeat. Its two enemies were removed for
  // the battle and must be back.
  expect(sortedFloors()[1].enemySoldierArray).toHaveLength(2);
}, 60000);

test("talents are learnt in order, and one of them changes the hero's skin", async () => {
  const currencies = parts.sGGame.localModel.getModule(parts.LocalCurrency);
  const { talentPoint } = parts.sCurrencyConfig.config;
  // The wait is a little longer than the one second for which the tree scrolls after a talent
  // reaches its full level. A tap during the scrolling could miss the next button.
  const learn = async (talent: number, times: number) => {
    for (let i = 0; i < times; i++) await game.tap(`icon_root${talent}/button_upgrade`);
    await game.run(1.2);
  };
  const former = getHero().getSoldierFullAttributeSystem().getValue('maxHP');
  currencies.set(talentPoint, 100);
  await game.tap('battle_pt_main/button_talent');
  await game.run(0.5);
  // Talent 2 is locked while talent 1 isn't complete, so its button is hidden.
  expect(game.find('icon_root2/button_upgrade')).toBeNull();
  await learn(1, 5);
  // Five levels of talent 1 use up exactly the 100 points.
  expect(currencies.get(talentPoint)).toBe(0);
  expect(getHero().getSoldierFullAttributeSystem().getValue('maxHP') - former).toBeCloseTo(240);
  currencies.add(talentPoint, 375, parts.eReasonType.test);
  await learn(2, 5);
  await game.tap('icon_root3/icon_touch');
  await game.run(0.5);
  // Kept before the upgrade, because the upgrade replaces the hero on the floor with a newly
  // created one.
  const plain = sortedFloors()[1].playerSoldier!.avatarEntry;
  await game.tap('battle_pt_talent_info_pop/button_upgrade');
  expect(game.texts('battle_pt_talent_info_pop')).toContain('天赋已满级');
  expect(sortedFloors()[1].playerSoldier!.avatarEntry).not.toBe(plain);
  await game.tap('battle_pt_talent_info_pop/close');
  await game.run(0.5);
  await game.tap('battle_pt_talent/close');
  await game.run(0.5);
}, 60000);

test('a reset is possible once the rewards are collected, and draws new enemies, even on the first floor', async () => {
  await game.tap('battle_pt_main/button_reset');
  await game.tap('message_box_ui/confirm2');
  const dialog = 'battle_pt_reward_bottom_pop';
  await game.waitFor(dialog);
  await game.run(0.5);
  // The dialog first offers 10. Doubling must turn this into 20 before the rewards are taken.
  expect(game.texts(dialog)).toEqual(expect.arrayContaining(['2分钟收益', 'x10']));
  await game.tap(`${dialog}/button_get_double`);
  await game.until(() => game.find(`${dialog}/button_ok`));
  expect(game.texts(dialog)).toContain('x20');
  await takeRewards(game);
  await game.tap(`${dialog}/button_ok`);
  await game.run(0.5);
  await game.tap('battle_pt_main/button_reset');
  await game.tap('message_box_ui/confirm');
  // The reset brings the player back to floor 1 and removes the bonuses gained since the start.
  expect([getTower().getCurrentBattleXbjqID(), getTower().getMaxHPAdd()]).toEqual([1, 0]);

  // Holds the soldiers themselves, because the floors start new arrays when they are cleared. This
  // way the test can see that the former nodes are destroyed.
  const old = sortedFloors().flatMap(({ enemySoldierArray }) => enemySoldierArray);
  await game.tap('battle_pt_main/button_reset');
  await game.waitFor('battle_pt_reset');
  await game.run(0.5);
  await game.tap('battle_pt_reset/button_reset');
  await game.until(() => getTower().getResetTimes() === 2);
  await game.run(0.5);
  expect(old.every(({ node }) => !node?.isValid)).toBe(true);
  expect(sortedFloors().map(({ enemySoldierArray }) => enemySoldierArray.length)).toEqual([0, 1, 1, 2, 0]);
}, 60000);

test('a reset also works if the player closes the dialog before the video ends', async () => {
  let end = (_code: number) => {};
  const video = vi.spyOn(parts.sGViewModel.getModule(parts.VMAd), 'showRewardedVideoAd');
  // The video doesn't finish by itself. Its callback is kept, so that the test can close the
  // dialog first and end the video afterwards.
  video.mockImplementation((_unit, _comment, done) => {
    end = done;
  });
  const times = getTower().getResetTimes();
  const old = sortedFloors()[1].enemySoldierArray;
  await game.tap('battle_pt_main/button_reset');
  await game.waitFor('battle_pt_reset');
  await game.run(0.5);
  await game.tap('battle_pt_reset/button_reset');
  await game.tap('battle_pt_reset/close');
  await game.run(0.5);
  end(0);
  // There is no wait after `end(0)`: the reset is counted and the former enemy removed within the
  // callback.
  expect([getTower().getResetTimes(), old[0].node?.isValid ?? false]).toEqual([times + 1, false]);
  video.mockRestore();
}, 60000);

test('after 98 slides the floors are still at the same positions', async () => {
  const heights = sortedFloors().map(({ node }) => node.y);
  const tower = getTower();
  // No battles are fought here. The model moves on first, then the floors slide, in the order that
  // `XbjqMainFloorsUI.onVictory()` needs, since it reads the next fight from the model.
  for (let floor = 1; floor < 99; floor++) {
    tower.onVictory();
    tower.gotoNext(floor);
    let arrived = false;
    getFloors().onVictory(() => {
      arrived = true;
    });
    while (!arrived) game.frames();
  }
  // The heights must match exactly, so rounding errors must not add up over the slides. After 98
  // slides over five floors, other floor objects stand at these places than before.
  expect(sortedFloors().map(({ node }) => node.y)).toEqual(heights);
  expect(sortedFloors().map(({ floor }) => floor)).toEqual([98, 99, 100, 101, 97]);
  expect(sortedFloors()[1].enemySoldierArray).toHaveLength(15);
}, 60000);

test('after a victory without a choice the player can close the dialog', async () => {
  // Only the model is told of the victory, so no choice of bonuses is pending and the confirm
  // button may appear.
  getTower().onVictory();
  parts.sGUI.openDialogUI('prefabs/ui/battle_pt_settlement_win');
  await game.waitFor('battle_pt_settlement_win/button_ok', 2);
  parts.sGUI.closeAllDialogUI();
}, 60000);

test('a double tap on the close button leaves the tower once', async () => {
  await tapTwice('battle_pt_main/button_close');
  await game.waitFor('world_map');
  expect(game.find('battle_pt_main')).toBeNull();
}, 60000);

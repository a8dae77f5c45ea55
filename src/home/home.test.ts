/*
 * Plays the home page through its user interface: the tests tap, hold and drag nodes by name, let
 * frames run, and compare the texts and pictures on the screen. Where taps would take too long,
 * they change the models directly through `models`, often by way of `openSecondAge`. An absence is
 * made by reopening the game at a later date or by letting the host sleep. Names and paths of
 * nodes are part of what these tests rely on.
 */
import { expect, test } from 'vitest';
import { type Bench, openNewGame } from '../../tests/support/bench';
import { leaveCheckIn } from '../../tests/support/dialogs';

/** Returns modules of the game that was opened last, because each opened game has its own. */
async function models() {
  // Imported at the time of the call. Imports at the top of the file would stay tied to one set of
  // modules, while a reopened game works with another.
  const { sGGame } = await import('../framework/g_game');
  const { LocalBuildingPackage } = await import('./local_building_package');
  const { LocalHomeManPackage } = await import('./local_home_man_package');
  const { LocalStage } = await import('../campaign/local_stage');
  const { LocalCurrency } = await import('../economy/local_currency');
  const { sCurrencyConfig } = await import('../data/currency_config');
  const find = sGGame.localModel.getModule.bind(sGGame.localModel);
  const techPoints = sCurrencyConfig.config.buildingUpgradePoint;
  return {
    buildings: find(LocalBuildingPackage),
    guardians: find(LocalHomeManPackage),
    stages: find(LocalStage),
    getTechPoints: () => find(LocalCurrency).get(techPoints),
    setTechPoints: (value: number) => find(LocalCurrency).set(techPoints, value),
  };
}

/**
 * The second of frames lets the page appear before a test looks for its nodes.
 */
async function startNewGame(): Promise<Bench> {
  const game = await openNewGame();
  await game.run(1);
  return game;
}

/**
 * This node appears when the buildings of the age are complete, so it marks the end of the
 * tapping.
 */
const isAgeDone = (game: Bench): boolean => !!game.find('age_info_bottom');

/** Taps a button if it is there and can be used. */
async function tryTap(game: Bench, name: string): Promise<boolean> {
  const { Button } = await import('../engine/components');
  const node = game.find(name);
  // A node without a `Button` gives undefined here, not false, and so counts as usable.
  if (isAgeDone(game) || !node || node.getComponent(Button)?.interactable === false) return false;
  await game.tap(name);
  return true;
}

test('a new player reaches the second age by taps, and the save keeps it', async () => {
  const game = await startNewGame();
  // The limit ends the loop if the progress stalls. 400 rounds of 120 frames are 800 seconds of
  // play at 60 frames per second.
  for (let round = 0; round < 400 && !isAgeDone(game); round++) {
    game.frames(120);
    // The last building comes first, so that it has the first claim on the points of the round.
    for (const building of ['building_bt3', 'building_bt2', 'building_bt1']) {
      await tryTap(game, `${building}/goods_tips`);
      if (await tryTap(game, `${building}/button_unlock`)) {
        // A dialog follows the unlocking and has to be confirmed before the tapping goes on.
        await game.run(2);
        await game.tap('button_determine');
        await game.run(1);
      }
      // The body is empty because the condition does the work: each successful tap is one upgrade,
      // until the button is gone or can't be used.
      while (await tryTap(game, `${building}/button_upgrade`));
    }
  }
  // Three buildings with five levels each.
  expect(game.texts('age_info_bottom')).toContain('15/15');
  await game.run(1);
  await game.tap('button_advanced');
  await game.waitFor('age_upgrade_effect');
  await game.run(3);
  expect(game.texts('age_upgrade_effect')).toContain('石器时代');
  await game.tap('age_upgrade_effect/button_determine');
  await game.run(1);

  const seen = async () => {
    const { buildings, guardians } = await models();
    const shown = game.texts('age_botton');
    return [
      buildings.getTotalCollectPerSecond(),
      guardians.getAttrTotal('techPointExtRewardPercent'),
      ...shown,
    ];
  };
  // The first building at level 1 produces 10 points per second, the first guardian adds 1%, and 1
  // of 300 levels is reached.
  expect(await seen()).toEqual(expect.arrayContaining([10, 1, '石器时代', '1/300']));
  // The second age has six buildings, so there is no place for a seventh.
  expect(['building_bt6', 'building_bt7'].map((name) => !!game.find(name))).toEqual([true, false]);

  await game.tap('age_botton');
  await game.run(1);
  await game.tap('button_guardian');
  await game.run(1);
  expect(game.texts('guardian_bottom')).toEqual(expect.arrayContaining(['时髦猎人', '新', '使用中', '+1%']));

  const again = await game.reopen({ date: game.host.now() + 60_000 });
  await again.waitFor('age_botton');
  await again.run(1);
  // Fetched again after the reopening, so these values come from the save and not from the objects
  // of the earlier game.
  const { buildings, guardians } = await models();
  expect([buildings.getCurrentAge(), guardians.getAttrTotal('techPointExtRewardPercent')]).toEqual([2, 1]);
}, 120_000);

test("a new age changes the tab bar, the dialogs and the people's clothes", async () => {
  const game = await startNewGame();
  const { buildings } = await models();
  const { Sprite } = await import('../engine/components');
  const frames = (...paths: string[]) => paths.map((path) => game.find(path)?.getComponent(Sprite)?.frame);
  // Leaves the settings dialog open. The test has to close `set_up2` before it taps anything
  // behind it.
  const seen = async () => {
    await game.waitFor('main');
    await game.tap('button_set_up');
    await game.waitFor('set_up2');
    return frames('main/bottom/back', 'set_up2/root', 'set_up2/root/ribbon');
  };
  expect(await seen()).toEqual(['ui/tab_bar', 'ui/panel', 'ui/ribbon']);
  await game.tap('set_up2/close');
  // The models skip the change to the second age and complete that age. Only the change to the
  // third one is played by taps.
  buildings.testAllUpgrade();
  buildings.upgradeAge();
  buildings.testAllUpgrade();
  const { sGViewModel } = await import('../framework/g_view_model');
  const { VMBuilding } = await import('./vm_building');
  sGViewModel.getModule(VMBuilding).openUpgradeAgeUI();
  await game.tap('button_advanced');
  await game.waitFor('age_upgrade_effect');
  await game.run(3);
  await game.tap('age_upgrade_effect/button_determine');
  await game.run(1);
  const ofBronze = (file: string) => `images/main/age/age3/${file}`;
  expect(await seen()).toEqual(['tab_bar', 'panel', 'ribbon'].map(ofBronze));

  // The chosen guardian decides which people are on the home map.
  const clothes = () =>
    game
      .get('man1')
      .getComponentsInChildren(Sprite)
      .map(({ frame }) => frame.split('/')[2]);
  // The third part of a picture's path names the set of clothes: `map2` at first, and
  // `active_skin4` with guardian 104.
  expect(clothes()).toContain('map2');
  (await models()).guardians.changeHomeManEntryID(104);
  await game.run(1);
  expect(clothes()).toContain('active_skin4');
  await game.tap('set_up2/close');
  // Completes the third age, so that the button for the next age can be tapped further down.
  buildings.testAllUpgrade();
  await game.tap('age_botton');
  await game.tap('button_guardian');
  await game.tap('guardian_bottom/button_use');
  await game.run(1);
  expect(clothes()).toContain('map2');

  // With the full-screen introduction switched off, a plain dialog introduces the new age.
  const { sClientConfig } = await import('../platform/client_config');
  sClientConfig.config.testAgeUpgradeEffect = false;
  await game.tap('guardian_bottom/close');
  await game.tap('button_advanced');
  await game.waitFor('age_advanced_tips_pop');
  await game.run(1);
  expect(game.texts('age_advanced_tips_pop')).toContain('封建时代');
  expect(game.find('age_advanced_tips_pop/card_icon')).toBeTruthy();
  await game.tap('age_advanced_tips_pop/button_determine');
  expect(game.find('age_advanced_tips_pop')).toBeNull();
}, 60_000);

test('the counter changes when the coins reach it', async () => {
  const game = await startNewGame();
  // Longer than a batch of five seconds, so that points are waiting at the building.
  await game.run(6);
  await game.tap('building_bt1/goods_tips');
  const counter = () => game.texts('currency_building')[0];
  // After 0.4 seconds the coins are still on their way, and after one second they have arrived.
  await game.run(0.4);
  expect(counter()).toBe('0');
  await game.run(0.6);
  expect(Number(counter())).toBeGreaterThan(0);
});

/** Opens a game in the second age, with two buildings that produce 100 points per second. */
async function openSecondAge(passedStage = 1): Promise<Bench> {
  const game = await startNewGame();
  const { buildings, stages } = await models();
  buildings.testAllUpgrade();
  buildings.upgradeAge();
  // Set directly, because the regular way would first need levels of the building before it. This
  // building adds 90 points per second to the 10 of the first one.
  buildings.getBuilding(2003)!.record.level = 1;
  stages.currentPassStageID = passedStage;
  stages.currentBattleStageID = passedStage + 1;
  // The reopened game starts from the save, so the changes need time to get there first.
  await game.run(1.5);
  const again = await game.reopen({ date: game.host.now() + 1000 });
  await again.waitFor('building_bt1');
  await again.run(1);
  return again;
}

test('the home page shows each new battle score, and a notice only an increase', async () => {
  const game = await openNewGame();
  const { localModel } = (await import('../framework/g_game')).sGGame;
  const cards = localModel.getModule((await import('../cards/local_card_package')).LocalCardPackage);
  const score = () => game.texts('age_botton').at(-1);
  cards.addCard(6);
  await game.run(5);
  expect(score()).toBe('654');
  cards.addCard(7);
  await game.run(1);
  expect(score()).toBe('804');
  // Card 31 is worth 100 points. Without it the score falls from 804 to 704 and no notice appears.
  // Putting it back raises the score again, and that brings the notice.
  cards.removeSoldierEquip(cards.getCard(31));
  await game.run(1);
  expect([score(), game.find('promote_tips')]).toEqual(['704', null]);
  cards.addSoldierEquip(cards.getCard(31));
  await game.run(1);
  expect(game.texts('promote_tips')).toEqual(['战斗力提升至804！']);
}, 60_000);

test('a held button upgrades a building repeatedly, until the finger moves away', async () => {
  const game = await openSecondAge();
  const { buildings, setTechPoints } = await models();
  // Plenty of points, so that only the touches limit the number of upgrades.
  setTechPoints(1e6);
  await game.run(0.5);
  const hall = buildings.getBuilding(2001)!;
  const levels = [hall.getLevel()];
  // Upgrades come after 1.0, 1.1, 1.2, 1.3, 1.4 and 1.5 seconds. These six lead from level 1 to
  // level 7.
  await game.hold('building_bt1/button_upgrade', 1.52);
  levels.push(hall.getLevel());
  // The finger leaves before the first second is over, so this counts as a single tap: level 7
  // becomes 8.
  await game.hold('building_bt1/button_upgrade', 0.9);
  levels.push(hall.getLevel());
  // 200 units are far beyond the radius of 10, which stops the automatic upgrades. The release
  // outside the button isn't a tap either, so the level stays at 8.
  await game.drag('building_bt1/button_upgrade', { x: 200 }, 1.5);
  levels.push(hall.getLevel());
  expect(levels).toEqual([1, 7, 8, 8]);
}, 60_000);

test('taps on the open drawer never reach the page behind it, and it is as wide as its buttons', async () => {
  const game = await openSecondAge(10);
  await leaveCheckIn(game);
  const { nodeAt } = await import('../engine/touch');
  // This hides one of the five buttons.
  (await models()).buildings.setDoubleCollectByAD();
  await game.tap('button_arrow');
  await game.run(0.6);
  const panel = game.get('function_root/panel');
  // A hidden button stays a child of the panel, so only active children count.
  const buttons = panel.children.filter(({ active }) => active);
  expect(buttons.length).toBe(4);
  // Returns the lower left and the upper right corner in screen coordinates, so that nodes with
  // different parents can be compared.
  const corners = (node: typeof panel) => {
    const { x, y, width, height } = node.contentRect;
    return [node.localToScreen({ x, y }), node.localToScreen({ x: x + width, y: y + height })];
  };
  const [lowerLeft, upperRight] = corners(panel);
  for (const button of buttons) {
    const [foot] = corners(button.getChildByName('label')!);
    // The point is at the left edge of the button and just above the foot of its name, so the
    // button has to take touches there too.
    expect(nodeAt({ x: corners(button)[0].x + 4, y: foot.y + 6 })).toBe(button);
  }
  // In the corner there is no button. The panel itself has to take the touch, or it would reach
  // the page.
  expect(nodeAt({ x: lowerLeft.x + 4, y: lowerLeft.y + 4 })).toBe(panel);
  const right = Math.max(...buttons.map((button) => corners(button)[1].x));
  const left = Math.min(...buttons.map((button) => corners(button)[0].x));
  // Equal margins on the left and right show that the panel fits its visible buttons.
  expect(left - lowerLeft.x).toBeCloseTo(upperRight.x - right);
}, 60_000);

test('after an absence, a dialog shows the offline earnings', async () => {
  const away = await openSecondAge();
  const before = (await models()).getTechPoints();
  // Two hours in milliseconds.
  const game = await away.reopen({ date: away.host.now() + 7_200_000 });
  await game.waitFor('come_back_gold_receive');
  await game.run(1);
  // 万 stands for 10,000. Only one hour of the absence counts, at a quarter of the rate: 100 × 3600
  // / 4 = 90,000.
  expect(game.texts('come_back_gold_receive')).toEqual(expect.arrayContaining(['9万', '01:00:00']));
  const { getTechPoints } = await models();
  // The points are in the balance before the button is tapped. The tap only closes the dialog and
  // must not pay again.
  expect(getTechPoints()).toBe(before + 90_000);
  await game.tap('come_back_gold_receive/button_collect');
  await game.run(1);
  expect([game.find('come_back_gold_receive'), getTechPoints()]).toEqual([null, before + 90_000]);
  // The third absence begins while the dialog of the second one is open.
  for (const balance of ['18万', '27万']) {
    game.host.sleep(7_200_000);
    await game.waitFor('come_back_gold_receive');
    await game.run(1.1);
    // Each absence adds another 90,000 points. The dialog has to show the new balance even if it
    // was already open.
    expect(game.texts('come_back_gold_receive/label_balance')).toEqual([balance]);
  }
}, 60_000);

test('during double collection, a video pays twice the offline earnings, and the dialog shows the sum', async () => {
  const away = await openSecondAge();
  (await models()).buildings.setDoubleCollectByAD();
  await away.run(1.5);
  const game = await away.reopen({ date: away.host.now() + 600_000 });
  await game.waitFor('come_back_gold_receive');
  await game.run(1);
  // `parseFloat` reads the number and ignores the unit behind it.
  const earned = () => Number.parseFloat(game.texts('come_back_gold_receive/earned')[1]);
  const first = earned();
  // 600 seconds at a quarter of 100 points per second are 15,000 points, shown as 1.5.
  expect(first).toBeCloseTo(1.5, 1);
  await game.tap('come_back_gold_receive/button_ad');
  await game.run(2);
  // The video adds twice the first amount, so the sum is 1.5 + 3 = 4.5, three times the first
  // amount.
  expect(earned()).toBeCloseTo(3 * first, 1);
}, 60_000);

test('double collection shows its remaining time and collects points; the air drop pays once', async () => {
  const game = await openSecondAge(10);
  await leaveCheckIn(game);
  const { buildings, getTechPoints } = await models();
  await game.tap('button_arrow');
  await game.run(0.6);
  await game.tap('button_doubleCollect');
  await game.run(1);
  await game.tap('double_collect/button_ad');
  await game.run(1);
  // The fifteen minutes have just begun. The last digit is left open, because it depends on the
  // frames that have run.
  expect(game.texts('blessing')).toEqual([expect.stringMatching(/^14:5\d$/)]);
  expect(game.find('function_root/panel/button_doubleCollect')).toBeNull();
  const before = getTechPoints();
  // Enough for one batch of each building. Rounded down, 50 points stay 50 and 450 become 454, so
  // the result is 2 × (50 + 454) = 1008.
  await game.run(5.1);
  // 50 and 450 points, each with the guardian's 1%, doubled.
  expect(getTechPoints() - before).toBe(1008);

  await game.tap('button_arrow');
  // Ten minutes at 60 frames per second, the waiting time for an air drop.
  game.frames(60 * 600);
  await game.waitFor('button_airdrop');
  // Double collection still runs but doesn't change this rate. The air drop therefore offers 100 ×
  // 300 = 30,000 points.
  expect(buildings.getTotalCollectPerSecond()).toBe(100);
  await game.tap('button_airdrop');
  await game.run(1);
  expect(game.texts('airdrop_bottom_pop')).toContain('3万');
  await game.tap('airdrop_bottom_pop/button_collect');
  await game.run(2);
  expect(game.find('button_airdrop')).toBeNull();
}, 120_000);

test("the home page loads only the pictures of the player's age", async () => {
  const game = await openSecondAge();
  const again = await game.reopen();
  const { frames } = await import('../engine/frames');
  const { Sprite } = await import('../engine/components');
  const { director } = await import('../engine/director');
  const loaded = new Set<string>();
  const loadSheet = (sheet: string) => {
    loaded.add(sheet);
    // This promise never resolves. The test only records which sheets are requested and needs no
    // picture to arrive.
    return new Promise<void>(() => {});
  };
  Object.assign(again.host, { loadSheet });
  // Goes on frame by frame, so that sprites which are enabled only briefly are noticed too.
  while (!again.find('building_bt1')) {
    await again.run(1 / 60);
    // A browser also loads the picture of each enabled sprite.
    for (const { frame, enabledInHierarchy } of director.scene?.getComponentsInChildren(Sprite) ?? []) {
      const sheet = enabledInHierarchy && frames.find(frame)?.sheet;
      if (sheet) loaded.add(sheet);
    }
  }
  // Keeps just the part of a name that contains an age. Sheets without one give no match and are
  // dropped.
  const ages = [...loaded].flatMap((sheet) => sheet.match(/home-age\d|age\d-back/) ?? []);
  expect(new Set(ages)).toEqual(new Set(['home-age2', 'age2-back']));
});

/*
 * Checks on an opened game that small buttons have large enough touch areas and that a clock
 * doesn't cover the building below it. The tests share one game, prepared with progress and
 * upgraded buildings. `measure` finds a button's real touch area by probing points with `nodeAt`,
 * so nodes lying on top count as well.
 */
import { beforeAll, expect, test } from 'vitest';
import { type Bench, openNewGame } from '../../tests/support/bench';
import { leaveCheckIn } from '../../tests/support/dialogs';
import { LocalStage } from '../campaign/local_stage';
import { nodeAt } from '../engine/touch';
import { sGGame } from '../framework/g_game';
import { LocalBuildingPackage } from '../home/local_building_package';
import { sGUI } from '../ui/g_ui';

let game: Bench;

beforeAll(async () => {
  game = await openNewGame();
  const { localModel } = sGGame;
  const stages = localModel.getModule(LocalStage);
  // Stage 10 is passed and stage 11 is next, so the battle is one stage ahead of the progress.
  stages.currentPassStageID = 10;
  stages.currentBattleStageID = 11;
  const buildings = localModel.getModule(LocalBuildingPackage);
  buildings.testAllUpgrade();
  buildings.upgradeAge();
  buildings.setDoubleCollectByAD();
  // The check-in dialog has to be left before the tests, which tap on the pages of the main view.
  await leaveCheckIn(game);
}, 60_000);

/** Measures the area that takes a button's touches, from the middle of the button in four directions. */
function measure(name: string): { width: number; height: number } {
  const node = game.get(name);
  const { x, y, width, height } = node.contentRect;
  const middle = node.localToScreen({ x: x + width / 2, y: y + height / 2 });
  // Walks outward one unit at a time and returns the number of points that hit the button or a
  // node within it. If the middle itself is covered, the result is 0.
  const reach = (dx: number, dy: number): number => {
    let distance = 0;
    while (nodeAt({ x: middle.x + dx * distance, y: middle.y + dy * distance })?.isWithin(node)) distance++;
    return distance;
  };
  // Opposite walks both count the middle, so one is subtracted: 44 points to the right and 45 to
  // the left make a width of 88. A covered button gives -1, which fails the size check too.
  return { width: reach(1, 0) + reach(-1, 0) - 1, height: reach(0, 1) + reach(0, -1) - 1 };
}

test.each([
  ['on the home page', 'main/toggle1', ['currency_action', 'blessing']],
  ['on the map', 'main/toggle2', ['currency_action']],
  ['on the temple page', 'main/toggle3', ['button_library']],
  ['on the card page', 'main/toggle4', ['currency_action', 'filter_all', 'filter_range']],
  ['of the 72 hours', 'prefabs/ui/72hours_activity_bottom', ['bottom1/button_receive']],
  ['of a chest', 'prefabs/ui/treasure_chest_reward', ['button_no_thanks']],
  ['of the action points', 'prefabs/ui/tl_add_tips_bottom', ['button_no_thanks']],
])(
  'on a phone that is 360 px wide, small buttons %s take touches in an area of 44 px',
  async (_, place, buttons) => {
    // Paths starting with 'prefabs' are opened as dialogs; the other places are toggles of the
    // main view and are tapped.
    if (place.startsWith('prefabs')) sGUI.openDialogUI(place);
    else await game.tap(place);
    await game.run(1);
    // Such a phone shows 2 units as one pixel.
    const tooSmall = buttons.filter((name) => Math.min(...Object.values(measure(name))) < 88);
    // Compares a list of names and sizes with an empty one, so a failure shows which buttons are
    // too small and by how much.
    expect(tooSmall.map((name) => [name, measure(name)])).toEqual([]);
    // Closes the dialog so that it doesn't lie over the page that the next case taps.
    sGUI.closeAllDialogUI();
  },
);

test('the clock of the double collection takes no touches from the building below it', async () => {
  const home = sGGame.localModel.getModule(LocalBuildingPackage);
  home.testAllUpgrade();
  home.upgradeAge();
  await game.tap('main/toggle2');
  await game.tap('main/toggle1');
  await game.run(1);
  const { x } = game.get('blessing').toWorld();
  const { y, height } = game.get('button_building3').getBoundingBoxToWorld();
  // The top edge of the building's box. The two probes share the clock's x: 2 units above the edge
  // must hit 'blessing', and 2 units below must hit the building.
  const roof = y + height;
  expect([roof + 2, roof - 2].map((y) => nodeAt({ x, y })?.name)).toEqual(['blessing', 'button_building3']);
});

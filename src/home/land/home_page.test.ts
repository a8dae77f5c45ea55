/*
 * Checks the home map in a running game, with real layout and touch lookup. The first test goes
 * through all eight ages and three screens, and collects the rectangles already taken, so that
 * each building is compared with the panels and the buildings before it. The second plays the
 * guided lessons and taps off the middle of the buttons. Both change the records directly and then
 * emit the upgrade event, because the signs redraw on events.
 */
import { expect, test } from 'vitest';
import { type Bench, openNewGame } from '../../../tests/support/bench';
import { GuidedPlayer } from '../../../tests/support/guided_player';
import type { Rect, Vec2 } from '../../engine/math';

/**
 * Rectangles that only share an edge do not overlap: one that ends at y = 10 and one that starts
 * there give 10 < 10, which is false.
 */
const overlap = (a: Rect, b: Rect): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/**
 * At most one character may follow the digits, so "950" and "1.2M" match, but "1.2 M" does not.
 */
const someNumber = expect.stringMatching(/^[\d.]+.?$/);
/** Smallest font size that can be read on a screen 360 pixels wide. */
const minFontSize = 22;
/** Minimum distance between a bubble and the texts above it. */
const bubbleGap = 12;
/** Lowest and highest tap, in units from the button's middle: 44 pixels apart on a screen 360 pixels wide. */
const tapOffsets = [-24.5, 63.5];

/** Point in the middle of a node's width. `share` is its height in the node, from 0 (bottom) to 1 (top). */
function pointOn(game: Bench, name: string, share = 0.5): Vec2 {
  const { x, y, width, height } = game.get(name).getBoundingBoxToWorld();
  return { x: x + width / 2, y: y + height * share };
}

test('in each age and on each screen, the buildings are large, show their numbers and do not overlap', async () => {
  const game = await openNewGame();
  const { sGGame } = await import('../../framework/g_game');
  const { LocalBuildingPackage, sLocalBuildingEvent } = await import('../local_building_package');
  const { LocalStage } = await import('../../campaign/local_stage');
  const { Label } = await import('../../engine/components');
  const { nodeAt } = await import('../../engine/touch');
  const { roofOf } = await import('../building_picture');
  const { localModel } = sGGame;
  const home = localModel.getModule(LocalBuildingPackage);
  // The quest bar above the tabs leaves the least space.
  Object.assign(localModel.getModule(LocalStage), { currentPassStageID: 3, currentBattleStageID: 4 });

  for (let age = 1; age <= 8; age++) {
    home.testAllUpgrade();
    if (age > 1) home.upgradeAge();
    home.testAllUpgrade();
    const buildings = home.getAgeBuildings(age);
    // The page shows the new age's map after it opens again.
    const page = game.get('map_home_bottom');
    page.active = false;
    page.active = true;
    await game.run(1);
    for (const building of buildings) {
      // At full level the upgrade button is hidden, so each building goes back one level. The
      // filled cache makes the bubble appear.
      building.record.level--;
      building.record.produceCache = 12_340_000;
      sGGame.emit(sLocalBuildingEvent.upgrade, building);
    }
    // Long enough for the enlarged names to shrink back, which takes 0.5 seconds, and for the
    // batch timer to show the bubbles.
    await game.run(2);
    for (const [height, top, bottom] of [
      [1280, 0, 0],
      [1600, 0, 0],
      [1600, 90, 65],
    ]) {
      // Set before the resize, because the layout that follows subtracts the covered parts from
      // the free height.
      game.host.covered = { top, bottom };
      game.host.resize(720, height);
      // The bubble's height is only updated by the batch timer, every 0.5 seconds, so a shorter
      // wait could measure the old position.
      await game.run(0.7);
      const panel = game.get('age_botton').getBoundingBoxToWorld();
      const quest = game.get('node_quest_main').getBoundingBoxToWorld();
      const taken: Rect[] = [panel, quest];
      for (const building of buildings) {
        const sign = game.get(`building_bt${building.getBuildingType()}`);
        const place = `age ${age}, ${height} high, ${bottom} covered, ${game.texts(sign.name)}`;
        expect(game.texts(sign.name), place).toEqual([
          expect.stringMatching(/^产出：.+\/秒$/),
          expect.stringMatching(/ lv\d+$/),
          '升级',
          someNumber,
          someNumber,
        ]);
        // Hidden labels give an empty array, which `flatMap` drops, so the text of the lock does
        // not count here.
        const sizes = sign
          .getComponentsInChildren(Label)
          .flatMap((label) => (label.enabledInHierarchy ? label.shownFontSize : []));
        expect(Math.min(...sizes), place).toBeGreaterThanOrEqual(minFontSize);

        const house = game.get(`button_building${building.getBuildingType()}`);
        expect(house.scale, place).toBeGreaterThanOrEqual(0.8);

        const [plate, button, bubble] = ['progressBar', 'button_upgrade', 'goods_tips'].map((part) =>
          game.get(`${sign.name}/${part}`).getBoundingBoxToWorld(),
        );
        // The house's origin is its foot. `roofOf` gives an unscaled height, so it must be
        // multiplied by the scale.
        const foot = house.toWorld().y;
        const roof = foot + roofOf(building) * house.scale;
        // The bubble touches the roof and covers only the upper part of the building.
        expect(bubble.y, place).toBeLessThanOrEqual(roof);
        // With a roof 150 units above the foot, the bubble's lower edge must be more than 90 and
        // at most 150 above it.
        expect(bubble.y, place).toBeGreaterThan(foot + (roof - foot) * 0.6);

        // Height with the last look, which the building gets at its next level.
        const highest = roofOf(building, building.getMaxLevel()) * house.scale;
        // Starts at the foot, because the touch area reaches below it. `Land` can choose the scale
        // so that the highest roof just meets the button above; rounding down keeps a tiny
        // floating-point excess from counting as an overlap.
        const walls = { ...house.getBoundingBoxToWorld(), y: foot, height: Math.floor(highest) };
        const parts = [plate, button, walls, { ...bubble, height: bubble.height + bubbleGap }];
        expect(
          parts.filter((part) => taken.some((other) => overlap(part, other))),
          place,
        ).toEqual([]);
        // Added only after the check, otherwise each part would overlap itself.
        taken.push(...parts);

        const middle = pointOn(game, `${sign.name}/button_upgrade`);
        for (const offset of tapOffsets) {
          // The touch must find the button even where a neighbouring node is drawn, up to 63.5
          // units above its middle.
          expect(nodeAt({ ...middle, y: middle.y + offset })?.name, place).toBe('button_upgrade');
        }
        const touched = (name: string, share: number) => nodeAt(pointOn(game, name, share))?.name;
        // The bubble may cover the top of the house, so either may answer there. The bubble itself
        // must react from its lower to its upper edge.
        expect(
          [
            touched(house.name, 0.01),
            touched(house.name, 0.99),
            touched(`${sign.name}/goods_tips`, 0.01),
            touched(`${sign.name}/goods_tips`, 0.99),
          ],
          place,
        ).toEqual([house.name, expect.toBeOneOf([house.name, 'goods_tips']), 'goods_tips', 'goods_tips']);
      }
    }
  }
}, 120_000);

test.each(tapOffsets)(
  'in a lesson, a tap %d units from the middle of a button still upgrades or unlocks',
  async (offset) => {
    const game = await openNewGame({ guided: true });
    const player = await GuidedPlayer.play(game);
    const { sGGame } = await import('../../framework/g_game');
    const { LocalBuildingPackage, sLocalBuildingEvent } = await import('../local_building_package');
    const { LocalGuide } = await import('../../guide/local_guide');
    const { localModel } = sGGame;
    const touchIn = async (lesson: string, button: string) => {
      // The limit makes a lesson that is never reached fail at the check below instead of looping
      // forever.
      for (let i = 0; i < 200 && player.lesson !== lesson; i++) {
        await player.follow();
        await game.run(0.15);
      }
      expect(player.lesson).toBe(lesson);
      await game.run(0.5);
      const { x, y } = pointOn(game, button);
      await player.touch({ x, y: y + offset });
    };

    for (const guide of [3, 4]) localModel.getModule(LocalGuide).finishGuide(guide);
    await touchIn('2_2', 'building_bt1/button_upgrade');
    // Levels by building type, where 0 is still locked: the tap has raised the first building from
    // 1 to 2.
    expect(player.state.levels).toEqual([2, 0, 0]);

    const home = localModel.getModule(LocalBuildingPackage);
    home.getBuilding(1001)!.record.level = 5;
    // The second building's sign listens for upgrades of other buildings, and checks then whether
    // it can be unlocked.
    sGGame.emit(sLocalBuildingEvent.upgrade, home.getBuilding(1001)!);
    await touchIn('5_3', 'building_bt2/button_unlock');
    expect(player.state.levels).toEqual([5, 1, 0]);
  },
);

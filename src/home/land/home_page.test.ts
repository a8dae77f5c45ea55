import { expect, test } from 'vitest';
import { openNewGame } from '../../../tests/support/bench';

interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}
const overlap = (a: Area, b: Area): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

const someNumber = expect.stringMatching(/^[\d.]+.?$/);
/** Units that can still be read where the screen is 360 wide. */
const smallestLetters = 22;

test('in each age and on each screen, every building tells its numbers, and none covers those of another', async () => {
  const game = await openNewGame();
  const { sGGame } = await import('../../framework/g_game');
  const { LocalBuildingPackage, sLocalBuildingEvent } = await import('../local_building_package');
  const { LocalStage } = await import('../../campaign/local_stage');
  const { Label } = await import('../../engine/components');
  const { localModel } = sGGame;
  const home = localModel.getModule(LocalBuildingPackage);
  // With the quest above the tabs, the page has least room.
  Object.assign(localModel.getModule(LocalStage), { currentPassStageID: 3, currentBattleStageID: 4 });

  for (let age = 1; age <= 8; age++) {
    home.testAllUpgrade();
    if (age > 1) home.upgradeAge();
    home.testAllUpgrade();
    const buildings = home.getAgeBuildings(age);
    // Opened again, the page shows the land of the new age.
    const page = game.get('map_home_bottom');
    page.active = false;
    page.active = true;
    await game.run(1);
    for (const building of buildings) {
      building.record.level--;
      building.record.produceCache = 12_340_000;
      sGGame.emit(sLocalBuildingEvent.upgrade, building);
    }
    await game.run(2);
    for (const height of [1280, 1600]) {
      game.host.resize(720, height);
      await game.run(0.7);
      const panel = game.get('age_botton').getBoundingBoxToWorld();
      const quest = game.get('node_quest_main').getBoundingBoxToWorld();
      const taken: Area[] = [panel, quest];
      for (const building of buildings) {
        const sign = game.get(`building_bt${building.getBuildingType()}`);
        const place = `age ${age}, ${height} high, ${game.texts(sign.name)}`;
        expect(game.texts(sign.name), place).toEqual([
          expect.stringMatching(/^产出：.+\/秒$/),
          expect.stringMatching(/ lv\d+$/),
          '升级',
          someNumber,
          someNumber,
        ]);
        const sizes = sign
          .getComponentsInChildren(Label)
          .flatMap((label) => (label.enabledInHierarchy ? label.shownFontSize : []));
        expect(Math.min(...sizes), place).toBeGreaterThanOrEqual(smallestLetters);

        const parts = ['progressBar', 'button_upgrade', 'goods_tips'].map((part) =>
          game.get(`${sign.name}/${part}`).getBoundingBoxToWorld(),
        );
        expect(
          parts.filter((part) => taken.some((other) => overlap(part, other))),
          place,
        ).toEqual([]);
        taken.push(...parts);
      }
    }
  }
}, 120_000);

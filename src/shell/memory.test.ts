/*
 * Measures how much graphics memory the visible textures take on the home page of each age and in
 * one battle. Texture sizes come from the art index on disk, and the pictures in use come from the
 * running scene. The test collects one total per situation and checks them all together at the
 * end.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import type { ArtIndex } from '../../art/art_index';
import { openNewGame } from '../../tests/support/bench';

/** Maximum number of bytes for pictures on the graphics card of a small phone. */
const MOST = 80 * 2 ** 20;

/** Bytes that each texture needs on the graphics card, including its mipmaps. */
function sheetSizes(): Map<string, number> {
  // The index files must exist before the test runs, because reading a missing folder throws.
  const indexes = readdirSync('.cache/art').filter((name) => name.endsWith('.json'));
  const textures = indexes.flatMap(
    (name) => (JSON.parse(readFileSync(`.cache/art/${name}`, 'utf8')) as ArtIndex).textures,
  );
  // Four bytes per pixel, and a third more for the mipmaps: 1024 x 1024 pixels need 4 MiB x 4 / 3,
  // about 5.33 MiB.
  return new Map(textures.map(({ file, width, height }) => [file, (width * height * 4 * 4) / 3]));
}

/** Bytes of all textures that contain pictures of the scene. */
async function shownBytes(sizes: Map<string, number>): Promise<number> {
  const { director } = await import('../engine/director');
  const { frames } = await import('../engine/frames');
  const { Sprite } = await import('../engine/components');
  const { Figure } = await import('../engine/figure/figure');
  // A set, because a sheet takes its memory once, however many pictures are cut from it.
  const sheets = new Set<string>();
  const pictures = [
    ...director.scene!.getComponentsInChildren(Sprite),
    ...director.scene!.getComponentsInChildren(Figure).flatMap(({ data }) => data?.pictures ?? []),
  ];
  for (const { frame } of pictures) sheets.add(frames.find(frame)?.sheet ?? '');
  // A sheet without a known size adds 0 and does not stop the test. The lower limit in the last
  // check notices totals that are too small.
  return [...sheets].reduce((sum, sheet) => sum + (sizes.get(sheet) ?? 0), 0);
}

test('the pictures of every home page and of a battle with many kinds of soldiers fit into the memory of a small phone', async () => {
  const bench = await openNewGame();
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { LocalBuildingPackage } = await import('../home/local_building_package');
  const { LocalCardPackage } = await import('../cards/local_card_package');
  const { LocalStage } = await import('../campaign/local_stage');
  const { LocalBattle } = await import('../battle/local_battle');
  const { VMBattle } = await import('../battle/vm_battle');
  const { VMGame } = await import('./vm_game');
  const { localModel } = sGGame;
  const sizes = sheetSizes();
  const buildings = localModel.getModule(LocalBuildingPackage);

  const taken: number[] = [];
  // Age 1 is measured as the new game opens it. The other seven each need an upgrade and a fresh
  // entry into the main scene.
  for (let age = 1; age <= 8; age++) {
    if (age > 1) {
      buildings.testAllUpgrade();
      buildings.upgradeAge();
      sGViewModel.getModule(VMGame).enterMain();
      await bench.run(4);
    }
    taken.push(await shownBytes(sizes));
  }

  const cards = localModel.getModule(LocalCardPackage);
  cards.addAllCard();
  const soldiers = cards.getSoldierCardArray();
  // Empties the line-up first, so that the battle gets exactly the five soldiers chosen below.
  for (const card of soldiers) cards.removeSoldierEquip(card);
  // Picks are spread over the list to get different soldiers. The list needs at least 41 cards,
  // otherwise an entry is undefined.
  const army = [0, 10, 20, 30, 40].map((i) => soldiers[i]);
  for (const card of army) cards.addSoldierEquip(card);
  const battle = localModel.getModule(LocalBattle);
  localModel.getModule(LocalStage).currentBattleStageID = 140;
  sGViewModel.getModule(VMBattle).enterBattleStage();
  await bench.until(() => battle.inBattle && battle.battlePassTime > 0);
  battle.addGold(1e9);
  // Buying each soldier brings its figure into the battle. A result other than 0 fails here,
  // before a battle with too few figures is measured.
  for (const { soldier } of army) expect(battle.buySoldier(soldier!.entry.id)).toBe(0);
  await bench.run(10);
  taken.push(await shownBytes(sizes));

  // Filtering keeps the totals outside 20 to 80 MiB, so a failure prints the offending byte
  // counts. The lower limit also catches a scene whose pictures were not counted.
  expect(taken.filter((bytes) => bytes < 20 * 2 ** 20 || bytes > MOST)).toEqual([]);
});

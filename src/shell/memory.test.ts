import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import type { ArtIndex } from '../../art/art_index';
import { openGame } from '../../tests/support/bench';

/** Bytes of pictures on the graphics card with which small phones can live. */
const MOST = 80 * 2 ** 20;

/** Bytes that each file of pictures takes there, its smaller copies included. */
function sheetSizes(): Map<string, number> {
  const indexes = readdirSync('.cache/art').filter((name) => name.endsWith('.json'));
  const textures = indexes.flatMap(
    (name) => (JSON.parse(readFileSync(`.cache/art/${name}`, 'utf8')) as ArtIndex).textures,
  );
  return new Map(textures.map(({ file, width, height }) => [file, (width * height * 4 * 4) / 3]));
}

test('the home page of every age fits into a small phone', async () => {
  const bench = await openGame();
  await bench.waitFor('intro_animation/skip');
  await bench.tap('intro_animation/skip');
  await bench.waitFor('bt1');
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { LocalBuildingPackage } = await import('../home/local_building_package');
  const { VMGame } = await import('./vm_game');
  const { director } = await import('../engine/director');
  const { frames } = await import('../engine/frames');
  const { Sprite } = await import('../engine/components');
  const { Figure } = await import('../engine/figure/figure');
  const sizes = sheetSizes();
  const buildings = sGGame.localModel.getModule(LocalBuildingPackage);

  const taken: number[] = [];
  for (let age = 1; age <= 8; age++) {
    if (age > 1) {
      buildings.testAllUpgrade();
      buildings.upgradeAge();
      sGViewModel.getModule(VMGame).enterMain();
      await bench.run(4);
    }
    const sheets = new Set<string>();
    const pictures = [
      ...director.scene!.getComponentsInChildren(Sprite),
      ...director.scene!.getComponentsInChildren(Figure).flatMap(({ data }) => data?.pictures ?? []),
    ];
    for (const { frame } of pictures) sheets.add(frames.find(frame)?.sheet ?? '');
    taken.push([...sheets].reduce((sum, sheet) => sum + (sizes.get(sheet) ?? 0), 0));
  }
  expect(taken.filter((bytes) => bytes < 20 * 2 ** 20 || bytes > MOST)).toEqual([]);
});

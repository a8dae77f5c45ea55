import { writeFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { type Bench, openGame } from '../../tests/support/bench';
import { Button } from '../engine/components';

const isLast = (game: Bench): boolean => !!game.find('age_info_bottom');

/** Taps a button if it is there and can be used. */
async function tryTap(game: Bench, name: string): Promise<boolean> {
  const node = game.find(name);
  if (isLast(game) || !node || node.getComponent(Button)?.interactable === false) return false;
  await game.tap(name);
  return true;
}

async function startNewGame(): Promise<Bench> {
  const game = await openGame();
  await game.until(() => game.find('intro_animation/skip'));
  await game.tap('intro_animation/skip');
  await game.until(() => game.find('building_bt1'));
  await game.run(1);
  return game;
}

test('a new player reaches age 2 by touches', async () => {
  const game = await startNewGame();
  for (let round = 0; round < 400 && !isLast(game); round++) {
    game.frames(120);
    for (const building of ['building_bt3', 'building_bt2', 'building_bt1']) {
      await tryTap(game, `${building}/goods_tips/bubble`);
      if (await tryTap(game, `${building}/button_unlock`)) {
        await game.run(2);
        await game.tap('button_determine');
        await game.run(1);
      }
      while (await tryTap(game, `${building}/button_upgrade`));
    }
  }
  expect(game.texts('age_info_bottom')).toContain('15/15');
  await game.run(1);
  await game.tap('button_advanced');
  await game.run(5);
  writeFileSync('/tmp/home/tree.txt', game.tree());
  await game.tap('age_upgrade_effect/button_determine');
  await game.run(1);
  writeFileSync('/tmp/home/tree.txt', game.tree());
  expect(game.texts('age_botton')).toEqual(expect.arrayContaining(['冰河时代', '1/300', '10']));
}, 60_000);

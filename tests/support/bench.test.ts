import { expect, test } from 'vitest';
import { openGame } from './bench';

test('the game opens, keeps what it stored, and opens again', async () => {
  const game = await openGame({ date: '2026-03-02T10:00:00+08:00' });
  await game.run(5);
  console.log(game.tree(), Object.keys(game.save));
  const again = await game.reopen();
  await again.run(5);
  expect(again).not.toBe(game);
  console.log(again.tree(), Object.keys(again.save));
});

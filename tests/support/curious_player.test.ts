/*
 * Lets an automatic player tap through an advanced game, whose modules are imported only after
 * `openNewGame` has started it.
 */
import { expect, test } from 'vitest';
import { openNewGame } from './bench';

test('tapping through the pages of an advanced home base causes no error', async () => {
  // Any error fails the test.
  const game = await openNewGame();
  // A tap lasts one frame between press and release, so here it takes 0.05 s.
  game.frameTime = 1 / 20;
  const { CuriousPlayer } = await import('./curious_player');
  const { growTo } = await import('../../gallery/models');
  const { sGViewModel } = await import('../../src/framework/g_view_model');
  const { VMGame } = await import('../../src/shell/vm_game');
  growTo(60);
  sGViewModel.getModule(VMGame).enterMain();
  const life = { seen: new Set<string>(), touched: new Map<string, boolean>() };
  await new CuriousPlayer(game, life).explore(300);
  expect(life.seen.size).toBeGreaterThan(60);
});

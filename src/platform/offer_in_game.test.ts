/*
 * Plays one offer in the complete game and follows its effects: the cover on the screen, the
 * single call of the success callback, and the counters in the save. The game is then opened again
 * to prove that the counters were stored and not just held in memory.
 */
import { expect, test, vi } from 'vitest';
import { openGame } from '../../tests/support/bench';

/**
 * Imported on demand and requested again after `reopen`, so that the test reads the module
 * instances that are current at that moment.
 */
const modules = async () => ({
  ...(await import('../framework/g_game')),
  ...(await import('../framework/g_view_model')),
  ...(await import('../engine/touch')),
  ...(await import('./vm_encourage')),
});

test('in the running game a video covers the screen, pays the reward and is counted in the save', async () => {
  // The save holds a cut-off JSON text, and the game must start in spite of it.
  const game = await openGame({ save: { transactionsCompleted_v4: '{"bro' } });
  await game.until(
    () => game.find('intro_animation') && !game.find('scene_loading'),
    'the player is in the game',
  );
  const { sGGame, sGViewModel, nodeAt, VMEncourage } = await modules();
  const offers = sGViewModel.getModule(VMEncourage);
  const success = vi.fn();
  offers.encourage('turnTable', offers.preEncourage('turnTable'), success);
  await game.run(0.2);
  expect(nodeAt({ x: 360, y: 640 })?.name).toBe('loading_ui');
  await game.run(2);
  expect(success).toHaveBeenCalledTimes(1);
  expect(nodeAt({ x: 360, y: 640 })?.name).not.toBe('loading_ui');
  expect(sGGame.localModel.localData['encourage'].turnTable.times).toBe(1);

  const again = await game.reopen();
  await again.until(() => again.find('intro_animation'), 'the player is back');
  const { localData } = (await modules()).sGGame.localModel;
  expect([localData['encourage'].turnTable.times, localData['playerAd'].totalTimes]).toEqual([1, 1]);
}, 60000);

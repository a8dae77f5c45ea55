/*
 * Checks the bench itself: stored data and time survive a restart, and errors in handlers or
 * missing nodes make a test fail.
 */
import { expect, test } from 'vitest';
import { Node } from '../../src/engine/node';
import { sGNode } from '../../src/ui/g_node';
import { openGame } from './bench';

test('the game starts in Node, and starts again the next day with its stored data', async () => {
  // One second before midnight, so running two seconds reaches 3 March, and `reopen` continues
  // from that time.
  const game = await openGame({ save: { note: 'kept' }, date: '2026-03-02T23:59:59+08:00' });
  await game.run(2);
  expect(game.texts()).not.toEqual([]);
  const again = await game.reopen();
  await again.run(1);
  expect(again.save).toMatchObject({ ...game.save, note: 'kept' });
  expect(new Date(again.host.now()).getDate()).toBe(3);
});

test('an error in an event handler fails the test', async () => {
  const game = await openGame();
  // Imported only after `openGame`, because a second start resets the modules and an earlier
  // import would be another `director`.
  const { director } = await import('../../src/engine/director');
  director.once('director_beforeUpdate', () => {
    throw new Error('broken');
  });
  await expect(game.run(1)).rejects.toThrow('broken');
});

test.fails('a text for a missing node fails the test', () => {
  sGNode.setLabel(new Node(), 'text', 'renamed');
});

test.fails('hiding a missing node fails the test', () => {
  sGNode.setActive(new Node(), false, 'renamed');
});

/*
 * Opens a new game and adds a `LoadingScene` to it twice, calling `startLoad` at once the first
 * time and after 2 seconds the second. Both orders must run the task source once, then the
 * completion callback, and close the screen.
 */
import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';
import { node, use } from '../engine/build';
import { director } from '../engine/director';
import { LoadingScene } from './loading_scene';

test('the loading screen runs its tasks, whether they are set before or after it opens', async () => {
  const game = await openNewGame();
  for (const seconds of [0, 2]) {
    const loading = use(LoadingScene);
    director.scene!.addChild(node('loading', {}, loading));
    await game.run(seconds);
    const events: string[] = [];
    loading.startLoad(
      () => {
        events.push('started');
        return [];
      },
      () => events.push('done'),
      0.5,
    );
    await game.run(4);
    expect(events).toEqual(['started', 'done']);
    expect(game.find('scene_loading')).toBeFalsy();
  }
});

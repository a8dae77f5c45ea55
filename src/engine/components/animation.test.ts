/*
 * Runs clips on a small tree, a chest with a lid and a gem in it, that is built again before each
 * test. The tests advance time with `director.step`. Called methods and the "finished" event write
 * to the same list, so its content shows what ran and in which order.
 */
import { beforeEach, expect, test } from 'vitest';
import { Bench } from '../../../tests/support/bench';
import { node, use } from '../build';
import { Component } from '../component';
import { director } from '../director';
import type { Node } from '../node';
import { type Animation, clips, Sprite, sprite } from '.';

let heard: unknown[];
let root: Node;
let animation: Animation;

/**
 * Clips look up `ring` and `leave` by name on the components of the animated node, so this
 * component must be on the chest itself.
 */
class Ears extends Component {
  ring(...args: unknown[]) {
    heard.push(...args);
  }
  leave() {
    this.node.destroy();
  }
}

beforeEach(() => {
  heard = [];
  animation = clips(
    {
      name: 'open',
      tracks: [
        {
          path: 'lid/gem',
          field: 'x',
          keys: [
            [0, 0],
            [1, 10],
          ],
        },
        {
          path: 'lid/gem',
          on: Sprite,
          field: 'frame',
          keys: [
            [0, 'a'],
            [0.5, 'b'],
          ],
        },
        { path: 'nobody', field: 'x', keys: [[0, 1]] },
      ],
      calls: [
        { time: 0, method: 'ring', args: ['begin'] },
        { time: 1, method: 'ring', args: ['end'] },
      ],
    },
    {
      name: 'turn',
      loop: true,
      duration: 1,
      tracks: [],
      calls: [{ time: 0.5, method: 'ring', args: ['half'] }],
    },
    {
      name: 'leave',
      tracks: [],
      calls: [
        { time: 0.5, method: 'leave' },
        { time: 0.5, method: 'ring', args: ['gone'] },
      ],
    },
  );
  root = node('chest', {}, use(Ears), animation, node('lid', {}, sprite('gem', 'a')));
  root.on('finished', (name) => heard.push(`finished ${name}`));
  new Bench().show(() => root);
});

test('a clip moves descendants by their path, calls methods and finishes once', () => {
  const gem = root.find('lid/gem')!;
  expect(animation.play('nothing')).toBeNull();
  animation.play();
  director.step(0.6);
  // At 0.6 of the way from 0 to 10, x is 6. `splice(0)` also empties the list, so the next check
  // sees only newer entries.
  expect([gem.x, gem.getComponent(Sprite)!.frame, heard.splice(0)]).toEqual([6, 'b', ['begin']]);
  director.step(1);
  director.step(1);
  expect([gem.x, heard.splice(0), animation.isPlaying]).toEqual([10, ['end', 'finished open'], false]);
  // Setting the time writes the values at once, so no step is needed before the check.
  animation.current!.time = 0.2;
  expect(gem.x).toBe(2);
});

test('a looping clip calls its methods in each loop, and never finishes', () => {
  animation.play('turn');
  director.step(0.4);
  // The time reaches 2.6, wraps twice and ends at 0.6, which passes the call at 0.5 three times.
  director.step(2.2);
  expect(heard).toEqual(['half', 'half', 'half']);
});

test('a clip that destroys its node makes no more calls', () => {
  animation.play('leave');
  director.step(1);
  director.step(1);
  // Both calls are due at 0.5 and keep their listed order, so the node is gone before `ring` has
  // its turn.
  expect(heard).toEqual([]);
});

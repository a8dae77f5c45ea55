/*
 * Checks tweens by what they do to a node's fields, with the engine's time moved by hand.
 * `start()` changes no field yet, so every test has to advance the director before it compares
 * values. The first test runs many bench frames, while the others pass whole spans of seconds to
 * `director.step`, so one update can cross several steps.
 */
import { beforeEach, expect, test } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { node } from './build';
import { director } from './director';
import type { Node } from './node';
import { stopTweensOf, tween } from './tween';

let bench: Bench;
let it: Node;

beforeEach(() => {
  bench = new Bench();
  it = node('it');
  bench.show(() => node('root', {}, it));
});

test('a long chain of short steps loses no time', () => {
  let done = 0;
  const shake = tween(it);
  // The steps add 5 and -5 in turn, so x ends at 0 after 800 * 0.01 = 8 seconds. Time left over
  // from a step must reach the next one, or the end would come late.
  for (let i = 0; i < 800; i++) shake.by(0.01, { x: i % 2 ? -5 : 5 });
  shake.call(() => (done = director.totalTime)).start();
  const begin = director.totalTime;
  bench.frames(60 * 9);
  expect(done - begin).toBeCloseTo(8, 1);
  expect(it.x).toBeCloseTo(0);
});

test('steps run in sequence, in parallel and repeatedly', () => {
  const places: number[] = [];
  tween(it)
    .moveTo(1, 10, 0)
    .parallel(tween(it).by(1, { x: 10 }), tween(it).fadeTo(2, 55))
    .repeat(
      3,
      tween(it)
        .by(0.5, { x: 1 })
        .call(() => places.push(it.x)),
    )
    .start();
  // `moveTo` takes 1 second. The remaining 0.5 is half of `by` (10 + 5) and a quarter of the fade
  // (255 - 50).
  director.step(1.5);
  expect([it.x, it.opacity]).toEqual([15, 205]);
  // At 3.5 seconds the fade has been done for 0.5, which is exactly one round: x goes from 20 to
  // 21.
  director.step(2);
  expect([it.x, it.opacity, places]).toEqual([21, 55, [21]]);
  director.step(5);
  expect(places).toEqual([21, 22, 23]);
});

test('a curve ends at its last point, and all easings start at 0 and end at 1', () => {
  tween(it).bezier(1, { x: 0, y: 100 }, { x: 100, y: 100 }, { x: 100, y: 0 }).start();
  director.step(0.5);
  // At t = 0.5 the weights are 1/8, 3/8, 3/8 and 1/8, so y is 37.5 + 37.5 = 75.
  expect(it.position).toEqual({ x: 50, y: 75 });
  director.step(0.5);
  expect(it.position).toEqual({ x: 100, y: 0 });
  tween(it).easing('backOut').to(1, { scale: 2 }).start();
  director.step(0.7);
  expect(it.scale).toBeGreaterThan(2);
  director.step(0.3);
  expect(it.scale).toBe(2);
});

test('several tweens can use the steps of another one', () => {
  const others = [it, node('other')];
  others[1].x = 100;
  director.scene!.addChild(others[1]);
  const step = tween(it).by(1, { x: 10 });
  // `sequence` copies the functions that create steps, so each tween gets its own `Move` with its
  // own start value.
  for (const each of others) tween(each).sequence(step).start();
  director.step(0.5);
  director.step(0.5);
  expect(others.map((each) => each.x)).toEqual([10, 110]);
});

test('a tween pauses while its node is hidden, and ends when the node is destroyed', () => {
  let calls = 0;
  const running = tween(it)
    .delay(1)
    .call(() => calls++)
    .repeatForever()
    .start();
  it.active = false;
  // Hidden time isn't counted, so only the 2 seconds after it give calls.
  director.step(5);
  it.active = true;
  director.step(2);
  expect(calls).toBe(2);
  it.destroy();
  director.step(5);
  expect([calls, running.isRunning]).toEqual([2, false]);
});

test('a tween ends when one of its callbacks destroys the node', () => {
  const calls: string[] = [];
  const end = tween(it).call((node) => {
    calls.push('end');
    node.destroy();
  });
  const after = tween(it).call(() => calls.push('after'));
  // `Together` still advances `after` in the same update, but its chain sees that the run is over
  // and skips the callback.
  tween(it).parallel(end, after).sequence(after).start();
  director.step(1);
  director.step(1);
  expect(calls).toEqual(['end']);
});

test('a callback can stop or restart its own tween', () => {
  let calls = 0;
  tween(it)
    .call(() => {
      // The calls come at 0, 0.1 and 0.2 seconds, all within one update. The chain checks the run
      // before each step, which ends the loop here.
      if (++calls === 3) stopTweensOf(it);
    })
    .delay(0.1)
    .repeatForever()
    .start();
  director.step(10);
  expect(calls).toBe(3);
  const again = tween(it)
    .delay(1)
    .call(() => {
      // A restart replaces the run while the tween stays in the list, so the new delay counts from
      // the next update.
      if (++calls < 6) again.start();
    });
  again.start();
  for (let i = 0; i < 10; i++) director.step(1);
  expect([calls, again.isRunning]).toEqual([6, false]);
});

/*
 * Tests the loading batches of `GTask` and the callback queue of `GFrameTask` without real
 * waiting. A test builds a `Bench`, adds tasks and then drives the frames by hand: `frame` emits
 * the update event that a batch listens to, while the last test calls `director.step`. Some task
 * promises are held open through a captured `resume`, so the test decides when such a task ends.
 */
import { describe, expect, it } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { director } from '../engine/director';
import { sGAppEvent } from '../framework/g_app_event';
import { GFrameTask } from './g_frame_task';
import { GTask } from './g_task';

const settled = () => new Promise((resume) => setImmediate(resume));
/**
 * Pending promise callbacks run first, so a task that just ended is counted before the display
 * gets `dt`.
 */
const frame = async (dt: number) => {
  await settled();
  director.emit(sGAppEvent.update, dt);
};

describe('a loading batch', () => {
  it('starts the tasks after a barrier when all tasks before it have ended, even if they failed', async () => {
    new Bench();
    const order: string[] = [];
    let endA = () => {};
    const tasks = new GTask();
    tasks.addTask(() => {
      order.push('a');
      return new Promise<void>((resume) => {
        endA = resume;
      });
    });
    tasks.addTask(() => {
      order.push('b');
      throw new Error('b breaks');
    });
    tasks.addWaitTask();
    tasks.addTask(async () => {
      order.push('c');
      throw new Error('c fails');
    });
    let done = 0;
    tasks.startTask([tasks.createTask(() => order.push('d'))], undefined, () => done++);
    // Ignored, because a batch is already running.
    tasks.startTask([], undefined, () => order.push('never'));
    await frame(5);
    expect(order).toEqual(['a', 'b']);
    endA();
    for (let i = 0; i < 4; i++) await frame(1);
    expect([order, done]).toEqual([['a', 'b', 'c', 'd'], 1]);
  });

  it('increases the displayed progress while it waits, and ends at 1', async () => {
    new Bench();
    const tasks = new GTask();
    const shown: number[] = [];
    let end = () => {};
    const wait = tasks.createTask(() => new Promise<void>((resume) => (end = resume)));
    let done = 0;
    tasks.startTask(
      [wait],
      (percent) => shown.push(percent),
      () => done++,
      2,
    );
    await frame(1);
    await frame(1.5);
    tasks.progressDisplayPause = true;
    end();
    await frame(9);
    // With a `fakeTime` of 2, 1 second gives 0.5, and 2.5 seconds would give 1.25, which is capped
    // at 0.99. The frame of 9 shows nothing because of the pause.
    expect([shown, done]).toEqual([[0, 0.5, 0.99], 0]);
    tasks.progressDisplayPause = false;
    await frame(0.1);
    expect([shown.at(-1), done]).toEqual([1, 1]);
  });
});

it('spreads callbacks over frames, and drops those of an owner that was removed', () => {
  const bench = new Bench();
  const tasks = new GFrameTask();
  const owner = {};
  const ran: number[] = [];
  const add = (id: number, by?: object) =>
    tasks.addTask(() => {
      ran.push(id);
      bench.host.advance(1);
    }, by);
  tasks.init();
  add(-1, owner);
  // Drops task -1. Tasks added later for the same owner still run.
  tasks.targetOff(owner);
  for (let i = 0; i < 8; i++) add(i, owner);
  director.step(0);
  expect(ran).toEqual([0, 1, 2, 3, 4]);
});

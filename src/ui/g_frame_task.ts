import { director, directorEvent } from '../engine/director';
import { reportError } from '../engine/emitter';
import { sGTime } from '../framework/g_time';

/** Milliseconds of a frame that queued callbacks may take. */
const budget = 5;

interface Entry {
  callback: () => void;
  owner?: unknown;
}

/** Spreads callbacks over frames, first in, first out. */
export class GFrameTask {
  private inited = false;
  private queue: Entry[] = [];

  /** Only the first call acts. */
  init(): void {
    if (this.inited) return;
    this.inited = true;
    director.on(directorEvent.beforeUpdate, this.run, this);
  }

  addTask(callback: () => void, owner?: unknown): void {
    this.queue.push({ callback, owner });
  }

  /** Drops what was queued with this owner. */
  targetOff(owner: unknown): void {
    this.queue = this.queue.filter((entry) => entry.owner !== owner);
  }

  private run(): void {
    const start = sGTime.timestamp();
    // What is queued meanwhile waits for the next frame: the clock may be paused, and would never end the loop.
    for (let left = this.queue.length; left > 0 && sGTime.timestamp() - start < budget; left--) {
      const entry = this.queue.shift();
      if (!entry) return;
      try {
        entry.callback();
      } catch (error) {
        reportError('frame task', error);
      }
    }
  }
}

export const sGFrameTask = new GFrameTask();

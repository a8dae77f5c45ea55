import { director, directorEvent } from '../engine/director';
import { reportError } from '../engine/emitter';
import { sGTime } from '../framework/g_time';

/** Milliseconds per frame for queued callbacks. */
const budget = 5;

interface Entry {
  callback: () => void;
  owner?: unknown;
}

/** Runs queued callbacks in order, spread over several frames. */
export class GFrameTask {
  private inited = false;
  private queue: Entry[] = [];

  /** Only the first call has an effect. */
  init(): void {
    if (this.inited) return;
    this.inited = true;
    director.on(directorEvent.beforeUpdate, this.run, this);
  }

  addTask(callback: () => void, owner?: unknown): void {
    this.queue.push({ callback, owner });
  }

  /** Removes the callbacks of this owner from the queue. */
  targetOff(owner: unknown): void {
    this.queue = this.queue.filter((entry) => entry.owner !== owner);
  }

  private run(): void {
    const start = sGTime.timestamp();
    // Callbacks that are added now run in the next frame. Otherwise the loop may never end while the clock is paused.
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

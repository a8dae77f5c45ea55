import { director } from '../engine/director';
import { sGAppEvent } from '../framework/g_app_event';
import { sGLog } from '../framework/g_log';

export type TaskCallback = () => unknown;

/** One task of a loading batch. A task without a callback is a barrier: it waits for all tasks before it. */
export class LoadTask {
  promise?: Promise<unknown>;
  readonly progress: number;

  constructor(
    readonly callback?: TaskCallback,
    weight = 1,
  ) {
    this.progress = Math.max(1, weight);
  }

  start(): void {
    try {
      this.promise = Promise.resolve(this.callback?.());
    } catch (error) {
      this.promise = Promise.reject(error);
    }
    // The promise is awaited later. Without this, an earlier failure would be reported as unhandled.
    this.promise.catch(() => {});
  }
}

/** The displayed progress stops here until all tasks are done. */
const creepEnd = 0.99;

/** Runs loading batches: groups of tasks between barriers. The displayed progress also grows while a task runs. */
export class GTask {
  /** While true, the displayed progress and the end of the batch wait. */
  progressDisplayPause = false;

  private tasks: LoadTask[] = [];
  private started = false;
  private subscribed = false;
  private launched = 0;
  private totalWeight = 0;
  private passedWeight = 0;
  private done = 0;
  private progressTime = 0;
  private startMark = 0;
  private fakeTime = 1;
  private onPercent?: (percent: number) => void;
  private onComplete?: () => void;

  /** True while a batch runs. Another one can't start then. */
  get isRunning(): boolean {
    return this.started;
  }

  createTask(callback: TaskCallback | undefined, weight = 1): LoadTask | undefined {
    return callback && new LoadTask(callback, weight);
  }

  createWaitTask(): LoadTask {
    return new LoadTask();
  }

  /** Adds the task to the running batch, or to the next one. */
  addTask(callback: TaskCallback | undefined, weight = 1): void {
    const task = this.createTask(callback, weight);
    if (task) this.append(task);
  }

  addWaitTask(): void {
    this.append(this.createWaitTask());
  }

  /**
   * Starts a batch with the added tasks and the extra ones. Does nothing while another batch runs. `fakeTime` is the number
   * of seconds in which the displayed progress reaches 99 %.
   */
  startTask(
    extraTasks: (LoadTask | undefined)[] | undefined,
    onPercent?: (percent: number) => void,
    onComplete?: () => void,
    fakeTime = 1,
  ): void {
    if (this.started) return;
    this.started = true;
    this.launched = 0;
    for (const task of extraTasks ?? []) if (task) this.tasks.push(task);
    this.totalWeight = this.tasks.reduce((sum, task) => sum + task.progress, 0);
    this.onPercent = onPercent;
    this.onComplete = onComplete;
    this.fakeTime = fakeTime || 1;
    this.progressTime = 0;
    this.startMark = 0;
    this.passedWeight = 0;
    this.done = this.tasks.length ? 0 : 1;
    onPercent?.(0);
    void this.run();
    if (!this.subscribed) {
      this.subscribed = true;
      director.on(sGAppEvent.update, this.updateDisplay, this);
    }
  }

  private append(task: LoadTask): void {
    this.tasks.push(task);
    if (this.started) this.totalWeight += task.progress;
  }

  private async run(): Promise<void> {
    for (let current = 0; current < this.tasks.length; current++) {
      if (current === this.launched) this.launchGroup();
      const task = this.tasks[current];
      if (task.callback) {
        // A failed task also counts as done, so that the player doesn't stay on the loading screen.
        await task.promise!.catch((error) => sGLog.error('loading task failed', error));
      }
      this.passedWeight += task.progress;
      this.done = this.passedWeight / this.totalWeight;
      sGLog.info(`runTask ${current + 1}/${this.tasks.length} finished!`);
    }
  }

  /** Starts every task up to the next barrier. */
  private launchGroup(): void {
    while (this.launched < this.tasks.length) {
      const task = this.tasks[this.launched++];
      if (!task.callback) return;
      task.start();
    }
  }

  private updateDisplay(dt: number): void {
    if (!this.started || this.progressDisplayPause) return;
    if (this.done >= 1 && this.startMark < this.done) {
      this.progressTime += dt;
      let shown = this.startMark + this.progressTime;
      if (shown >= this.done) {
        shown = this.done;
        this.progressTime = 0;
        this.startMark = this.done;
      }
      this.onPercent?.(shown);
    } else if (this.startMark < creepEnd) {
      this.progressTime += dt / this.fakeTime;
      this.onPercent?.(Math.min(creepEnd, this.startMark + this.progressTime));
    }
    if (this.startMark >= 1) this.complete();
  }

  private complete(): void {
    sGLog.info('runTask completed!');
    this.started = false;
    this.tasks = [];
    this.onComplete?.();
  }
}

export const sGTask = new GTask();

import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Job } from './rasterizer';

interface Task {
  job: Job;
  done(name: string): void;
  failed(error: Error): void;
}

const waiting: Task[] = [];
const idle: ChildProcess[] = [];
let running = 0;

/** Draws a picture in one of several processes; answers the name of its file. */
export function rasterize(job: Job): Promise<string> {
  return new Promise((done, failed) => {
    waiting.push({ job, done, failed });
    next();
  });
}

function next(): void {
  const task = waiting[0];
  if (!task) {
    // Nothing keeps this process alive but the work that is left.
    for (const worker of idle) hold(worker, false);
    return;
  }
  const worker = idle.pop() ?? (running < availableParallelism() ? start() : undefined);
  if (!worker) return;
  waiting.shift();
  hold(worker, true);

  const answer = (result: { name?: string; error?: string }) => {
    worker.off('exit', crashed);
    idle.push(worker);
    if (result.name) task.done(result.name);
    else task.failed(new Error(result.error));
    next();
  };
  const crashed = () => {
    running--;
    const crashes = task.job.crashes + 1;
    if (crashes > 4) task.failed(new Error('The renderer cannot draw this picture'));
    else waiting.unshift({ ...task, job: { ...task.job, crashes } });
    next();
  };
  worker.once('message', answer);
  worker.once('exit', crashed);
  worker.send(task.job);
}

function hold(worker: ChildProcess, alive: boolean): void {
  if (alive) worker.ref();
  else worker.unref();
  const channel = worker.channel as { ref(): void; unref(): void } | null | undefined;
  if (alive) channel?.ref();
  else channel?.unref();
}

function start(): ChildProcess {
  running++;
  return fork(fileURLToPath(new URL('./rasterizer.ts', import.meta.url)), {
    stdio: ['ignore', 'ignore', 'ignore', 'ipc'],
  });
}

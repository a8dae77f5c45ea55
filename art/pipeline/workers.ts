import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Jobs, Order } from './worker';

interface Task {
  order: Order;
  done(output: unknown): void;
  failed(error: Error): void;
}

const waiting: Task[] = [];
const idle: ChildProcess[] = [];
let running = 0;

/** How many jobs nobody has begun yet. */
export const jobsLeft = () => waiting.length;

/** Has a job done in one of several processes. */
export function order<J extends keyof Jobs>(job: J, input: Parameters<Jobs[J]>[0]): ReturnType<Jobs[J]> {
  return new Promise((done, failed) => {
    waiting.push({ order: { job, input, crashes: 0 }, done, failed });
    next();
  }) as ReturnType<Jobs[J]>;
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

  const answer = ({ output, error }: { output?: unknown; error?: string }) => {
    worker.off('exit', crashed);
    idle.push(worker);
    if (error) task.failed(new Error(error));
    else task.done(output);
    next();
  };
  const crashed = () => {
    running--;
    const crashes = task.order.crashes + 1;
    if (crashes > 4) task.failed(new Error(`"${task.order.job}" ends its process each time`));
    else waiting.unshift({ ...task, order: { ...task.order, crashes } });
    next();
  };
  worker.once('message', answer);
  worker.once('exit', crashed);
  worker.send(task.order);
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
  return fork(fileURLToPath(new URL('./worker.ts', import.meta.url)), {
    stdio: ['ignore', 'ignore', 'ignore', 'ipc'],
    // Files are handed over as they are.
    serialization: 'advanced',
  });
}

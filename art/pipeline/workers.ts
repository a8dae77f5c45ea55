import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism, totalmem } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { JobRequest, Jobs } from './worker';

interface Task {
  request: JobRequest;
  done(output: unknown): void;
  failed(error: Error): void;
}

/** Megabytes. Containers often have a memory limit, but all cores of the computer. */
const memory = Math.min(totalmem(), process.constrainedMemory() || Infinity) / 1e6;
/** The main process needs about 700 MB, and each worker 400 MB. */
const mostWorkers = Math.max(1, Math.min(availableParallelism(), Math.floor((memory - 700) / 400)));

const waiting: Task[] = [];
const idle: ChildProcess[] = [];
let running = 0;

/** The number of jobs that no worker has started. */
export const jobsLeft = () => waiting.length;

/** Runs a job in a worker process. There are at most `mostWorkers`. */
export function runJob<J extends keyof Jobs>(job: J, input: Parameters<Jobs[J]>[0]): ReturnType<Jobs[J]> {
  return new Promise((done, failed) => {
    waiting.push({ request: { job, input, crashes: 0 }, done, failed });
    next();
  }) as ReturnType<Jobs[J]>;
}

function next(): void {
  const task = waiting[0];
  if (!task) {
    // Idle workers must not keep the main process alive.
    for (const worker of idle) keepProcessAlive(worker, false);
    return;
  }
  const worker = idle.pop() ?? (running < mostWorkers ? start() : undefined);
  if (!worker) return;
  waiting.shift();
  keepProcessAlive(worker, true);

  const answer = ({ output, error }: { output?: unknown; error?: string }) => {
    worker.off('exit', crashed);
    idle.push(worker);
    if (error) task.failed(new Error(error));
    else task.done(output);
    next();
  };
  const crashed = () => {
    running--;
    const crashes = task.request.crashes + 1;
    if (crashes > 4) task.failed(new Error(`"${task.request.job}" crashed its worker ${crashes} times`));
    else waiting.unshift({ ...task, request: { ...task.request, crashes } });
    next();
  };
  worker.once('message', answer);
  worker.once('exit', crashed);
  worker.send(task.request);
}

function keepProcessAlive(worker: ChildProcess, alive: boolean): void {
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
    // Sends files as bytes, not as JSON.
    serialization: 'advanced',
    // Fewer heaps for the threads of a worker. On Linux, it takes a third less memory then.
    env: { ...process.env, MALLOC_ARENA_MAX: '2' },
  });
}

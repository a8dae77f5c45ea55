import { fileURLToPath } from 'node:url';
import { isMainThread, parentPort, Worker, workerData } from 'node:worker_threads';
import { command } from './commands';
import type { PlayerName } from './habits';
import { playCampaign, type StageReport } from './play';
import { findLimits, type Limit } from './trim';

/** What one thread does: its messages are what it finds. The same luck gives the same cards and battles. */
export type Task = { play: PlayerName; luck: number } | { findLimits: true; luck: number };

async function work(task: Task): Promise<void> {
  const tell = (found: StageReport | Limit) => parentPort!.postMessage(found);
  await ('play' in task ? playCampaign(task.play, task.luck, tell) : findLimits(task.luck, tell));
}

/** Each game has a thread of its own. */
function run<Found>(task: Task): Promise<Found[]> {
  const found: Found[] = [];
  const worker = new Worker(fileURLToPath(import.meta.url), { workerData: task });
  worker.on('message', (each: Found) => found.push(each));
  return new Promise((done, fail) => worker.on('exit', () => done(found)).on('error', fail));
}

if (isMainThread) await command(run, process.argv[2]);
else await work(workerData);

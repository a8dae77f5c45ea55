import { fileURLToPath } from 'node:url';
import { isMainThread, parentPort, Worker, workerData } from 'node:worker_threads';
import { stageWaves } from '../src/data/stage_waves';
import { type Beat, measureBeats } from './beat';
import { command } from './commands';
import { type Fit, fitStages } from './fit';
import type { Habits } from './habits';
import { type Measure, measureStages } from './measure';
import { type Life, playCampaign, type StageReport } from './play';
import { yieldStage } from './polish';
import { setStage } from './stage_table';

/** The task of one thread. It sends its results as messages. The same `luck` gives the same cards and battles. */
export type Task =
  | { play: Habits; luck: number; lastStage?: number; yields?: boolean; keepsLives?: boolean }
  | { measure: true; luck: number }
  | { fit: Life[] }
  | { beat: Life[]; fights: number };

/** Copies the waves from the main thread, which may have changed them. */
function takeWaves(waves: typeof stageWaves): void {
  for (const [id, each] of Object.entries(waves)) setStage(Number(id), each);
}

async function work(task: Task): Promise<void> {
  const tell = (found: StageReport | Measure | Beat | Fit) => parentPort!.postMessage(found);
  if ('play' in task) {
    const { play, luck, lastStage, yields, keepsLives } = task;
    await playCampaign(play, luck, tell, { lastStage, keepsLives, ...(yields && { onDefeat: yieldStage }) });
  } else if ('beat' in task) await measureBeats(task.beat, task.fights, tell);
  else if ('fit' in task) await fitStages(task.fit, tell);
  else await measureStages(task.luck, tell);
}

/** Runs a task in its own thread. */
function run<Found>(task: Task): Promise<Found[]> {
  const found: Found[] = [];
  const worker = new Worker(fileURLToPath(import.meta.url), { workerData: { task, waves: stageWaves } });
  worker.on('message', (each: Found) => found.push(each));
  return new Promise((done, fail) => worker.on('exit', () => done(found)).on('error', fail));
}

if (isMainThread) await command(run, ...process.argv.slice(2));
else {
  takeWaves(workerData.waves);
  await work(workerData.task);
}

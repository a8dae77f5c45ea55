/** A worker process of the art build. It does one job at a time. */
import sharp from 'sharp';
import { drawPage } from './draw_page';
import { drawPicture } from './draw_picture';
import { makeDisplayFont } from './font';
import { makeSound } from './make_sound';

const jobs = { drawPage, drawPicture, makeDisplayFont, makeSound };
export type Jobs = typeof jobs;

export interface JobRequest {
  job: keyof Jobs;
  input: unknown;
  /** How many worker processes this job has crashed. */
  crashes: number;
}

// One thread is enough, because there is a worker process for each core.
sharp.concurrency(1);

process.on('message', ({ job, input, crashes }: JobRequest) => {
  const work = jobs[job] as (input: unknown, crashes: number) => Promise<unknown>;
  work(input, crashes).then(
    (output) => process.send?.({ output }),
    (error) => process.send?.({ error: String(error) }),
  );
});

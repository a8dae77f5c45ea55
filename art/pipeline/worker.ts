/** Runs as processes of its own: does one job of the workshop after the other. */
import sharp from 'sharp';
import { drawPage } from './draw_page';
import { drawPicture } from './draw_picture';
import { cutDisplayFace } from './font';
import { makeSound } from './make_sound';

const jobs = { drawPage, drawPicture, cutDisplayFace, makeSound };
export type Jobs = typeof jobs;

export interface Order {
  job: keyof Jobs;
  input: unknown;
  /** How often this order has ended a process. */
  crashes: number;
}

// There is a process for every core already.
sharp.concurrency(1);

process.on('message', ({ job, input, crashes }: Order) => {
  const work = jobs[job] as (input: unknown, crashes: number) => Promise<unknown>;
  work(input, crashes).then(
    (output) => process.send?.({ output }),
    (error) => process.send?.({ error: String(error) }),
  );
});

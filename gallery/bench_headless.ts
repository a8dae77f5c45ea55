/** Simulates a minute of the gallery's battle in Node. Prints its time, divided by that of `partsMovedByHand`. */
import { readFileSync } from 'node:fs';
import { artIndex } from '../src/bundles/art';
import { assets } from '../src/engine/assets';
import { director } from '../src/engine/director';
import { Figure } from '../src/engine/figure/figure';
import { HeadlessHost } from '../src/engine/headless_host';
import { setHost } from '../src/engine/host';
import { army } from './army';
import { partsMovedByHand } from './move_by_hand';

const FRAMES = 60 * 60;
const ROUNDS = 5;

setHost(new HeadlessHost());
const index = JSON.parse(readFileSync(new URL('../.cache/art/game.json', import.meta.url), 'utf8'));
assets.register({ game: artIndex({ game: index }) });
director.runScene(() => army(60));
const figures = director.scene!.getComponentsInChildren(Figure);
const parts = figures.reduce((sum, figure) => sum + figure.data!.order.length, 0);
const moveByHand = partsMovedByHand(parts);

function timeOf(step: (frame: number) => void): number {
  const start = performance.now();
  for (let i = 0; i < FRAMES; i++) step(i);
  return performance.now() - start;
}

// The fastest rounds count, because other programs disturb the slower ones.
const rounds = Array.from({ length: ROUNDS }, () => [
  timeOf(() => director.step(1 / 60)),
  timeOf(moveByHand),
]);
const [engine, plain] = [0, 1].map((i) => Math.min(...rounds.map((round) => round[i])));
console.log(engine / plain);

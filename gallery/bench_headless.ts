/** Prints how much longer a minute of the gallery's fight takes in Node than moving as many parts by hand. */
import { readFileSync } from 'node:fs';
import { artIndex } from '../src/bundles/art';
import { assets } from '../src/engine/assets';
import { director } from '../src/engine/director';
import { Figure } from '../src/engine/figure/figure';
import { HeadlessHost } from '../src/engine/headless_host';
import { setHost } from '../src/engine/host';
import { army } from './army';

const FRAMES = 60 * 60;
const ROUNDS = 5;

setHost(new HeadlessHost());
const index = JSON.parse(readFileSync(new URL('../.cache/art/game.json', import.meta.url), 'utf8'));
assets.register({ game: artIndex({ game: index }) });
director.runScene(() => army(60));
const figures = director.scene!.getComponentsInChildren(Figure);
const parts = figures.reduce((sum, figure) => sum + figure.data!.order.length, 0);
const places = new Float32Array(parts * 6);

function moveByHand(frame: number): void {
  for (let i = 0; i < places.length; i += 6) {
    const turn = Math.sin(frame / 7 + i) * 0.4;
    places[i] = places[i + 3] = Math.cos(turn);
    places[i + 1] = Math.sin(turn);
    places[i + 2] = -places[i + 1];
    places[i + 4] = frame + i;
    places[i + 5] = Math.sin(frame / 5 + i) * 3;
  }
}

function timeOf(step: (frame: number) => void): number {
  const start = performance.now();
  for (let i = 0; i < FRAMES; i++) step(i);
  return performance.now() - start;
}

// The quickest round of each was disturbed least.
const rounds = Array.from({ length: ROUNDS }, () => [
  timeOf(() => director.step(1 / 60)),
  timeOf(moveByHand),
]);
const [engine, plain] = [0, 1].map((i) => Math.min(...rounds.map((round) => round[i])));
console.log(engine / plain);

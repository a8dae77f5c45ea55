/** Prints how many times faster than real time the gallery's fight runs in Node. */
import { readFileSync } from 'node:fs';
import { artIndex } from '../src/bundles/art';
import { assets } from '../src/engine/assets';
import { director } from '../src/engine/director';
import { HeadlessHost } from '../src/engine/headless_host';
import { setHost } from '../src/engine/host';
import { army } from './army';

const SECONDS = 60;

setHost(new HeadlessHost());
const index = JSON.parse(readFileSync(new URL('../.cache/art/game.json', import.meta.url), 'utf8'));
assets.register({ game: artIndex({ game: index }) });
director.runScene(() => army(60));
const start = performance.now();
for (let i = 0; i < SECONDS * 60; i++) director.step(1 / 60);
console.log((SECONDS * 1000) / (performance.now() - start));

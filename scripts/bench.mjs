// `npm run bench`: how much time and memory a big fight takes, and how soon the first picture stands.
import { execFileSync } from 'node:child_process';
import { needChromium } from './lib/chromium.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, need, root, say, tool } from './lib/steps.mjs';

const limits = [];
/** Prints a figure beside what it may be at most. */
function report(title, value, most, unit) {
  const ok = value <= most;
  limits.push(ok);
  console.log(`${ok ? '✓' : '✗'} ${title}: ${Number(value.toFixed(2))} ${unit} (at most ${most})`);
}

await ensurePackages();
const { chromium } = await import('playwright-core');
const { preview } = await import('vite');
const { serveSources } = await import('./lib/serve_sources.mjs');
await makeArt();
const browser = await chromium.launch({
  executablePath: needChromium(),
  args: ['--js-flags=--expose-gc', '--enable-precise-memory-info'],
});

say('A fight in the browser');
const sources = await serveSources();
const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
await page.goto(`${sources.address}gallery/?page=battle`);
await page.waitForFunction(() => globalThis.pictureReady, null, { timeout: 120_000 });
const fight = await page.evaluate(async () => (await import('/gallery/bench.ts')).measureFrames());
console.log(
  `  ${fight.figures} figures with ${fight.parts} parts; plain sprites take ${fight.plain.toFixed(2)} ms`,
);
report('Work for each frame', fight.engine, 4, 'ms');
report('Compared with plain sprites', fight.engine / fight.plain, 1.3, 'times');
report('Draw calls', fight.drawCalls, 20, 'calls');

const heap = () =>
  page.evaluate(async () => {
    await new Promise((calm) => setTimeout(calm, 300));
    globalThis.gc();
    globalThis.gc();
    return performance.memory.usedJSHeapSize / 2 ** 20;
  });
const spawn = (count) =>
  page.evaluate(async (n) => (await import('/gallery/bench.ts')).spawnAndDestroy(n), count);
await spawn(10_000);
const before = await heap();
await spawn(10_000);
report('Memory kept of 10,000 fallen soldiers', (await heap()) - before, 1, 'MB');
await page.close();
await sources.close();

say('The same fight without a browser');
const speed = Number(
  execFileSync(tool('tsx'), ['gallery/bench_headless.ts'], { cwd: root, encoding: 'utf8' }),
);
report('A minute of fighting', 60 / speed, 0.6, 's');

await need('Building the game', tool('vite'), ['build', '--logLevel', 'warn']);
say('The first picture of the built game');
const built = await preview({ logLevel: 'error', preview: { port: 0, host: '127.0.0.1' } });
const game = await browser.newPage({ viewport: { width: 720, height: 1280 } });
const start = performance.now();
await game.goto(built.resolvedUrls.local[0]);
await game.waitForFunction(() => globalThis.pictureReady);
report('First picture', (performance.now() - start) / 1000, 2, 's');
await browser.close();
await built.close();

process.exitCode = limits.every(Boolean) ? 0 : 1;

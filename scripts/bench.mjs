// `npm run bench`: measures a big battle, the start of the game, and the longest stops on a slow phone.
import { execFile, execFileSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { requireBrowser } from './lib/browsers.mjs';
import { buildForNode } from './lib/node_program.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, root, run, say, tool } from './lib/steps.mjs';

/**
 * Collects one result for each report. The exit code at the end is made from it, so a value over
 * its limit does not stop the later measurements.
 */
const limits = [];
/** Prints a value and its limit. */
function report(title, value, most, unit) {
  // A value equal to the limit passes. NaN fails, because a comparison with it is false, so a
  // broken measurement does not go unnoticed.
  const ok = value <= most;
  limits.push(ok);
  console.log(`${ok ? '✓' : '✗'} ${title}: ${Number(value.toFixed(2))} ${unit} (at most ${most})`);
}

// The packages must be there before the imports below, which is why those are not at the top.
await ensurePackages();
const { chromium } = await import('playwright-core');
const { preview } = await import('vite');
const { serveSources } = await import('./lib/serve_sources.mjs');
await makeArt();
/**
 * The first flag gives the pages a gc() function, and the second makes the heap size exact enough
 * for the memory check.
 */
const browser = await chromium.launch({
  executablePath: requireBrowser('Chromium'),
  args: ['--js-flags=--expose-gc', '--enable-precise-memory-info'],
});

say('A battle of the gallery in the browser');
const sources = await serveSources();
const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
await page.goto(`${sources.address}gallery/?page=battle`);
await page.waitForFunction(() => globalThis.pictureReady, null, { timeout: 120_000 });
/**
 * The function runs inside the page, so the path is one of the source server and the module works
 * on the battle shown there.
 */
const fight = await page.evaluate(async () => (await import('/gallery/bench.ts')).measureFrames());
console.log(
  `  ${fight.figures} figures with ${fight.parts} parts; plain sprites take ${fight.plain.toFixed(2)} ms`,
);
// Dividing by the time for plain sprites takes out most of the machine's speed: 3 ms against 2 ms
// gives 1.5, which just passes.
report('Work for each frame, compared with plain sprites', fight.engine / fight.plain, 1.5, 'times');
report('Draw calls', fight.drawCalls, 3, 'calls');

say('A battle of sixty soldiers in the browser');
const field = await browser.newPage({ viewport: { width: 720, height: 1280 } });
await field.goto(`${sources.address}gallery/?page=fight&age=2&every=0.2`);
await field.waitForFunction(() => globalThis.pictureReady, null, { timeout: 120_000 });
const war = await field.evaluate(async () => {
  const { letFight, measureFrames } = await import('/gallery/bench.ts');
  await letFight(60);
  return measureFrames();
});
console.log(`  ${war.engine.toFixed(2)} ms for each frame; plain sprites take ${war.plain.toFixed(2)} ms`);
report('Work for each frame, compared with plain sprites', war.engine / war.plain, 6, 'times');
// Closed before the memory is measured, so that this battle no longer runs beside it.
await field.close();

/**
 * Waits a moment for running work to end, collects the garbage twice, and turns bytes into
 * megabytes of 2^20 bytes.
 */
const heap = () =>
  page.evaluate(async () => {
    await new Promise((calm) => setTimeout(calm, 300));
    globalThis.gc();
    globalThis.gc();
    return performance.memory.usedJSHeapSize / 2 ** 20;
  });
const spawn = (count) =>
  page.evaluate(async (n) => (await import('/gallery/bench.ts')).spawnAndDestroy(n), count);
// The first round fills caches and pools that stay in memory anyway. The starting value is taken
// after it, so the difference shows what a further round leaves behind.
await spawn(10_000);
const before = await heap();
await spawn(10_000);
report('Memory still in use after 10,000 soldiers were destroyed', (await heap()) - before, 0.5, 'MB');
await page.close();
await sources.close();

say('The battle of the gallery without a browser');
/**
 * The program must print a bare number. Other output becomes NaN and fails the report.
 */
const effort = Number(
  execFileSync(process.execPath, [tool('tsx'), 'gallery/bench_headless.ts'], { cwd: root, encoding: 'utf8' }),
);
report('Time for a minute, compared with moving the parts by hand', effort, 0.6, 'times');
say('A battle of sixty soldiers without a browser');
const program = await buildForNode('tests/support/battle_bench.ts');
const battle = JSON.parse(execFileSync('node', ['--expose-gc', program], { cwd: root, encoding: 'utf8' }));
console.log(`  ${battle.seconds.toFixed(2)} s for ten minutes`);
report('Time, compared with moving a thousand parts by hand', battle.effort, 2, 'times');
report('Memory still in use afterwards', battle.kept, 1, 'MB');

say('Building the game without its tutorial');
const outDir = '.cache/bench';
const buildArgs = ['build', '--logLevel', 'warn', '--outDir', outDir, '--emptyOutDir'];
// Without a fresh build the later steps have nothing to measure, so a failed one ends the program
// at once.
if (!(await run(tool('vite'), buildArgs, { VITE_SKIP_GUIDE: 'true' }))) process.exit(1);
say('The start of the built game on a phone network');
/**
 * Port 0 lets the system choose a free one, so the address has to be read from the server
 * afterwards.
 */
const built = await preview({
  build: { outDir },
  logLevel: 'error',
  preview: { port: 0, host: '127.0.0.1' },
});
const address = built.resolvedUrls.local[0];
const starts = [];
for (let round = 0; round < 3; round++) starts.push([await firstPicture(), await codeAlone()]);
/**
 * Takes the best time of each kind on its own, because other programs can only slow a round down.
 * The rounds [2.4, 1.0], [2.1, 1.1] and [2.6, 0.9] give 2.1 and 0.9.
 */
const [first, code] = [0, 1].map((i) => Math.min(...starts.map((start) => start[i])));
console.log(`  ${first.toFixed(2)} s`);
report('Time until the first picture, compared with loading only the code', first / code, 3, 'times');
await browser.close();

say("Walks through the game at a quarter of this machine's speed");
const save = `${root}.cache/late_save.json`;
writeFileSync(save, execFileSync('node', [await buildForNode('tests/support/late_save.ts')]));
const walk = async () => {
  const args = [tool('tsx'), 'tests/support/slow_phone.ts', address, save];
  // The server of the built game runs in this same process. A synchronous call would block it, and
  // the walk would wait for answers that never come.
  return JSON.parse((await promisify(execFile)(process.execPath, args, { cwd: root })).stdout);
};
const longestStop = 100;
const walks = [await walk()];
// Other programs may slow a walk down. So it is repeated up to three times while a stop is too long.
const stopOn = (name) => Math.min(...walks.map((each) => each[name].longest));
const names = Object.keys(walks[0]);
// Four walks are the most: the first and three repeats. The loop ends as soon as each name has one
// walk within the limit, and these need not be the same walk.
while (walks.length < 4 && names.some((name) => stopOn(name) > longestStop)) walks.push(await walk());
for (const name of names) report(`Longest stop on the way to: ${name}`, stopOn(name), longestStop, 'ms');
// Looks at the first walk alone, and the limit of 0 means that nothing at all may be sent again.
report(
  'Pictures sent to the graphics card again for the second visit to the map',
  walks[0]['map again'].uploaded,
  0,
  'MB',
);
// The walks load the game from this server, so it closes after the last of them.
await built.close();

process.exitCode = limits.every(Boolean) ? 0 : 1;

/** Opens an empty page for a new player, with the speed of an average mobile network. */
async function openPhone() {
  // A new context starts with an empty cache and no saved game, so an earlier round cannot make
  // this one faster.
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const phone = await context.newPage();
  // The latency is in milliseconds and the speeds are in bytes per second: 1e6 is 8 megabits down,
  // and 2e5 is 1.6 megabits up.
  const network = { offline: false, latency: 60, downloadThroughput: 1e6, uploadThroughput: 2e5 };
  await (await context.newCDPSession(phone)).send('Network.emulateNetworkConditions', network);
  return phone;
}

/** Seconds until the page shows the first picture. */
async function firstPicture() {
  const phone = await openPhone();
  await phone.goto(address, { waitUntil: 'commit' });
  await phone.waitForFunction(() => globalThis.pictureReady);
  // The browser counts startTime from the start of the navigation, so the delay until this script
  // notices the picture is not included.
  const seconds = await phone.evaluate(
    () => performance.getEntriesByName('first picture')[0].startTime / 1000,
  );
  await phone.context().close();
  return seconds;
}

/** Seconds to load only the page and its first scripts. */
async function codeAlone() {
  const phone = await openPhone();
  // An empty page at the address of the game lets fetch() use the same relative paths and
  // connection, while nothing of the game itself runs.
  await phone.route(`${address}blank`, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await phone.goto(`${address}blank`);
  const seconds = await phone.evaluate(async () => {
    const start = performance.now();
    const page = await (await fetch('./')).text();
    // Finds the scripts that the page names in quotes, such as "./assets/main.js". Scripts that
    // these would load later are not counted.
    const files = [...page.matchAll(/"(\.\/assets\/[^"]+\.js)"/g)].map(([, file]) => file);
    // The files load side by side, and reading their text makes sure that they have arrived
    // completely. They are not run.
    await Promise.all(files.map(async (file) => (await fetch(file)).text()));
    return (performance.now() - start) / 1000;
  });
  await phone.context().close();
  return seconds;
}

/**
 * Plays the built game at a quarter of this machine's speed: "slow_phone.ts <address> <save>". Prints for each action the
 * longest time without a frame in milliseconds, and the MB of pictures that are sent to the graphics card.
 */
import { readFileSync } from 'node:fs';
import { chromium, type Page } from 'playwright-core';
import { requireBrowser } from '../../scripts/lib/browsers.mjs';
import { BrowserBench } from './browser_bench';

interface Way {
  longest: number;
  uploaded: number;
}

/** The tapped buttons, and the seconds that are measured after each tap. */
const ways: [name: string, button: string, seconds?: number][] = [
  ['map', 'toggle2'],
  ['home', 'toggle1'],
  ['temple', 'toggle3'],
  ['cards', 'toggle4'],
  ['arena', 'toggle5'],
  ['home again', 'toggle1'],
  ['map again', 'toggle2'],
  ['battle', 'world_map/button_battle', 7],
];
const newAge: typeof ways = [
  ['age', 'age_botton'],
  ['new age', 'button_advanced', 8],
];
const arena: typeof ways = [
  ['arena', 'toggle5'],
  ['match', 'button_match'],
  ['arena battle', 'arena_ui/button_battle', 7],
];
const tower: typeof ways = [
  ['map', 'toggle2'],
  ['dungeon of time', 'button_dungeon'],
  ['its battle', 'dungeon_bottom_pop/button_battle', 7],
];
/** Buttons of dialogs that may be open when a player returns. */
const greetings = ['come_back_gold_receive/button_collect', 'close', 'button_determine'];

const [address, saveFile] = process.argv.slice(2);
/** Uses a software graphics card. Without one, the page would read every picture back, which no phone does. */
const args = [
  '--ignore-gpu-blocklist',
  '--use-gl=angle',
  '--use-angle=swiftshader',
  '--enable-gpu-rasterization',
];
const browser = await chromium.launch({ executablePath: requireBrowser('Chromium'), args });
const found: Record<string, Way> = {};
for (const route of [tower, arena, newAge, ways]) Object.assign(found, await walk(route));
await browser.close();
process.stdout.write(JSON.stringify(found));

async function walk(route: typeof ways): Promise<Record<string, Way>> {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, deviceScaleFactor: 2 });
  const page = await context.newPage();
  await page.addInitScript(prepare, JSON.parse(readFileSync(saveFile, 'utf8')) as Record<string, string>);
  await page.goto(address);
  await page.waitForFunction(() => (globalThis as { pictureReady?: boolean }).pictureReady);
  const player = await BrowserBench.open(page);
  await player.waitFor('toggle1');
  await player.run(3);
  for (let i = 0; i < 5; i++) await greet(page, player);
  await (await context.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await player.run(5);
  const seen: Record<string, Way> = {};
  for (const [name, button, seconds = 4] of route) {
    const before = await uploaded(page);
    await browser.startTracing(page, { categories: ['toplevel'] });
    await player.tap(button);
    await player.run(seconds);
    const trace = await browser.stopTracing();
    seen[name] = { longest: longestTask(trace), uploaded: (await uploaded(page)) - before };
  }
  await context.close();
  return seen;
}

async function greet(page: Page, player: BrowserBench): Promise<void> {
  const open = await page.evaluate(
    (names) => names.find((name) => globalThis.reader.find(name)) ?? '',
    greetings,
  );
  if (open) await player.tap(open);
  await player.run(0.5);
}

/** Runs before the game. Sets its save, and counts the bytes that are sent to the graphics card. */
function prepare(save: Record<string, string>): void {
  for (const key in save) localStorage.setItem(key, save[key]);
  const counter = Object.assign(globalThis, { uploadedBytes: 0 });
  const card = WebGL2RenderingContext.prototype;
  const send = card.texSubImage2D as (...args: unknown[]) => void;
  card.texSubImage2D = function (this: unknown, ...args: unknown[]) {
    // Counts only sprite sheets, which are images. Texts are sent as pixel arrays.
    if (args.at(-1) instanceof ImageBitmap) counter.uploadedBytes += Number(args[4]) * Number(args[5]) * 4;
    send.apply(this, args);
  } as typeof card.texSubImage2D;
  // Turns off drawing, because phones have a graphics card and this machine may not.
  card.drawElements = () => {};
}

function uploaded(page: Page): Promise<number> {
  return page.evaluate(() => (globalThis as unknown as { uploadedBytes: number }).uploadedBytes / 2 ** 20);
}

interface TraceEvent {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  /** Microseconds of the thread's own time. */
  tdur?: number;
  args?: { name?: string };
}

/** Uses the CPU time of the page's thread, because the machine may be busy. */
function longestTask(trace: Buffer): number {
  const { traceEvents } = JSON.parse(trace.toString()) as { traceEvents: TraceEvent[] };
  const mains = traceEvents.filter(({ args }) => args?.name === 'CrRendererMain');
  const tasks = traceEvents.filter(
    ({ ph, name, pid, tid }) =>
      ph === 'X' && name.endsWith('RunTask') && mains.some((main) => main.pid === pid && main.tid === tid),
  );
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000;
}

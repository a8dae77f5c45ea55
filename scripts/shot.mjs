// Takes a screenshot of a gallery page or of the game, without a window:
//
//   npm run shot -- <page> <out.png> [WIDTHxHEIGHT] [--wait=SECONDS] [--tap=X,Y ...] [--scale=2] [--date=2023-01-20]
//
// <page> is a gallery page ("figures", "prefab?path=prefabs/ui/set_up2"), a path of the game ("/"), or a URL.
import { requireBrowser } from './lib/browsers.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { makeArt } from './lib/steps.mjs';

const args = process.argv.slice(2);
/**
 * `--tap=10,20` becomes ['tap', '10,20'], and a bare `--wait` becomes ['wait'], without a value.
 */
const options = args.filter((a) => a.startsWith('--')).map((a) => a.slice(2).split('='));
/**
 * Takes the first of repeated options. Taps may repeat, so they are read from the whole list
 * further down.
 */
const option = (name) => options.find(([key]) => key === name)?.[1];
const [page, out, size = '720x1280'] = args.filter((a) => !a.startsWith('--'));
const known = ['wait', 'tap', 'scale', 'date'];
if (!page || !out || options.some(([key]) => !known.includes(key))) {
  console.error(
    'npm run shot -- <page or url> <out.png> [WIDTHxHEIGHT] [--wait=SECONDS] [--tap=X,Y] [--scale=2] [--date=2023-01-20]',
  );
  process.exit(1);
}
const [width, height] = size.split('x').map(Number);

await ensurePackages();
/**
 * Imported only now, because the step above may have just installed these packages. A static
 * import would fail before that.
 */
const { chromium } = await import('playwright-core');
const { serveSources } = await import('./lib/serve_sources.mjs');
const isUrl = page.includes('://');
if (!isUrl) await makeArt();
const server = isUrl ? null : await serveSources();
const browser = await chromium.launch({ executablePath: requireBrowser('Chromium') });
try {
  const view = await browser.newPage({
    viewport: { width, height },
    deviceScaleFactor: Number(option('scale') ?? 1),
  });
  // Must come before the page opens, so that its first scripts already see the chosen day.
  if (option('date')) await view.clock.install({ time: `${option('date')}T10:00:00` });
  const logged = new Set();
  view.on('console', (m) => {
    const isWorthLogging =
      m.type() === 'error' || (m.type() === 'warning' && !m.text().includes('GL Driver Message'));
    // Logs each message only once, because some repeat in every frame.
    if (isWorthLogging && !logged.has(m.text())) console.log(`[${m.type()}] ${m.text()}`);
    logged.add(m.text());
  });
  view.on('response', (answer) => {
    if (answer.status() >= 400) console.log(`[${answer.status()}] ${answer.url()}`);
  });
  view.on('pageerror', (error) => console.log(`[thrown] ${error.stack ?? error}`));
  // Listens before the page opens, so that the requests of the first load count too.
  const waitForNetwork = watchNetwork(view);
  await view.goto(addressOf(page));
  await view
    .waitForFunction(() => globalThis.pictureReady === true, null, { timeout: 60_000 })
    .catch(() => {
      console.log('The page was not ready after 60 seconds. The screenshot shows it as it is.');
    });
  // Waits until the loading screen has closed.
  if (page.startsWith('/') && !page.startsWith('/gallery')) {
    // Runs inside the page, so it can't use anything from this program. Until the engine exists,
    // `sceneName` is undefined and the answer is false, so `has` never walks a missing scene.
    const isOpen = () => {
      const { scene, sceneName } = globalThis.engine?.director ?? {};
      const has = (node, name) => node.name === name || node.children.some((child) => has(child, name));
      return sceneName === 'scenes/game' && !has(scene, 'scene_loading');
    };
    await view.waitForFunction(isOpen, null, { timeout: 120_000 }).catch(() => {});
  }
  await waitForNetwork();
  await view.waitForTimeout(Number(option('wait') ?? 0) * 1000);
  // Taps in the order of the command line, and lets each one finish loading before the next.
  // Positions are in viewport pixels: with `--scale=2`, the default size gives an image of 1440 x
  // 2560, but its centre is still `--tap=360,640`.
  for (const [key, value] of options) {
    if (key !== 'tap') continue;
    const [x, y] = value.split(',').map(Number);
    await view.mouse.click(x, y, { delay: 50 });
    await waitForNetwork();
  }
  await view.screenshot({ path: out });
  console.log(`Saved ${page} to ${out} (${width} x ${height})`);
} finally {
  await browser.close();
  await server?.close();
}

/** Returns a function that waits until the page has loaded nothing for 0.8 seconds, but at most 20 seconds. */
function watchNetwork(view) {
  const quietTime = 800;
  const open = new Set();
  let last = Date.now();
  const ended = (request) => {
    open.delete(request);
    last = Date.now();
  };
  view.on('request', (request) => open.add(request));
  view.on('requestfinished', ended);
  // A failed request must leave the set too, or each wait would last the full 20 seconds.
  view.on('requestfailed', ended);
  return async () => {
    const start = Date.now();
    // Starts the quiet time anew, so that requests which a tap is about to cause have 0.8 seconds
    // to begin, even if the page was idle for long.
    last = start;
    while ((open.size || Date.now() - last < quietTime) && Date.now() - start < 20_000) {
      await view.waitForTimeout(50);
    }
  };
}

function addressOf(name) {
  if (isUrl) return name;
  if (name.startsWith('/')) return server.address + name.slice(1);
  // `prefab?path=a` becomes `gallery/?page=prefab&path=a`: the page's own query moves behind its
  // title.
  const [title, query] = name.split('?');
  return `${server.address}gallery/?page=${title}${query ? `&${query}` : ''}`;
}

/*
 * Checks the built game as a player meets it: download size, caching, layout, sharpness, lost
 * graphics, legible texts and typing. The tests share one browser, but openGame gives each caller
 * a context of its own, so faked clocks, sizes and scripts stay within one test. Rare conditions
 * are produced through the DevTools protocol, through scripts that run before a reload, or by
 * replacing functions of the page. Where moving details would disturb a comparison, screenshots
 * are shrunk to 6 by 10 pixels and their mean difference is measured.
 */
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import sharp from 'sharp';
import { expect, inject, test } from 'vitest';
import { serveSources } from '../../scripts/lib/serve_sources.mjs';
import type { screen } from '../../src/engine/screen';
import { BrowserBench, firstPicture } from '../support/browser_bench';
import { contrast, legibility } from '../support/legible';
import { downloadSize, openGame, useBrowser } from './browser';

useBrowser();

/**
 * Bytes on the disk, before any compression.
 */
const LARGEST_FILE = 512_000;
/**
 * Bytes after compression, as downloadSize counts them for scripts.
 */
const MOST_FIRST_CODE = 300_000;

test('no file is too large for a phone network', () => {
  const files = readdirSync('dist', { recursive: true, encoding: 'utf8' });
  const large = files.filter((file) => statSync(`dist/${file}`).size > LARGEST_FILE);
  expect(large).toEqual([]);
});

test('browsers cache files with hashed names, but not the page', async () => {
  const [script] = readdirSync('dist/assets');
  const [picture] = readdirSync('dist/art');
  const answers = await Promise.all(
    [`assets/${script}`, `art/${picture}`, ''].map((path) => fetch(inject('address') + path)),
  );
  // Eight digits mean at least 10,000,000 seconds, about 116 days. An answer without the header
  // counts as not kept.
  const kept = answers.map((answer) => /max-age=\d{8}/.test(answer.headers.get('cache-control') ?? ''));
  expect(kept).toEqual([true, true, false]);
});

test('little code is loaded before the first picture', () => {
  // Counts the scripts that the page itself names. Code that is loaded later by other scripts
  // doesn't count.
  const files = readFileSync('dist/index.html', 'utf8').match(/assets\/[^"]+\.js/g)!;
  expect(files.reduce((sum, file) => sum + downloadSize(file), 0)).toBeLessThan(MOST_FIRST_CODE);
});

test('the game runs inside the frame of another site', async () => {
  const portal = createServer((_request, response) => {
    response.setHeader('content-type', 'text/html');
    response.end(`<iframe src="${inject('address')}" style="width:400px;height:600px"></iframe>`);
  });
  // The portal has a port of its own and thus another origin than the game in its frame.
  await new Promise<void>((ready) => portal.listen(0, ready));
  const { page } = await openGame();
  await page.goto(`http://localhost:${(portal.address() as AddressInfo).port}/games/`);
  const frame = await (await page.waitForSelector('iframe')).contentFrame();
  await frame!.waitForFunction(() => (globalThis as { pictureReady?: boolean }).pictureReady);
  portal.close();
});

test('the game fills a phone, and is upright in the middle of a computer screen', async () => {
  const { page } = await openGame({ viewport: { width: 375, height: 812 } });
  const canvas = page.locator('#game canvas');
  expect(await canvas.boundingBox()).toEqual({ x: 0, y: 0, width: 375, height: 812 });
  await page.setViewportSize({ width: 1280, height: 720 });
  // The picture keeps 9:16 on a wide window: 720 × 9 / 16 = 405 wide, and (1280 - 405) / 2 = 437.5
  // remain on the left.
  await expect.poll(() => canvas.boundingBox()).toEqual({ x: 437.5, y: 0, width: 405, height: 720 });
});

test('a picture beside the game asks to turn the phone, but only on a phone held sideways', async () => {
  const { page } = await openGame({ viewport: { width: 375, height: 667 }, isMobile: true, hasTouch: true });
  const picture = page.locator('#turn');
  expect(await picture.isVisible()).toBe(false);
  await page.setViewportSize({ width: 667, height: 375 });
  // A hidden picture has no box, so the value is undefined at first and the poll goes on until the
  // layout has changed.
  await expect.poll(async () => (await picture.boundingBox())?.height).toBeGreaterThan(100);
  const right = ({ x, width }: { x: number; width: number }) => x + width;
  const [game, hint] = [await page.locator('#game').boundingBox(), await picture.boundingBox()];
  // From left to right: the game, the hint, and the edge of the window at 667.
  expect(hint!.x).toBeGreaterThan(right(game!));
  expect(right(hint!)).toBeLessThan(667);
});

test('each pixel of the picture is a pixel of the screen', async () => {
  const { page, player } = await openGame();
  await player.waitFor('skip');
  const screen = await page.context().newCDPSession(page);
  // On some phones, the page is no whole number of CSS pixels wide.
  await page.addStyleTag({ content: 'body { width: calc(100% - 0.5px) }' });
  // Phones follow this when they show the "desktop site", and shrink the page to their screen.
  await page.locator('meta[name=viewport]').evaluate((meta) => meta.setAttribute('content', 'width=720'));
  // The fourth number is the expected width of the canvas in screen pixels. In the first row, the
  // page is 359.5 CSS pixels wide, and 359.5 × 2 = 719. In the second, the height is the limit:
  // 623 × 9 / 16 = 350.4, times 1.5 is 525.7, rounded to 526. In the last, the page is laid out
  // 720 wide and shrunk to 180, which at a ratio of 3 gives 540.
  for (const [width, height, deviceScaleFactor, pixels, mobile] of [
    [360, 640, 2, 719, false],
    [900, 623, 1.5, 526, false],
    [900, 623, 2, 701, false],
    [180, 320, 3, 540, true],
  ] as const) {
    await screen.send('Emulation.setDeviceMetricsOverride', {
      width,
      height,
      deviceScaleFactor,
      mobile,
    });
    await expect
      .poll(() => page.evaluate(() => document.querySelector('canvas')!.width), { timeout: 20_000 })
      .toBe(pixels);
  }
});

test('the last picture stays in a resized window until the next one is drawn', async () => {
  const { page } = await openGame({ viewport: { width: 180, height: 320 } });
  // While the director is paused, the game draws nothing new, so the second screenshot shows the
  // old picture at the new size.
  await page.evaluate(() => globalThis.engine.director.pause());
  const before = await coarse(await page.screenshot());
  await page.setViewportSize({ width: 90, height: 160 });
  // Both pictures are reduced to the same 6 by 10 pixels, so they can be compared although the
  // windows differ in size. A mean of 5 is about 2% of the range.
  expect(difference(before, await coarse(await page.screenshot()))).toBeLessThan(5);
  await page.evaluate(() => globalThis.engine.director.resume());
  await expect
    .poll(() => page.evaluate(() => document.querySelector('canvas')!.width), { timeout: 20_000 })
    .toBe(90);
});

// The first expectation, phase by phase: frames of 33 ms make the picture coarser (180). It stays
// so while coarse frames take 100 ms. When they take 33 ms again, as long as the fine ones,
// coarseness gains nothing and the fine picture returns (270). At last fine frames take 50 ms and
// coarse ones 33 ms, so it is coarse again (180). In the second expectation, coarse frames of 16
// ms are a real gain, so the picture stays coarse even when they slow down to 33 ms.
test('slow frames make the picture coarser, but not on a phone that only saves power', async () => {
  /**
   * Returns the width of the picture after each phase. A phase is a number of frames, and the milliseconds that each of them takes
   * with the fine and with the coarser picture.
   */
  const widths = async (...phases: [frames: number, fine: number, coarse: number][]): Promise<number[]> => {
    // 90 CSS pixels at the ratio of 3 set below give a fine picture of 270 pixels. The coarser one
    // has 180.
    const { page } = await openGame({ viewport: { width: 90, height: 160 } });
    return page.evaluate(async (phases) => {
      const waiting: FrameRequestCallback[] = [];
      let now = performance.now();
      // From here on, time passes only in the loop below, so the speed of the test machine has no
      // influence on the measured frames.
      performance.now = () => now;
      globalThis.requestAnimationFrame = (frame) => waiting.push(frame);
      Object.assign(globalThis, { devicePixelRatio: 3 });
      // A frame requested before the replacement still comes from the browser. The game's next
      // request is the first to land in the list.
      while (!waiting.length) await new Promise((later) => setTimeout(later, 10));
      const canvas = document.querySelector('canvas')!;
      return phases.map(([frames, fine, coarse]) => {
        while (frames--) {
          // The duration is chosen anew for each frame, because the game may change the width in
          // the middle of a phase.
          now += canvas.width === 180 ? coarse : fine;
          // splice empties the list before the callbacks run, so a frame that they request waits
          // for the next round.
          for (const frame of waiting.splice(0)) frame(now);
        }
        return canvas.width;
      });
    }, phases);
  };
  // The page is busy for a moment, and then the phone saves power.
  expect(await widths([60, 33, 33], [60, 33, 100], [60, 33, 33], [200, 50, 33])).toEqual([
    180, 180, 270, 180,
  ]);
  // The coarser picture is quick, and then a large battle is slow.
  expect(await widths([60, 33, 33], [400, 33, 16], [60, 33, 33])).toEqual([180, 180, 180]);
});

test('the game knows how much of the screen a notch and the home indicator cover', async () => {
  const { page } = await openGame({ viewport: { width: 375, height: 812 } });
  const phone = await page.context().newCDPSession(page);
  const covered = () =>
    page.evaluate(() => {
      const { visibleSize, covered } = (globalThis as unknown as { engine: { screen: typeof screen } }).engine
        .screen;
      // Converts the game's units to CSS pixels. If 1624 units were visible on the 812 pixels, 94
      // units would be 94 × 812 / 1624 = 47.
      return [covered.top, covered.bottom].map((units) =>
        Math.round((units * innerHeight) / visibleSize.height),
      );
    });
  // Set before the reload, so the page finds these insets when it starts. The second pair comes
  // without a reload.
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 47, bottom: 34 } });
  await page.reload();
  await firstPicture(page);
  expect(await covered()).toEqual([47, 34]);
  // Some phones tell it only after the page has loaded.
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 59, bottom: 21 } });
  await expect.poll(covered, { timeout: 20_000 }).toEqual([59, 21]);
});

test.for([
  ['WebGL', ['webgl', 'webgl2']],
  ['WebGL 2', ['webgl2']],
] as const)('a browser without %s tells the player what to do', async ([, lacking]) => {
  const { page } = await openGame();
  // The script runs before the page's own code, but only from the next load on, hence the reload.
  await page.addInitScript((lacking: readonly string[]) => {
    const canvas = HTMLCanvasElement.prototype;
    // null is what getContext returns for a kind that the browser doesn't support. Other kinds
    // still work, so in the second case WebGL 1 is available and the message must appear
    // nevertheless.
    canvas.getContext = new Proxy(canvas.getContext, {
      apply: (get, self, args) => (lacking.includes(args[0]) ? null : Reflect.apply(get, self, args)),
    });
  }, lacking);
  await page.reload();
  await page.getByText('打开“硬件加速”').waitFor();
});

test('a request without an answer is reported after 30 seconds, but not while the page is hidden', async () => {
  const { page } = await openGame();
  // A handler that neither continues nor aborts the request leaves it without an answer.
  await page.route(/start-.*js/, () => {});
  // Replaces the page's timers, so that runFor lets a minute pass without waiting for it.
  await page.clock.install();
  const hide = (value: boolean) => Object.defineProperty(document, 'hidden', { value, configurable: true });
  await page.addInitScript(hide, true);
  // The load event would not come while the script is missing, so this waits only until the new
  // page begins.
  await page.reload({ waitUntil: 'commit' });
  // The page has been parsed by then, so its words exist.
  await page.waitForFunction(() => document.readyState === 'interactive');
  const words = page.locator('#waiting');
  await page.clock.runFor(60_000);
  expect(await words.textContent()).toContain('正在生火');
  // Possible because the property was defined as configurable. No visibilitychange event is sent,
  // so the page can notice the change only by reading the property.
  await page.evaluate(hide, false);
  await page.clock.runFor(30_000);
  expect(await words.textContent()).toContain('点一下再试');
});

test('the page has icons for the home screens of phones', async () => {
  const { page } = await openGame();
  const types = await page.evaluate(async () => {
    // Compares the end of `rel`, so "icon" also finds "apple-touch-icon".
    const links = (rel: string) => [...document.querySelectorAll<HTMLLinkElement>(`link[rel$=${rel}]`)];
    const { href } = links('manifest')[0];
    const { icons, start_url } = await (await fetch(href)).json();
    // A relative start address counts from the manifest, not from the page.
    if (new URL(start_url, href).href !== location.href) throw new Error(`${start_url} is not the game`);
    const places = [...links('icon').map((link) => link.href), new URL(icons[0].src, href)];
    return Promise.all(places.map(async (place) => (await fetch(place)).headers.get('content-type')));
  });
  expect(types).toEqual(['image/png', 'image/png', 'image/png']);
});

test('the picture is restored after the WebGL context was lost, and lost again while it was restored', async () => {
  const { page, player } = await openGame();
  await player.waitFor('skip');
  await player.tap('skip');
  // Waits for the speech panel, which appears late on a busy machine.
  await player.waitFor('guide_speak');
  await player.run(2);
  const before = await coarse(await page.screenshot());
  // Fetched while the context is alive, because a lost context gives out no extensions. The handle
  // keeps the object in the page for the later calls.
  const loss = await page.evaluateHandle(
    () => document.querySelector('canvas')!.getContext('webgl2')!.getExtension('WEBGL_lose_context')!,
  );
  /** Restores the context, and returns how much the picture differs from before. */
  const restore = async (): Promise<number> => {
    // The polls below call this repeatedly. If the context isn't lost, restoreContext only records
    // a WebGL error and throws nothing.
    await loss.evaluate((loss) => loss.restoreContext());
    return difference(before, await coarse(await page.screenshot()));
  };
  await loss.evaluate((loss) => loss.loseContext());
  await page.getByText('完全关闭浏览器').waitFor();
  await expect.poll(restore, { timeout: 60_000 }).toBeLessThan(12);

  await loss.evaluate((loss) => {
    const loseAgain = () => loss.loseContext();
    // Capturing at the window comes before the listeners of the canvas, so the context is already
    // lost again when the game hears that it was restored. `once` lets the next restoration last.
    addEventListener('webglcontextrestored', loseAgain, { capture: true, once: true });
    loss.loseContext();
  });
  await player.run(0.3);
  // The first attempt triggers the second loss, so it takes at least one more to bring the picture
  // back.
  await expect.poll(restore, { timeout: 60_000 }).toBeLessThan(12);
});

/** The rough colours of a picture, because details such as people move. */
const coarse = (picture: Buffer): Promise<Buffer> =>
  sharp(picture).removeAlpha().resize(6, 10).raw().toBuffer();

/** The mean difference of two rough pictures, 0 to 255. */
const difference = (one: Buffer, other: Buffer): number =>
  one.reduce((sum, value, i) => sum + Math.abs(value - other[i]), 0) / one.length;

test('texts can be read in a browser that returns false pixels', async () => {
  const { player } = await openGame({}, (page) =>
    page.addInitScript(() => {
      // Returns empty pixels of the requested size, whatever was drawn. It has to be in place
      // before the game loads, hence `prepare`.
      CanvasRenderingContext2D.prototype.getImageData = (_x, _y, width, height) =>
        new ImageData(width, height);
    }),
  );
  await player.waitFor('skip');
  await expect.poll(() => legibility(player, 'skip/label'), { timeout: 60_000 }).toBeGreaterThan(0.8);
});

test('prices, missing cards and violet gifts can be read in all ages', async () => {
  const sources = await serveSources();
  const { page } = await openGame({ viewport: { width: 1080, height: 1920 } });
  // Each row holds the colour of the text, the layout and the label in it. The layout comes last
  // in the address, so it can carry further parameters after "&".
  for (const [color, layout, label] of [
    [0xff0f00, 'card_hero_info_pop&card=31&stage=20', 'label_price'],
    [0x9c9c9c, 'card_hero_info_pop&card=41&stage=3', 'value1'],
    [0xcc41ff, 'dungeon_buff_history_preview&floors=2', 'buff1/Label_attribute'],
  ] as const) {
    await page.goto(`${sources.address}gallery/?page=ages&path=prefabs/ui/${layout}`);
    const player = await firstPicture(page);
    await player.run(1);
    // The gallery page shows the layout once for each of these ages, and the label is looked up
    // below the node of its age.
    for (const age of [1, 3, 4, 5, 6, 7, 8])
      expect(await contrast(player, `age${age}/${label}`, color), `${label}, age ${age}`).toBeGreaterThan(
        4.5,
      );
  }
  await sources.close();
});

test('Chinese can be typed with an input method, and only finished words change the text', async () => {
  const sources = await serveSources();
  const { page } = await openGame({ viewport: { width: 360, height: 780 } });
  await page.goto(`${sources.address}gallery/?page=typing`);
  await firstPicture(page);
  const player = await BrowserBench.open(page);
  await player.tap('field');
  // The on-screen keyboard makes the page shorter, and the field moves to its middle.
  await page.setViewportSize({ width: 360, height: 500 });
  const middle = async () => {
    const { y, height } = (await page.locator('.text-input').boundingBox())!;
    return Math.round(y + height / 2);
  };
  // Half of the new height of 500.
  await expect.poll(middle, { timeout: 20_000 }).toBe(250);
  const keyboard = await page.context().newCDPSession(page);
  // The letters are still being composed, so the field must not report them: "began" remains the
  // only event.
  await keyboard.send('Input.imeSetComposition', { text: 'yuan', selectionStart: 4, selectionEnd: 4 });
  await player.run(0.1);
  expect(await player.read('heard')).toEqual(['began']);
  await keyboard.send('Input.insertText', { text: '原始人' });
  await page.keyboard.press('Enter');
  await player.run(0.2);
  // The finished word is reported once, before the Enter key and the end of typing, and "yuan"
  // never appears.
  expect(await player.read('heard')).toEqual(['began 原始人 return ended']);
  expect(await player.read('field')).toEqual(['原始人']);
  await sources.close();
});

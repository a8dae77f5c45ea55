/*
 * Tests how sheets are loaded, retried, kept and removed, with a fake network, fake image decoding
 * and a fake clock. The stubs record requests in `fetched` and open images in `copies`, and tests
 * steer them with `side`, `offline` and `status`, which are reset before each test. Most of the
 * checks depend on moving the clock past the pauses and time limits in `Sheets`. The `frames` and
 * `director` objects are shared by the tests, so a test sets the parts it needs itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Component } from '../component';
import { Sprite } from '../components/sprite';
import { director } from '../director';
import { Figure } from '../figure/figure';
import type { FigureData } from '../figure/figure_data';
import { frames } from '../frames';
import { Node } from '../node';
import { FigureContent } from './figure_content';
import { NodeView } from './node_view';
import { type Sheet, Sheets } from './sheets';
import { spriteContent } from './sprite_content';

// PixiJS reads these when it is loaded.
vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '', platform: '' }));

/** Side lengths of sheets. Two middle ones fit into the memory budget, a large one doesn't. */
const MIDDLE = 2700;
/**
 * With 4 bytes per pixel and a third more for mipmaps, this is about 89.5 million bytes, above the
 * budget of 83.9 million. A side of 2700 gives 38.9 million, so two such sheets fit and three
 * don't.
 */
const LARGE = 4096;
let side: number;
const fetched: string[] = [];
/** Called for each uploaded sheet. */
const uploaded = vi.fn();
/** Number of decoded images in memory. */
let copies = 0;
let offline = false;
/** Status of the server's answers. */
let status = 200;

beforeEach(() => {
  offline = false;
  status = 200;
  side = LARGE;
  // The fake clock also follows real time. Otherwise `await sheets.load(...)` would hang, because
  // each download first waits for a `setTimeout`.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  fetched.length = copies = 0;
  uploaded.mockClear();
  vi.stubGlobal('fetch', async (url: string) => {
    fetched.push(url);
    if (offline) throw new TypeError('no network');
    return new Response(url, { status });
  });
  // `copies` returns to 0 only if each decoded image is closed after its upload.
  vi.stubGlobal('createImageBitmap', async () => {
    copies++;
    return { width: side, height: side, close: () => copies-- };
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Takes the sheet objects instead of URLs, because `sheets.get` would replace a removed sheet and
 * start a new download.
 */
const forgotten = (sheets: Sheet[]): string[] =>
  sheets.filter((sheet) => !sheet.texture).map((sheet) => sheet.url);

test('unused sheets are removed from memory, the longest unused first, and loaded again when needed', async () => {
  side = MIDDLE;
  const sheets = new Sheets(uploaded);
  const urls = ['home', 'old', 'older'];
  for (const url of urls) await sheets.load(url);
  // Three uploads, and no decoded image is left open.
  expect([uploaded.mock.calls.length, copies]).toEqual([3, 0]);
  const all = urls.map((url) => sheets.get(url));
  const letGo = urls.map((url) => sheets.keep(url));
  vi.advanceTimersByTime(60_000);
  sheets.tidy();
  // 116.6 million bytes are over the budget, but all three sheets are held.
  expect(forgotten(all)).toEqual([]);

  letGo[2]();
  vi.advanceTimersByTime(1000);
  letGo[1]();
  sheets.tidy();
  // Now two sheets are free, but "older" has been unused for only a second, less than the 5
  // seconds of grace.
  expect(forgotten(all)).toEqual([]);
  vi.advanceTimersByTime(6000);
  sheets.tidy();
  // Both free sheets are past the grace period. Removing "older" leaves 77.8 million bytes, which
  // fits, so "old" stays.
  expect(forgotten(all)).toEqual(['older']);

  await sheets.load('older');
  expect(fetched).toEqual([...urls, 'older']);
});

test('sheets stay as long as all of them fit into the budget', async () => {
  side = MIDDLE;
  const sheets = new Sheets(uploaded);
  await sheets.load('home');
  // An hour without use doesn't matter as long as the budget isn't exceeded.
  vi.advanceTimersByTime(3_600_000);
  sheets.tidy();
  expect(forgotten([sheets.get('home')])).toEqual([]);
});

test('prefetching only downloads the file if the memory budget is used up', async () => {
  side = MIDDLE;
  const sheets = new Sheets(uploaded);
  sheets.prefetch('first');
  await sheets.arrived();
  await sheets.load('home');
  // "first" and "home" take 77.8 million bytes, and the 8.4 million estimated for another sheet
  // would exceed the budget. The second call does nothing, because the URL is already in `stored`.
  for (let i = 0; i < 2; i++) sheets.prefetch('later');
  // A file that is only downloaded has no `Sheet`, so there is nothing to wait for.
  expect(await sheets.arrived()).toBe(false);
  expect(fetched).toEqual(['first', 'home', 'later']);
  expect(uploaded).toHaveBeenCalledTimes(2);
});

test('sheets of visible sprites and figures stay, and a later figure loads its sheet again', async () => {
  const area = { x: 0, y: 0, width: 8, height: 8 };
  const one = { width: 8, height: 8, area };
  // No frame lies on "unseen", so nothing can hold that sheet. The sheets have the large size
  // here, so even one is over the budget and each unheld one is removed.
  frames.add({ hut: { ...one, sheet: 'home' }, body: { ...one, sheet: 'army' } });
  const man: FigureData = {
    parts: [{ name: 'body', parent: -1, x: 0, y: 0, angle: 0 }],
    order: [0],
    pictures: [{ frame: 'body', x: 0, y: 0, width: 8, height: 8 }],
    skins: { plain: [[0]] },
    animations: {},
  };
  const sheets = new Sheets(uploaded);
  const urls = ['home', 'army', 'unseen'];
  for (const url of urls) await sheets.load(url);
  const all = urls.map((url) => sheets.get(url));

  const viewOf = <C extends Component>(component: C): [C, NodeView] => {
    const node = new Node();
    node.addComponent(component);
    return [component, new NodeView(node)];
  };
  const sprite = new Sprite();
  sprite.frame = 'hut';
  const soldier = (): FigureContent => {
    const figure = new Figure();
    figure.setData(man);
    const content = new FigureContent(...viewOf(figure), sheets);
    content.pose();
    return content;
  };
  // This content is never released, which keeps "home" in memory to the end.
  spriteContent(...viewOf(sprite), sheets);
  const first = soldier();
  vi.advanceTimersByTime(60_000);
  sheets.tidy();
  expect(forgotten(all)).toEqual(['unseen']);

  first.release();
  vi.advanceTimersByTime(60_000);
  sheets.tidy();
  expect(forgotten(all)).toEqual(['army', 'unseen']);
  await sheets.load('army');
  // `load` made a new `Sheet` with a new texture. A figure built now must use that one, not the
  // destroyed one.
  expect(soldier().patches[0].texture).toBe(sheets.get('army').texture);
});

test('a picture that could not be downloaded is loaded as soon as the network works again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  frames.add({ hut: { width: 8, height: 8, area: { x: 0, y: 0, width: 8, height: 8 }, sheet: 'home' } });
  const sheets = new Sheets(uploaded);
  const node = new Node();
  const sprite = node.addComponent(new Sprite());
  sprite.frame = 'hut';
  const show = () => spriteContent(sprite, new NodeView(node), sheets);
  offline = true;
  show();
  // The expectation is attached before the clock moves, so that the rejection is already handled
  // when it happens.
  const lost = expect(sheets.load('home')).rejects.toThrow('no network');
  director.changedNodes = [];
  // Covers all the pauses between the five attempts: 0.3 + 1 + 3 + 9 = 13.3 seconds.
  await vi.advanceTimersByTimeAsync(20_000);
  await lost;
  // Waiting views are told about a failure too. Drawing them again is what asks for the sheet once
  // more.
  expect(director.changedNodes).toEqual([node]);
  offline = false;
  show();
  // Runs the `setTimeout` without a delay that precedes each download.
  await vi.advanceTimersByTimeAsync(0);
  expect(show().patches).toHaveLength(1);
});

test('a picture that the server refuses is awaited for a second, and appears when the server gives it', async () => {
  frames.add({ hut: { width: 8, height: 8, area: { x: 0, y: 0, width: 8, height: 8 }, sheet: 'home' } });
  const sheets = new Sheets(uploaded);
  const node = new Node();
  const sprite = node.addComponent(new Sprite());
  sprite.frame = 'hut';
  const show = () => spriteContent(sprite, new NodeView(node), sheets).patches;
  status = 403;
  show();
  const goOn = vi.fn();
  sheets.load('home')!.then(goOn);
  // The attempts come at about 0, 0.3 and 1.3 seconds. The third refusal lets waiting code go on,
  // so it is still waiting after 1 second, but not after 2.
  await vi.advanceTimersByTimeAsync(1000);
  expect(goOn).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  expect(goOn).toHaveBeenCalled();

  director.changedNodes = [];
  node.changes = 0;
  status = 200;
  // The fourth attempt follows 3 seconds after the third, at about 4.3 seconds, and the clock now
  // reaches 5.
  await vi.advanceTimersByTimeAsync(3000);
  expect(director.changedNodes).toEqual([node]);
  expect(show()).toHaveLength(1);
});

test('a picture that the server refuses for long is requested at most once a minute, until the server gives it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const sheets = new Sheets(uploaded);
  // Asks for the sheet once a second, and returns the number of requests made during this time
  // only.
  const show = async (seconds: number): Promise<number> => {
    fetched.length = 0;
    for (let second = 0; second < seconds; second++) {
      sheets.get('busy');
      await vi.advanceTimersByTimeAsync(1000);
    }
    return fetched.length;
  };
  status = 403;
  // Five matches the attempts of one sheet. After the last one, `get` replaces the failed sheet,
  // which must not cause another request so soon.
  expect(await show(20)).toBe(5);
  // Lets the requests become rare before they are counted over ten minutes.
  await show(180);
  expect(await show(600)).toBeLessThanOrEqual(10);
  status = 200;
  // Longer than a minute, so that at least one request meets the working server.
  await show(80);
  expect(sheets.has('busy')).toBe(true);
});

test('after a lost graphics context, a sheet is requested less and less often if that fails, and once if it does not exist', async () => {
  const sheets = new Sheets(uploaded);
  await sheets.load('shop');
  const renew = async (seconds: number): Promise<number> => {
    fetched.length = 0;
    sheets.renew();
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    return fetched.length;
  };
  offline = true;
  // With the pauses of `fetchAgain`, the attempts come at about 0, 0.3, 1.3 and 4.3 seconds.
  expect(await renew(5)).toBeLessThan(10);
  offline = false;
  // The next attempt is due at about 13.3 seconds, and the clock reaches 15. The second upload is
  // the renewed image.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(uploaded).toHaveBeenCalledTimes(2);
  status = 404;
  // `fetchAgain` gives up at once if the file is absent, but goes on after a refusal.
  expect(await renew(5)).toBe(1);
  status = 403;
  expect(await renew(5)).toBeLessThan(10);
});

test('`standIn` is shown while a picture loads, and if it does not exist', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const one = { width: 8, height: 8, area: { x: 0, y: 0, width: 8, height: 8 } };
  frames.add({ panel: { ...one, sheet: 'kit' }, newPanel: { ...one, sheet: 'age' } });
  const sheets = new Sheets(uploaded);
  await sheets.load('kit');
  const sheetOf = (frame: string): string | undefined => {
    const node = new Node();
    const sprite = Object.assign(node.addComponent(new Sprite()), { frame, standIn: 'panel' });
    const [patch] = spriteContent(sprite, new NodeView(node), sheets).patches;
    return ['kit', 'age'].find((url) => sheets.get(url).texture === patch.texture);
  };
  // "newPanel" is a known frame whose sheet is still loading, and "absent" is no frame at all.
  expect([sheetOf('newPanel'), sheetOf('absent')]).toEqual(['kit', 'kit']);
  await sheets.load('age');
  expect(sheetOf('newPanel')).toBe('age');
});

test('a download that stops is started again', async () => {
  let silent = true;
  vi.stubGlobal('fetch', async (url: string, { signal }: RequestInit) => {
    if (!silent) return new Response(url);
    silent = false;
    // Delivers two bytes, and then neither ends nor fails by itself. Only an abort through
    // `signal` finishes it, so the download has to notice the silence.
    const body = new ReadableStream({
      start(bytes) {
        bytes.enqueue(new TextEncoder().encode(url.slice(0, 2)));
        signal!.onabort = () => bytes.error(signal!.reason);
      },
    });
    return new Response(body);
  });
  const sheets = new Sheets(uploaded);
  const home = sheets.load('home');
  await vi.advanceTimersByTimeAsync(11_000);
  await home;
  expect(sheets.get('home').texture).not.toBeNull();
});

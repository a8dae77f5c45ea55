import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Sheets } from './sheets';

// PixiJS asks which browser it runs in as soon as it is loaded.
vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '', platform: '' }));

/** Takes 64 MB as a sheet, a third more with its smaller copies. */
const LARGE = 4096;
const fetched: string[] = [];
const closed: string[] = [];

beforeEach(() => {
  vi.useFakeTimers();
  fetched.length = closed.length = 0;
  vi.stubGlobal('fetch', async (url: string) => {
    fetched.push(url);
    return { ok: true, blob: async () => url };
  });
  vi.stubGlobal('createImageBitmap', async (url: string) => ({
    width: LARGE,
    height: LARGE,
    close: () => closed.push(url),
  }));
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('sheets that nobody shows are forgotten, the longest unseen first, and fetched again on demand', async () => {
  const sheets = new Sheets();
  const letGo: (() => void)[] = [];
  for (const url of ['home', 'old', 'older']) {
    await sheets.load(url);
    letGo.push(sheets.get(url).hold());
  }
  vi.advanceTimersByTime(60_000);
  sheets.tidy();
  expect(closed).toEqual([]);

  letGo[2]();
  vi.advanceTimersByTime(1000);
  letGo[1]();
  sheets.tidy();
  expect(closed).toEqual([]);
  vi.advanceTimersByTime(6000);
  sheets.tidy();
  expect(closed).toEqual(['older', 'old']);
  expect(sheets.get('home').texture).not.toBeNull();

  await sheets.load('old');
  expect(fetched).toEqual(['home', 'old', 'older', 'old']);
});

test('what fits stays, however long it was not seen', async () => {
  const sheets = new Sheets();
  await sheets.load('home');
  vi.advanceTimersByTime(3_600_000);
  sheets.tidy();
  expect(closed).toEqual([]);
});

import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { afterAll, beforeAll, inject } from 'vitest';
import { requireBrowser } from '../../scripts/lib/browsers.mjs';
import { type BrowserBench, firstPicture } from '../support/browser_bench';

export interface OpenGame {
  page: Page;
  player: BrowserBench;
  /** What went wrong on the page so far. */
  faults: string[];
}

let browser: Browser;

/** Starts a browser for the tests of a file. */
export function useBrowser(): void {
  beforeAll(async () => {
    browser = await chromium.launch({ executablePath: requireBrowser('Chromium') });
  });
  afterAll(() => browser.close());
}

/** A new player's page; `prepare` runs before the game is fetched. */
export async function openGame(
  options: BrowserContextOptions = {},
  prepare?: (page: Page) => Promise<unknown>,
): Promise<OpenGame> {
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, ...options });
  // A machine without a graphics card that has other work as well takes its time.
  context.setDefaultTimeout(60_000);
  const page = await context.newPage();
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(String(error.stack ?? error)));
  page.on('console', (message) => {
    if (message.type() === 'error') faults.push(message.text());
  });
  await prepare?.(page);
  await page.goto(inject('address'));
  return { page, faults, player: await firstPicture(page) };
}

/** Bytes that a file of the built game takes on its way; web servers compress all texts. */
export function downloadSize(file: string): number {
  const content = readFileSync(`dist/${file || 'index.html'}`);
  return /\.(js|css|html)$|^$/.test(file) ? gzipSync(content).length : content.length;
}

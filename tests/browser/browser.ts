import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { afterAll, beforeAll, inject } from 'vitest';
import { requireBrowser } from '../../scripts/lib/browsers.mjs';
import { type BrowserBench, firstPicture } from '../support/browser_bench';

export interface OpenGame {
  page: Page;
  player: BrowserBench;
  /** Errors of the page so far. */
  faults: string[];
}

let browser: Browser;

/** Starts one browser for all tests of a file. */
export function useBrowser(): void {
  beforeAll(async () => {
    browser = await chromium.launch({ executablePath: requireBrowser('Chromium') });
  });
  afterAll(() => browser.close());
}

/** Opens the game as a new player. `prepare` runs before the page is loaded. */
export async function openGame(
  options: BrowserContextOptions = {},
  prepare?: (page: Page) => Promise<unknown>,
): Promise<OpenGame> {
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, ...options });
  // Long, because a busy machine without a graphics card is slow.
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

/** Download size of a file of the built game in bytes. Web servers compress text files. */
export function downloadSize(file: string): number {
  const content = readFileSync(`dist/${file || 'index.html'}`);
  return /\.(js|css|html)$|^$/.test(file) ? gzipSync(content).length : content.length;
}

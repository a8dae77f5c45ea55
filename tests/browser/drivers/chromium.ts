import { chromium, type Page } from 'playwright-core';
import type { Size } from './virtual_screen';

/** Opens Chromium with one page. Closing the page closes the browser. */
export async function openChromium(executablePath: string, viewport: Size): Promise<Page> {
  const browser = await chromium.launch({ executablePath });
  const page = await browser.newPage({ viewport });
  page.once('close', () => browser.close());
  return page;
}

import { execFileSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { beforeAll, inject, test } from 'vitest';
import { findBrowser } from '../../scripts/lib/browsers.mjs';
import { buildForNode } from '../../scripts/lib/node_program.mjs';
import { type BrowserBench, firstPicture } from '../support/browser_bench';
import { legibility } from '../support/legible';
import { openChromium } from './drivers/chromium';
import type { OpenPage } from './drivers/driven_page';
import { openFirefox } from './drivers/firefox';
import type { Size } from './drivers/virtual_screen';
import { openWebKit } from './drivers/webkit';
import { upgradeFirstHouse } from './lessons';
import { openPortal } from './portal';

const browsers: { name: string; open: (program: string, size: Size) => Promise<OpenPage> }[] = [
  { name: 'Chromium', open: openChromium },
  { name: 'Firefox', open: openFirefox },
  { name: 'WebKit', open: openWebKit },
];

/** Long, because a test takes minutes on a busy machine without a graphics card. */
const PATIENCE = 600_000;

/** Small, because some browsers draw without a graphics card. */
const size = { width: 360, height: 640 };

/** Storage of a player who has unlocked the arena, because the test changes his name there. */
let save: Record<string, string>;
beforeAll(async () => {
  const program = await buildForNode('tests/support/late_save.ts');
  save = JSON.parse(execFileSync('node', [program], { encoding: 'utf8' }));
});

test.concurrent.for(browsers)(
  'the game can be read, played and saved in $name',
  { timeout: PATIENCE },
  async ({ name, open }, { skip, expect }) => {
    const program = findBrowser(name);
    if (!program) return skip('it is not installed');
    const page = await open(program, size);
    try {
      await page.goto(inject('address'));
      let player = await firstPicture(page);
      await player.waitFor('skip');
      await expect
        .poll(() => legibility(player, 'skip/label'), {
          message: 'likeness of the first words',
          timeout: 60_000,
          interval: 500,
        })
        .toBeGreaterThan(0.8);
      await player.tap('skip');
      await upgradeFirstHouse(player);
      await expect
        .poll(async () => (await player.read('bt1/label_name'))[0], { timeout: 30_000 })
        .toBe('酋长大屋 lv2');

      // Opens another file of the same site, because the game itself would overwrite the storage.
      await page.goto(`${inject('address')}assets/${readdirSync('dist/assets')[0]}`);
      await page.evaluate((save) => {
        for (const key in save) localStorage.setItem(key, save[key]);
      }, save);
      await page.goto(inject('address'));
      player = await firstPicture(page);
      await visitArena(player);
      await player.tap('arena_home/button_name');
      await player.type('arena_change_name/name', '火星来客');
      await player.tap('arena_change_name/button_determine');
      await expect.poll(() => player.read('identity'), { timeout: 30_000 }).toContain('火星来客');

      await page.goto(inject('address'));
      player = await firstPicture(page);
      await visitArena(player);
      await expect.poll(() => player.read('identity'), { timeout: 30_000 }).toContain('火星来客');

      // The "done" key of an Android keyboard, while the last word is underlined.
      await player.tap('arena_home/button_name');
      await player.tap('arena_change_name/name');
      await page.evaluate(() => {
        const field = document.activeElement as HTMLInputElement;
        field.dispatchEvent(new CompositionEvent('compositionstart'));
        field.value = '火星老家';
        field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode: 13 }));
      });
      await expect.poll(() => player.read('identity'), { timeout: 30_000 }).toContain('火星老家');
    } finally {
      await page.close();
    }
  },
);

test.concurrent.for(browsers)(
  'on a portal in $name, one tap reloads the game after its code failed to load and when a new version has replaced its files',
  { timeout: PATIENCE },
  async ({ name, open }, { skip, expect }) => {
    const program = findBrowser(name);
    if (!program) return skip('it is not installed');
    const portal = await openPortal();
    const page = await open(program, size);
    const soon = { timeout: 90_000, interval: 200 };
    /** Taps a button that reloads the page, and waits for the new game. The tap may fail, because the old page closes. */
    const beginAnew = async (touch: () => Promise<void>): Promise<BrowserBench> => {
      await page.evaluate(() => void Object.assign(globalThis, { pictureReady: false }));
      await touch().catch(() => {});
      await expect.poll(() => page.evaluate(() => Reflect.get(globalThis, 'pictureReady')), soon).toBe(true);
      return firstPicture(page);
    };
    try {
      // Neither the code nor the style sheet.
      portal.refused = /start-/;
      await page.goto(portal.address);
      const words = () => page.evaluate(() => document.getElementById('waiting')?.textContent);
      await expect.poll(words, soon).toContain('点一下再试');

      portal.refused = /login/;
      let player = await beginAnew(async () => {
        await page.mouse.move(100, 100);
        await page.mouse.down();
        await page.mouse.up();
      });
      await player.waitFor('message_box_ui');

      portal.refused = undefined;
      portal.version++;
      player = await beginAnew(() => player.tap('message_box_ui/confirm2'));
      await player.waitFor('skip');

      portal.version++;
      await player.tap('skip');
      await player.waitFor('message_box_ui');
      player = await beginAnew(() => player.tap('message_box_ui/confirm2'));
      await player.waitFor('bt1');
    } finally {
      await page.close();
      portal.close();
    }
  },
);

/** Closes the daily dialog and opens the arena. */
async function visitArena(player: BrowserBench): Promise<void> {
  await player.waitFor('sign_ad_reward');
  // Repeats the tap, because the close button moves while the dialog opens.
  do await player.tap('sign_ad_reward/close');
  while (await player.page.evaluate(() => !!globalThis.reader.find('sign_ad_reward')));
  await player.tap('toggle5');
  await player.waitFor('arena_home');
}

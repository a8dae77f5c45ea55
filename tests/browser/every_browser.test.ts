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

/** Without a graphics card, and with other work, each takes minutes in place of seconds. */
const PATIENCE = 600_000;

/** Some draw in software: the fewer pixels the better. */
const size = { width: 360, height: 640 };

/** Storage of somebody whose arena is open: newcomers have no name to write. */
let save: Record<string, string>;
beforeAll(async () => {
  const program = await buildForNode('tests/support/late_save.ts');
  save = JSON.parse(execFileSync('node', [program], { encoding: 'utf8' }));
});

test.concurrent.for(browsers)(
  'the game can be read, played and kept in $name',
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

      // Any file of the same site, so that the game does not save its own state over this one.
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
    } finally {
      await page.close();
    }
  },
);

test.concurrent.for(browsers)(
  'on a portal, one touch gets past code that did not come and past a new version in $name',
  { timeout: PATIENCE },
  async ({ name, open }, { skip, expect }) => {
    const program = findBrowser(name);
    if (!program) return skip('it is not installed');
    const portal = await openPortal();
    const page = await open(program, size);
    const soon = { timeout: 90_000, interval: 200 };
    /** A page that goes away answers nothing, not even to the touch that has sent it away. */
    const beginAnew = async (touch: () => Promise<void>): Promise<BrowserBench> => {
      await page.evaluate(() => void Object.assign(globalThis, { pictureReady: false }));
      await touch().catch(() => {});
      await expect.poll(() => page.evaluate(() => Reflect.get(globalThis, 'pictureReady')), soon).toBe(true);
      return firstPicture(page);
    };
    try {
      portal.refused = /start-.*js/;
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
    } finally {
      await page.close();
      portal.close();
    }
  },
);

/** Goes to the arena, past the news of the day. */
async function visitArena(player: BrowserBench): Promise<void> {
  await player.waitFor('sign_ad_reward');
  // While the dialog still grows, its corner moves away from under the finger.
  do await player.tap('sign_ad_reward/close');
  while (await player.page.evaluate(() => !!globalThis.reader.find('sign_ad_reward')));
  await player.tap('toggle5');
  await player.waitFor('arena_home');
}

/*
 * Plays the built game in a browser and checks stored progress, download size, two open windows,
 * refused storage, the history and touch input. `openGame` gives a page, a `player` that taps and
 * reads nodes by name, and a list of `faults`. Tests that need the home page first wait for `skip`
 * and tap it. Progress passes between pages of one browser context through its storage, which the
 * reload and the two windows rely on.
 */
import { expect, inject, test } from 'vitest';
import { firstPicture } from '../support/browser_bench';
import { openGame, useBrowser } from './browser';
import { follow, listen, upgradeFirstHouse } from './lessons';

useBrowser();

/** Maximum number of bytes until a returning player sees the home page. */
const MOST_DOWNLOADED = 3_000_000;

test('a new player plays the first steps, and a reload keeps his progress', async () => {
  const foreign: string[] = [];
  const { page, player, faults } = await openGame({}, async (page) => {
    page.on('request', (request) => {
      const url = request.url();
      // Counts only http and https, so `data:` and `blob:` addresses are ignored.
      if (/^https?:/.test(url) && !url.startsWith(inject('address'))) foreign.push(url);
    });
  });
  await player.waitFor('skip');
  await player.tap('skip');
  await upgradeFirstHouse(player);
  const [name] = await player.read('bt1/label_name');
  expect(name).toBe('酋长大屋 lv2');

  await page.reload();
  const again = await firstPicture(page);
  // The house appears before its name.
  await again.waitFor('bt1/label_name');
  expect((await again.read('bt1/label_name'))[0]).toBe(name);

  // The same player with an empty browser cache.
  let bytes = 0;
  // The storage state holds cookies and local storage but no cached files, so the game's files are
  // downloaded again.
  const storageState = await page.context().storageState();
  const cold = await openGame({ storageState }, async (page) => {
    page.on('requestfinished', async (request) => {
      // This is the size as transferred, so compressed files count with their compressed size.
      bytes += (await request.sizes()).responseBodySize;
    });
  });
  await cold.player.waitFor('bt1');
  // Without this lower limit, a listener that counted nothing would pass with 0 bytes.
  expect(bytes).toBeGreaterThan(500_000);
  expect(bytes).toBeLessThan(MOST_DOWNLOADED);
  expect(foreign).toEqual([]);
  expect(faults).toEqual([]);
});

test('a new player wins the first battle', async () => {
  const { player, faults } = await openGame();
  await player.waitFor('skip');
  await player.tap('skip');
  await upgradeFirstHouse(player);
  await listen(player);
  await listen(player);
  await follow(player, 'top', 'toggle2');
  await follow(player, 'bottom', 'world_map/button_battle');
  await player.waitFor('battle_soldier_icon1');
  // `seen` starts empty, so the first tap comes before the first look at the tree. A defeat also
  // ends the loop, and the steps below then miss `settlement_win`.
  for (let seen = ''; !/settlement_(win|fail)/.test(seen); seen = await player.tree()) {
    // The tap may fail, because the button disappears at the end, and in one lesson only the skill can be tapped.
    if (/guide_speak|label_tap/.test(seen)) await player.tap('guide_ui');
    else
      await player.tap('battle_soldier_icon1').catch(() => player.tap('battle_skill_icon1').catch(() => {}));
    await player.run(0.5);
  }
  await listen(player);
  await player.tap('settlement_win/button_determine');
  await player.waitFor('world_map');
  expect(faults).toEqual([]);
});

test('progress in one window is not overwritten by another open window', async () => {
  const { page, player } = await openGame();
  await player.waitFor('skip');
  await player.tap('skip');
  await player.waitFor('bt1');
  await player.run(3);

  // A page of the same context shares the local storage, like a second window of the same browser.
  const other = await page.context().newPage();
  await other.goto(inject('address'));
  const there = await firstPicture(other);
  await upgradeFirstHouse(there);
  await there.run(2);
  // Both windows are visible, and neither changes the other.
  const names = async () => [
    (await player.read('bt1/label_name'))[0],
    (await there.read('bt1/label_name'))[0],
  ];
  expect(await names()).toEqual(['酋长大屋 lv1', '酋长大屋 lv2']);

  await other.close();
  await player.run(2);
  await player.tap('guide_speak/tap');
  // This window never upgraded the house, so level 2 can only come from the progress stored by the
  // other one.
  await expect.poll(async () => (await player.read('bt1/label_name'))[0]).toBe('酋长大屋 lv2');
});

test('if the browser refuses storage, the game starts and warns the player', async () => {
  const { player } = await openGame({}, (page) =>
    page.addInitScript(() => {
      // Replaces the property itself, so merely reading `window.localStorage` throws, before any
      // call to `getItem`.
      Object.defineProperty(window, 'localStorage', {
        get() {
          throw new DOMException('refused', 'SecurityError');
        },
      });
    }),
  );
  await player.waitFor('message_box_ui');
  await player.tap('message_box_ui/confirm2');
  await player.waitFor('skip');
  await player.tap('skip');
  await player.waitFor('bt1');
});

test('two presses of the back key leave the page', async () => {
  const { page } = await openGame();
  await page.keyboard.press('Backspace');
  await page.keyboard.press('Backspace');
  await page.waitForURL('about:blank');
  // Works only if the keys left by adding a history entry. Had they gone back to the first
  // `about:blank`, no earlier page would exist.
  await page.goBack();
  await firstPicture(page);
});

test('after a touch, one "back" of the browser stays in the game, and a second one leaves', async () => {
  const { page } = await openGame();
  // The page's own entry has the state null, so another value shows that the game has added an
  // entry.
  const hasEntry = () => page.evaluate(() => history.state !== null);
  const click = (button: number) =>
    page.evaluate((button) => {
      window.dispatchEvent(new PointerEvent('pointerup', { pointerType: 'mouse', button }));
      // Polling for a missing entry would succeed at once, so this gives the game 50 ms to add
      // one.
      return new Promise((later) => setTimeout(later, 50));
    }, button);
  // The mouse's "back" button must not add the history entry that it would remove.
  await click(3);
  expect(await hasEntry()).toBe(false);
  await page.mouse.click(180, 320);
  await expect.poll(hasEntry).toBe(true);
  await page.goBack();
  expect([page.url(), await hasEntry()]).toEqual([inject('address'), false]);
  await page.mouse.click(180, 320);
  // Leaves only if the second click added no further entry. Otherwise this would end at the game's
  // address again.
  await page.goBack();
  expect(page.url()).toBe('about:blank');
});

test('fingers still work after both mouse buttons were pressed together, and after a touch without an end', async () => {
  const { page, player } = await openGame({ hasTouch: true });
  await player.waitFor('skip');
  const place = { x: 0, y: 0 };
  const find = () =>
    page.evaluate(() => globalThis.engine.screen.toWindow(globalThis.reader.placeOf('skip')));
  // It fails as long as the loading screen covers the button.
  await expect.poll(async () => Object.assign(place, await find()).x, { timeout: 30_000 }).toBeGreaterThan(0);
  await page.mouse.move(place.x, place.y);
  await page.mouse.down();
  // While one mouse button is held, pressing another sends no second `pointerdown`, and
  // `pointerup` comes only when the last button is released.
  await page.mouse.down({ button: 'right' });
  await page.mouse.up();
  await page.mouse.up({ button: 'right' });
  await page.evaluate(() => {
    // Stops the event at the window, before it reaches listeners further down. `once` removes the
    // listener, so the second tap ends normally.
    window.addEventListener('pointerup', (event) => event.stopPropagation(), { capture: true, once: true });
  });
  await page.touchscreen.tap(place.x, place.y);
  await page.touchscreen.tap(place.x, place.y);
  await player.waitFor('bt1');
});

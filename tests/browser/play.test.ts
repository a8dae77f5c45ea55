import { expect, inject, test } from 'vitest';
import { firstPicture, openGame, useBrowser } from './browser';

useBrowser();

test('a new player settles in, and finds everything as it was after a reload', async () => {
  const foreign: string[] = [];
  const { page, player, faults } = await openGame({}, async (page) => {
    page.on('request', (request) => {
      if (/^https?:/.test(request.url()) && !request.url().startsWith(inject('address')))
        foreign.push(request.url());
    });
  });
  await player.waitFor('skip');
  await player.tap('skip');
  await player.waitFor('bt1');
  await player.run(3);
  await player.tap('goods_tips');
  await player.run(2);
  await player.tap('bt1/building_bt1/button_upgrade');
  await player.run(1);
  const [name] = await player.read('bt1');
  expect(name).toBe('酋长大屋 lv2');

  await page.reload();
  const again = await firstPicture(page);
  await again.waitFor('bt1');
  expect((await again.read('bt1'))[0]).toBe(name);
  expect(foreign).toEqual([]);
  expect(faults).toEqual([]);
});

test('a browser that refuses storage does not stop the game', async () => {
  const { player } = await openGame({}, (page) =>
    page.addInitScript(() => {
      Object.defineProperty(window, 'localStorage', {
        get() {
          throw new DOMException('refused', 'SecurityError');
        },
      });
    }),
  );
  await player.waitFor('skip');
  await player.tap('skip');
  await player.waitFor('bt1');
});

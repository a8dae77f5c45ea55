import { afterEach, expect, test, vi } from 'vitest';
import { director } from '../director';
import { startLoop } from './loop';

afterEach(() => vi.unstubAllGlobals());

test('a frame gets the seconds since the last one, without the time in which the page was hidden', () => {
  let frame = (_now: number): void => {};
  let turnedAway = (): void => {};
  vi.stubGlobal('requestAnimationFrame', (next: typeof frame) => {
    frame = next;
  });
  vi.stubGlobal('document', {
    addEventListener: (_name: string, listener: typeof turnedAway) => {
      turnedAway = listener;
    },
  });
  const steps: number[] = [];
  vi.spyOn(director, 'step').mockImplementation((dt) => void steps.push(Math.round(dt * 1000)));
  startLoop();
  const start = performance.now() + 100;
  frame(start);
  frame(start + 17);
  frame(start + 20); // a screen that refreshes faster than the game
  frame(start + 500);
  turnedAway();
  frame(start + 3_600_000);
  frame(start + 3_600_016);
  frame(start + 7_200_000); // the page was frozen without an event
  frame(start + 7_200_009.8); // a screen with 100 Hz
  frame(start + 7_200_018.3); // a screen with 120 Hz
  expect(steps).toEqual([17, 17, 483, 17, 16, 17, 10]);
});

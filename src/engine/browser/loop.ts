import { director } from '../director';

/** Seconds. After a longer pause the page was frozen or hidden, and the time doesn't count. */
const LONGEST_FRAME = 3;

/**
 * Runs a frame for each refresh of the screen, but skips those that come much too early for `director.frameRate`. Time in which the
 * game was not visible doesn't count.
 */
export function startLoop(): void {
  let last = performance.now();
  let fresh = true;

  const frame = (now: number): void => {
    if (director.isEnded) return;
    requestAnimationFrame(frame);
    const interval = 1000 / director.frameRate;
    // Accepts a frame that is early, because screens have different refresh rates. At 60 frames per second, the limit is halfway
    // between the 8.3 ms of a screen with 120 Hz and the 10 ms of one with 100 Hz, because the times vary a little.
    if (!fresh && now - last < interval * 0.55) return;
    let dt = (now - last) / 1000;
    if (fresh || dt > LONGEST_FRAME || dt < 0) dt = interval / 1000;
    last = now;
    fresh = false;
    director.step(dt);
  };

  document.addEventListener('visibilitychange', () => {
    fresh = true;
  });
  requestAnimationFrame(frame);
}

import { director } from '../director';

/** A longer silence was no slow frame: the page was frozen, or scrolled out of sight in another site. */
const LONGEST_FRAME = 3;

/**
 * Runs a frame whenever the screen is ready for one, but not more often than the director asks. Time in which the
 * game was not seen does not count.
 */
export function startLoop(): void {
  let last = performance.now();
  let fresh = true;

  const frame = (now: number): void => {
    if (director.isEnded) return;
    requestAnimationFrame(frame);
    const interval = 1000 / director.frameRate;
    // Screens refresh at many rates; a frame that comes almost in time is taken.
    if (!fresh && now - last < interval * 0.6) return;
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

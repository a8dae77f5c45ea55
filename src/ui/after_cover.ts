import type { Component } from '../engine/component';
import { director } from '../engine/director';
import { sGUI } from './g_ui';

/** Seconds between two checks whether the loading cover has closed. */
const pause = 0.5;

/**
 * Calls `fetch` when the loading cover over the view has closed and its page is visible. `fetch` loads pictures that may be
 * needed later. If it were called earlier, the cover and the page would wait for these pictures too.
 */
export function afterCover(view: Component, fetch: () => void): void {
  const tryIt = (): void => {
    if (sGUI.isLoading() || director.lingering) view.scheduleOnce(tryIt, pause);
    else fetch();
  };
  view.scheduleOnce(tryIt, pause);
}

import type { Component } from '../engine/component';
import { sGUI } from './g_ui';

/** Seconds that a new view has for its own pictures. */
const pause = 0.5;

/**
 * Fetches for later what a view may lead to, once the player sees the view. Before that, the cover over it would wait
 * for these pictures as well.
 */
export function afterCover(view: Component, fetch: () => void): void {
  const tryIt = (): void => {
    if (sGUI.isLoading()) view.scheduleOnce(tryIt, pause);
    else fetch();
  };
  view.scheduleOnce(tryIt, pause);
}

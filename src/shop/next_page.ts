import type { Node } from '../engine/node';

/**
 * Shows the page of the next special day after `day`, or the last page if there is none. `pages` has one entry per day.
 */
export function showNextPage(pages: (Node | undefined)[], day: number): void {
  const shown = pages.find((page, index) => page && index >= day) ?? pages.findLast((page) => page);
  for (const page of pages) if (page) page.active = page === shown;
}

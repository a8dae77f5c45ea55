import type { Node } from '../engine/node';

/** Of the pages for special days, by day, shows the first one after a day, else the last. */
export function showNextPage(pages: (Node | undefined)[], day: number): void {
  const shown = pages.find((page, index) => page && index >= day) ?? pages.findLast((page) => page);
  for (const page of pages) if (page) page.active = page === shown;
}

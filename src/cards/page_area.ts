import { node, use } from '../engine/build';
import { Widget } from '../engine/components';
import type { Node } from '../engine/node';

/** Height of the main view's tab bar, at the bottom of the screen, and of a small gap above it. */
const mainTabsHeight = 144;

/** The node that holds the page of a tab. `top` is its distance from the upper edge of the screen. */
export const pageArea = (top: number): Node =>
  node('tab_root', { w: 720, h: 960 }, use(Widget, { top, bottom: mainTabsHeight, left: 0, right: 0 }));

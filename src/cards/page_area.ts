import { node, use } from '../engine/build';
import { Widget } from '../engine/components';
import type { Node } from '../engine/node';

/** Height of the main view's tabs. */
const mainTabs = 144;

/** Where the pages of a tab stand: from below its heading down to the main view's own tabs. */
export const pageArea = (top: number): Node =>
  node('tab_root', { w: 720, h: 960 }, use(Widget, { top, bottom: mainTabs, left: 0, right: 0 }));

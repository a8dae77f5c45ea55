import { node, use } from '../../engine/build';
import type { Node } from '../../engine/node';
import { GApp } from '../../framework/g_app';

/** The scene in which the whole game is played; its views are opened on the canvas. */
export default function game(): Node {
  return node('Canvas', {}, use(GApp));
}

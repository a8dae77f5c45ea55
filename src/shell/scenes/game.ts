import { node, use } from '../../engine/build';
import type { Node } from '../../engine/node';
import { GApp } from '../../framework/g_app';

/** The scene of the game. All views are opened below its node "Canvas". */
export default function game(): Node {
  return node('Canvas', {}, use(GApp));
}

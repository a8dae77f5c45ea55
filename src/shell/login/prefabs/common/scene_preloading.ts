import { node } from '../../../../engine/build';
import type { Node } from '../../../../engine/node';

/** Loaded with the login, but never opened. */
export default function scenePreloading(): Node {
  return node('scene_preloading');
}

import { node } from '../../../../engine/build';
import type { Node } from '../../../../engine/node';

/** Loaded with the login, opened by nothing. */
export default function scenePreloading(): Node {
  return node('scene_preloading');
}

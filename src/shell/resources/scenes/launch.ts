/*
 * Creates the root of the launch scene, with the application component and a `LaunchScene` that
 * receives its three prefabs.
 */
import { assets, Prefab } from '../../../engine/assets';
import { node, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { GApp } from '../../../framework/g_app';
import { LaunchScene } from '../../launch_scene';

/** The scene in which the game is loaded and the player signs in. */
export default function launch(): Node {
  // The `resources` bundle must be loaded already: the `!` checks nothing at run time, and without
  // the bundle the first `prefab` call throws.
  const resources = assets.getBundle('resources')!;
  const prefab = (name: string) => resources.loadNow(`prefabs/common/${name}`, Prefab)!;
  return node(
    'Canvas',
    {},
    use(GApp),
    use(LaunchScene, {
      loadingPrefab: prefab('loading_ui'),
      messageboxPrefab: prefab('message_box_ui'),
      launchAnimPrefab: prefab('launch_anim'),
    }),
  );
}

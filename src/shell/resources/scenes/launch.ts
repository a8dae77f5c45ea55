import { assets, Prefab } from '../../../engine/assets';
import { node, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { GApp } from '../../../framework/g_app';
import { LaunchScene } from '../../launch_scene';

/** The scene in which the game is loaded and the player signs in. */
export default function launch(): Node {
  return node(
    'Canvas',
    {},
    use(GApp),
    use(LaunchScene, {
      loadingPrefab: prefab('prefabs/common/loading_ui'),
      messageboxPrefab: prefab('prefabs/common/message_box_ui'),
      launchAnimPrefab: prefab('prefabs/common/launch_anim'),
    }),
  );
}

/** A layout of the first bundle, which is always there. */
function prefab(path: string): Prefab {
  let found: Prefab | null = null;
  assets.getBundle('resources')!.load(path, Prefab, (_error, asset) => {
    found = asset;
  });
  return found!;
}

/*
 * Builds the loading cover, which blocks input over the whole screen.
 */
import { node, use } from '../../../engine/build';
import { type Animation, BlockInput, clips } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { fullScreen, loadAnim, spinner } from '../../kit';
import { LoadingUI } from '../../loading_ui';

export default function loadingUI(): Node {
  // The node owns this animation, and `LoadingUI` gets a reference to start it together with the
  // spinner.
  const anim: Animation = clips(loadAnim);
  return node(
    'loading_ui',
    { w: 720, h: 1280 },
    fullScreen(),
    use(BlockInput),
    anim,
    use(LoadingUI, { anim }),
    spinner(),
  );
}

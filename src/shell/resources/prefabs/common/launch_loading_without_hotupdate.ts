/*
 * Builds the same loading layout, but passes no manifest name.
 */
import type { Node } from '../../../../engine/node';
import { launchLoading } from '../../../launch_loading_layout';

export default function launchLoadingWithoutHotupdate(): Node {
  return launchLoading('launch_loading_without_hotupdate');
}

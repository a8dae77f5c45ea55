/*
 * Builds the shared loading layout and passes it the name of a manifest.
 */
import type { Node } from '../../../../engine/node';
import { launchLoading } from '../../../launch_loading_layout';

export default function launchLoadingWithHotupdate(): Node {
  return launchLoading('launch_loading_with_hotupdate', 'project.manifest');
}

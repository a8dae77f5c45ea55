/*
 * Builds a shop strip with the `fragment` option of `storeStrip` on.
 */
import type { Node } from '../../../engine/node';
import { storeStrip } from '../../store_strip';

export default function shopFragmentStrip(): Node {
  return storeStrip('shop_fragment_strip', { fragment: true });
}

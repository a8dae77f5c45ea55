/*
 * Builds a shop strip with the `fragment` option of `storeStrip` off.
 */
import type { Node } from '../../../engine/node';
import { storeStrip } from '../../store_strip';

export default function shopPropStrip(): Node {
  return storeStrip('shop_prop_strip', { fragment: false });
}

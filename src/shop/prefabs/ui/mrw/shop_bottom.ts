/*
 * Builds the shop dialog from `storeLayout` with its `blue` option on.
 */
import type { Node } from '../../../../engine/node';
import { storeLayout } from '../../../store_layout';

export default function shopBottom(): Node {
  return storeLayout({ blue: true });
}

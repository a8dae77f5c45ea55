/*
 * Builds the VIP dialog from `vipLayout` with its `blue` option on.
 */
import type { Node } from '../../../../engine/node';
import { vipLayout } from '../../../vip_layout';

export default function vipBottom(): Node {
  return vipLayout({ blue: true });
}

import type { Node } from '../../../../engine/node';
import { shop } from '../../../shop_layout';

export default function shopBottom(): Node {
  return shop({ textClose: true });
}

import { type NodeProps, node } from '../../engine/build';
import { sprite } from '../../engine/components';
import type { Node } from '../../engine/node';

/** The busy sign, named as the clip "load_anim" turns it. */
export function spinner(place: NodeProps = {}): Node {
  return node('group', place, sprite('spinner', 'ui/spinner', { w: 120, h: 120 }));
}

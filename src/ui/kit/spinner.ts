import { type NodeProps, node } from '../../engine/build';
import { sprite } from '../../engine/components';
import type { Node } from '../../engine/node';

/** The spinner. The clip "load_anim" finds its parts by their names. */
export function spinner(place: NodeProps = {}): Node {
  return node('group', place, sprite('spinner', 'ui/spinner', { w: 120, h: 120 }));
}

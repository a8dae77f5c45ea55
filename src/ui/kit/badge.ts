import type { NodeProps } from '../../engine/build';
import { type Sprite, sprite } from '../../engine/components';

/** The red dot of a button. `RedDot` shows and hides it. */
export function badge(name = 'reddot', place: NodeProps = {}): Sprite {
  return sprite(name, 'ui/reddot', { w: 40, h: 42, active: false, z: 50, ...place });
}

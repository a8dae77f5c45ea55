import type { Content } from '../../engine/build';
import { type Props, type Sprite, sprite } from '../../engine/components';

/** A picture that stretches without its corners: panels, sheets, bars. Those of the kit are "ui/…". */
export function patch(name: string, frame: string, props: Props<Sprite>, ...content: Content[]): Sprite {
  return sprite(name, frame, { type: 'sliced', ...props }, ...content);
}

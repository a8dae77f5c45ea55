import { type Content, use } from '../../engine/build';
import { type Props, type Sprite, sprite } from '../../engine/components';
import { changesWithAge, WearsAge } from './age_set';

/** Any picture. Those that the ages have of their own wear the player's age by themselves. */
export function picture(name: string, frame: string, props: Props<Sprite>, ...content: Content[]): Sprite {
  return sprite(name, frame, props, changesWithAge(frame) && use(WearsAge, { first: frame }), ...content);
}

/** A picture that stretches without its corners: panels, sheets, bars. Those of the kit are "ui/…". */
export function patch(name: string, frame: string, props: Props<Sprite>, ...content: Content[]): Sprite {
  return picture(name, frame, { type: 'sliced', ...props }, ...content);
}

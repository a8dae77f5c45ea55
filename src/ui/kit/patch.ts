import { type Content, use } from '../../engine/build';
import { type Props, type Sprite, sprite } from '../../engine/components';
import { changesWithAge, WearsAge } from './age_set';

/** A picture. If it has versions for different ages, that of the player's age is shown. */
export function picture(name: string, frame: string, props: Props<Sprite>, ...content: Content[]): Sprite {
  return sprite(name, frame, props, changesWithAge(frame) && use(WearsAge, { first: frame }), ...content);
}

/** A picture whose corners keep their size when it is stretched, for panels and bars. */
export function patch(name: string, frame: string, props: Props<Sprite>, ...content: Content[]): Sprite {
  return picture(name, frame, { type: 'sliced', ...props }, ...content);
}

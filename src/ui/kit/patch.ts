import { type Content, use } from '../../engine/build';
import { type Props, type Sprite, sprite } from '../../engine/components';
import { changesWithAge, WearsAge } from './age_set';

/**
 * A picture that stretches without its corners: panels, sheets, bars. Those of the kit are "ui/…"; they wear the
 * player's age by themselves.
 */
export function patch(name: string, frame: string, props: Props<Sprite>, ...content: Content[]): Sprite {
  const age = changesWithAge(frame) && use(WearsAge, { first: frame });
  return sprite(name, frame, { type: 'sliced', ...props }, age, ...content);
}

import { type Clip, track } from '../../engine/components';

/** Enlarges a node slightly, again and again, to show that the player can do something there. */
export const beckoning: Clip = {
  name: 'beckoning',
  loop: true,
  tracks: [track('', 'scale', [0, 1, 'sineInOut'], [0.5, 1.12, 'sineInOut'], [1, 1])],
};

import { type Clip, track } from '../../engine/components';

/** Grows a little, again and again: here is something to do. */
export const beckoning: Clip = {
  name: 'beckoning',
  loop: true,
  tracks: [track('', 'scale', [0, 1, 'sineInOut'], [0.5, 1.12, 'sineInOut'], [1, 1])],
};

import type { Clip } from '../../engine/components';

/** Grows a little, again and again: here is something to do. */
export const beckoning: Clip = {
  name: 'beckoning',
  loop: true,
  tracks: ['scaleX', 'scaleY'].map((field) => ({
    field,
    keys: [
      [0, 1, 'sineInOut'],
      [0.5, 1.12, 'sineInOut'],
      [1, 1],
    ],
  })),
};

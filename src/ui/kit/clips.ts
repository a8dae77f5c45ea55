import type { Clip } from '../../engine/components/clip';

/** How pop-ups appear; the shade behind them becomes so dark. */
export const popAnim = (shade: number): Clip => ({
  name: 'ui_pop_anim',
  duration: 0.28,
  tracks: [
    {
      path: 'shade',
      field: 'opacity',
      keys: [
        [0, 0],
        [0.16, shade],
      ],
    },
    {
      path: 'root',
      field: 'scaleX',
      keys: [
        [0, 0.72],
        [0.28, 1, 'linear'],
      ].map(overshoot),
    },
    {
      path: 'root',
      field: 'scaleY',
      keys: [
        [0, 0.72],
        [0.28, 1, 'linear'],
      ].map(overshoot),
    },
    {
      path: 'root',
      field: 'opacity',
      keys: [
        [0, 0],
        [0.1, 255],
      ],
    },
  ],
});

function overshoot(key: (number | string)[]): [number, number, 'backOut'] {
  return [key[0] as number, key[1] as number, 'backOut'];
}

/** The busy sign turns. */
export const loadAnim: Clip = {
  name: 'load_anim',
  duration: 1,
  loop: true,
  tracks: [
    {
      path: 'group/spinner',
      field: 'angle',
      keys: [
        [0, 0],
        [1, -360],
      ],
    },
  ],
};

/** A short message rises and fades. */
export const tipAnim: Clip = {
  name: 'tip',
  duration: 2.3,
  tracks: [
    {
      field: 'y',
      keys: [
        [0, 60],
        [0.22, 120, 'quadOut'],
        [1.85, 136],
        [2.3, 210, 'quadIn'],
      ],
    },
    {
      field: 'scaleX',
      keys: [
        [0, 0.6, 'backOut'],
        [0.22, 1],
      ],
    },
    {
      field: 'scaleY',
      keys: [
        [0, 0.6, 'backOut'],
        [0.22, 1],
      ],
    },
    {
      field: 'opacity',
      keys: [
        [0, 0],
        [0.12, 255],
        [1.9, 255],
        [2.3, 0],
      ],
    },
  ],
};

/** An announcement sweeps in across the screen and out again. */
export const noticeAnim: Clip = {
  name: 'notice',
  duration: 2.2,
  tracks: [
    {
      path: 'root',
      field: 'x',
      keys: [
        [0, -500, 'cubicOut'],
        [0.3, 0],
        [1.9, 0, 'cubicIn'],
        [2.2, 500],
      ],
    },
    {
      path: 'root',
      field: 'opacity',
      keys: [
        [0, 0],
        [0.2, 255],
        [1.9, 255],
        [2.2, 0],
      ],
    },
  ],
};

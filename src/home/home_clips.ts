import type { Clip, ClipKey } from '../engine/components';

/** Hangs in the air and swings. */
export const floating: Clip = {
  name: 'floating',
  duration: 2.4,
  loop: true,
  tracks: [
    {
      path: 'icon',
      field: 'angle',
      keys: [
        [0, -7, 'sineInOut'],
        [1.2, 7, 'sineInOut'],
        [2.4, -7],
      ],
    },
    {
      path: 'icon',
      field: 'y',
      keys: [
        [0, 6, 'sineInOut'],
        [0.6, 14, 'sineInOut'],
        [1.2, 6, 'sineInOut'],
        [1.8, 14, 'sineInOut'],
        [2.4, 6],
      ],
    },
  ],
};

const moves = (name: string, x: ClipKey[], opacity: ClipKey[], turn: ClipKey[]): Clip => ({
  name,
  tracks: [
    { path: 'panel', field: 'x', keys: x },
    { path: 'panel', field: 'opacity', keys: opacity },
    { path: 'button_arrow/icon', field: 'scaleX', keys: turn },
  ],
});

/** Where the right edge of the drawer of feature buttons is, measured from its arrow. */
export const drawerClosed = 680;
const drawerOpen = -46;

/** The drawer: out of sight, sliding in, sliding out. */
export const panelClips: Clip[] = [
  moves('function_arrow_standby_anim', [[0, drawerClosed]], [[0, 0]], [[0, -1]]),
  moves(
    'function_arrow_oepn_anim',
    [
      [0, drawerClosed, 'backOut'],
      [0.35, drawerOpen],
    ],
    [
      [0, 0],
      [0.1, 255],
    ],
    [
      [0, -1],
      [0.2, 1],
    ],
  ),
  moves(
    'function_arrow_back_anim',
    [
      [0, drawerOpen, 'quadIn'],
      [0.25, drawerClosed],
    ],
    [
      [0, 255],
      [0.25, 0],
    ],
    [
      [0, 1],
      [0.2, -1],
    ],
  ),
];

/** A sum that jumps up and fades away. */
export const sumRises: Clip = {
  name: 'sum_rises',
  duration: 1,
  tracks: [
    {
      path: 'anim_root',
      field: 'y',
      keys: [
        [0, 0, 'quadOut'],
        [1, 96],
      ],
    },
    {
      path: 'anim_root',
      field: 'scaleX',
      keys: [
        [0, 0.4, 'backOut'],
        [0.25, 1],
      ],
    },
    {
      path: 'anim_root',
      field: 'scaleY',
      keys: [
        [0, 0.4, 'backOut'],
        [0.25, 1],
      ],
    },
    {
      path: 'anim_root',
      field: 'opacity',
      keys: [
        [0, 255],
        [0.6, 255],
        [1, 0],
      ],
    },
  ],
};

import { type Clip, type ClipKey, track } from '../engine/components';

/** Hangs in the air and swings. */
export const floating: Clip = {
  name: 'floating',
  duration: 2.4,
  loop: true,
  tracks: [
    track('icon', 'angle', [0, -7, 'sineInOut'], [1.2, 7, 'sineInOut'], [2.4, -7]),
    track(
      'icon',
      'y',
      [0, 6, 'sineInOut'],
      [0.6, 14, 'sineInOut'],
      [1.2, 6, 'sineInOut'],
      [1.8, 14, 'sineInOut'],
      [2.4, 6],
    ),
  ],
};

const moves = (name: string, x: ClipKey[], opacity: ClipKey[], turn: ClipKey[]): Clip => ({
  name,
  tracks: [
    track('panel', 'x', ...x),
    track('panel', 'opacity', ...opacity),
    track('button_arrow/icon', 'scaleX', ...turn),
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
    track('anim_root', 'y', [0, 0, 'quadOut'], [1, 96]),
    track('anim_root', 'scale', [0, 0.4, 'backOut'], [0.25, 1]),
    track('anim_root', 'opacity', [0, 255], [0.6, 255], [1, 0]),
  ],
};

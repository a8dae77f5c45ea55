import { type Clip, type ClipKey, track } from '../engine/components';

/** Swings the child "icon" and moves it up and down. */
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

const drawerClip = (name: string, x: ClipKey[], opacity: ClipKey[], arrowScaleX: ClipKey[]): Clip => ({
  name,
  tracks: [
    track('panel', 'x', ...x),
    track('panel', 'opacity', ...opacity),
    track('button_arrow/icon', 'scaleX', ...arrowScaleX),
  ],
});

/** x of the drawer's right edge, relative to `function_root`. */
export const drawerClosed = 680;
const drawerOpen = -46;

/** Clips of the drawer: closed, opening, closing. */
export const panelClips: Clip[] = [
  drawerClip('function_arrow_standby_anim', [[0, drawerClosed]], [[0, 0]], [[0, -1]]),
  drawerClip(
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
  drawerClip(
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

/** Moves a collected amount up and fades it out. */
export const sumRises: Clip = {
  name: 'sum_rises',
  duration: 1,
  tracks: [
    track('anim_root', 'y', [0, 0, 'quadOut'], [1, 96]),
    track('anim_root', 'scale', [0, 0.4, 'backOut'], [0.25, 1]),
    track('anim_root', 'opacity', [0, 255], [0.6, 255], [1, 0]),
  ],
};

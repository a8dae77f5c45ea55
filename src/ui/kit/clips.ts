import { track } from '../../engine/components';
import type { Clip } from '../../engine/components/clip';

/** The animation of an opening pop-up. `shade` is the opacity of the dark background. */
export const popAnim = (shade: number): Clip => ({
  name: 'ui_pop_anim',
  duration: 0.28,
  tracks: [
    track('shade', 'opacity', [0, 0], [0.16, shade]),
    track('root', 'scale', [0, 0.72, 'backOut'], [0.28, 1]),
    track('root', 'opacity', [0, 0], [0.1, 255]),
  ],
});

/** The spinner rotates. */
export const loadAnim: Clip = {
  name: 'load_anim',
  duration: 1,
  loop: true,
  tracks: [track('group/spinner', 'angle', [0, 0], [1, -360])],
};

/** A short message rises and fades. */
export const tipAnim: Clip = {
  name: 'tip',
  duration: 2.3,
  tracks: [
    track('', 'y', [0, 60, 'quadOut'], [0.22, 120], [1.85, 136, 'quadIn'], [2.3, 210]),
    track('', 'scale', [0, 0.6, 'backOut'], [0.22, 1]),
    track('', 'opacity', [0, 0], [0.12, 255], [1.9, 255], [2.3, 0]),
  ],
};

/** An announcement sweeps in across the screen and out again. */
export const noticeAnim: Clip = {
  name: 'notice',
  duration: 2.2,
  tracks: [
    track('root', 'x', [0, -500, 'cubicOut'], [0.3, 0], [1.9, 0, 'cubicIn'], [2.2, 500]),
    track('root', 'opacity', [0, 0], [0.2, 255], [1.9, 255], [2.2, 0]),
  ],
};

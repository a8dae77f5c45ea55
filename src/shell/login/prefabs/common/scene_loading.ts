/*
 * Builds the cover that is shown while scenes change: a full-screen backdrop, and in front of it
 * the chief with a progress bar and a tip. The nodes are made first, then handed to
 * `SceneLoadingUI` together with the two clips, and finally placed under a blocker.
 */
import { assets, FigureAsset } from '../../../../engine/assets';
import { node, use } from '../../../../engine/build';
import {
  type Animation,
  blocker,
  type Clip,
  type ClipTrack,
  clips,
  sprite,
  track,
} from '../../../../engine/components';
import { Figure } from '../../../../engine/figure/figure';
import type { FigureData } from '../../../../engine/figure/figure_data';
import type { Node } from '../../../../engine/node';
import { fullScreen, look, patch, plainText, progressBar } from '../../../../ui/kit';
import { runnerHeight, SceneLoadingUI } from '../../../scene_loading_ui';

const fade = (from: number, to: number, time: number): ClipTrack =>
  track('', 'opacity', [0, from], [time, to]);

// The cover is opaque from the start, because the scene below it changes at once.
const enter: Clip = {
  name: 'scene_loading_enter_anim',
  duration: 0.3,
  tracks: [
    fade(255, 255, 0.3),
    track('front/center', 'y', [0, -90, 'backOut'], [0.3, 0]),
    track('front/center', 'opacity', [0, 0], [0.15, 255]),
  ],
};
/**
 * Starts at 255, the opacity at which `enter` ends, so there is no jump between the two clips.
 */
const leave: Clip = { name: 'scene_loading_leave_anim', duration: 0.25, tracks: [fade(255, 0, 0.25)] };

/** The loading screen between two scenes. Shows the chief, who walks or cheers. */
export default function sceneLoading(): Node {
  const animation = clips(enter, leave);
  const chief = use(Figure);
  // If the bundle or the figure is missing, the chief gets no data, but the screen is still built.
  const figure = assets.getBundle('login')?.loadNow('spine/people/chief', FigureAsset);
  if (figure) chief.setData(figure.data as FigureData);
  // The negative x scale mirrors the figure, and both axes enlarge it 2.4 times.
  const runner = node('runner', { y: runnerHeight, scale: [-2.4, 2.4] }, chief);
  const backdrop = node(
    'backdrop',
    { w: 720, h: 1280 },
    fullScreen(),
    patch('cover', 'ui/white', { w: 720, h: 1280, color: 0x2f7fd1 }, fullScreen()),
    sprite('rays', 'ui/rays', { y: 120, w: 1100, h: 1100, opacity: 46 }),
  );
  const bar = progressBar('bar', { y: -130, w: 480, h: 40, color: 'yellow' });
  const tip = plainText('tip', '', { y: -230, w: 690, h: 90, size: 29, color: look.white });
  // Placed relative to `runnerHeight`, so that it moves along when that constant changes.
  const shadow = sprite('shadow', 'kit/shadow', { y: runnerHeight - 8, w: 190, h: 40 });
  // The names `front` and `center` form the path in the tracks of `enter`. Renaming either node
  // would detach those tracks.
  const front = node('front', {}, node('center', { w: 720, h: 700 }, shadow, runner, bar, tip));
  return blocker(
    'scene_loading',
    { w: 720, h: 1280 },
    fullScreen(),
    animation,
    use(SceneLoadingUI, {
      animation: animation as Animation,
      loadingProcessBar: bar,
      tipLabel: tip,
      skeleton: chief,
      skeletonAnimationArray: ['walk', 'cheer'],
      backdrop,
      front,
    }),
    backdrop,
    front,
  ).node;
}

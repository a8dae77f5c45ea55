/*
 * Builds the node tree of the loading screen: a foot with the progress bar and health notice, and
 * a full-screen splash layer. The bar, label and splash are made first, because the same objects
 * go into the tree and into the fields of LaunchLoadingUI, which drives them.
 */
import { node, use } from '../engine/build';
import { type Clip, clips, sprite, track, Widget } from '../engine/components';
import type { Node } from '../engine/node';
import { fullScreen, look, plainText, progressBar } from '../ui/kit';
import { healthNotice } from './health_notice';
import { LaunchLoadingUI } from './launch_loading_ui';

/** The publisher's picture grows a little, and later fades out. */
const splashGrows: Clip = {
  name: 'splash_grow',
  tracks: [track('splash', 'scale', [0, 0.9, 'quadOut'], [0.75, 1])],
};
const splashFades: Clip = { name: 'splash_fade', tracks: [track('', 'opacity', [0, 255], [0.25, 0])] };

/** The loading screen of the launch. With a manifest, it first updates the game's files. */
export function launchLoading(name: string, manifestUrl = ''): Node {
  const phase = plainText('phase', '', { y: 52, w: 620, h: 44, size: 30, color: look.white });
  // LaunchLoadingUI looks up "Land23" by name and takes its width as the bar's total length. Under
  // another name that length would not be set.
  const bar = progressBar(
    'bar',
    { w: 560, h: 44, color: 'yellow' },
    phase,
    node('Land23', { w: 550, h: 34 }),
  );
  const splash = sprite('splash', '', { w: 560, h: 560 });
  // The order of the clips matters: LaunchLoadingUI plays them by index, 0 to grow and 1 to fade.
  const splashRoot = node(
    'splash_root',
    { w: 720, h: 1280, z: 10 },
    fullScreen(),
    clips(splashGrows, splashFades),
    sprite('paper', 'images/channel/paper', { w: 720, h: 1280 }, fullScreen()),
    splash,
  );
  const foot = node(
    'foot',
    { w: 640, h: 290 },
    use(Widget, { bottom: 16, horizontalCenter: 0 }),
    node('progress', { y: 60 }, bar),
    healthNotice({ y: -60 }),
  );
  return node(
    name,
    { w: 720, h: 1280 },
    fullScreen(),
    use(LaunchLoadingUI, {
      loadingProcessBar: bar,
      splash,
      splashRoot,
      phaseNameLabel: phase,
      manifestUrl,
    }),
    foot,
    splashRoot,
  );
}

import { sAgeConfig } from '../../data/age_config';
import { sHomeManConfig } from '../../data/home_man_config';
import { node } from '../../engine/build';
import { type Clip, type ClipTrack, clips, sprite, track } from '../../engine/components';
import type { Node } from '../../engine/node';
import { playerAge } from '../../ui/owners';

/** The first guardian's people wear the clothes of the current age's guardian. All others keep their own. */
function clothes(path: string): string {
  const first = sHomeManConfig.getEntry(1)!;
  const present = sHomeManConfig.getEntry(sAgeConfig.getEntry(playerAge())?.homeManID) ?? first;
  if (path === first.man1) return present.man1;
  return path === first.man2 ? present.man2 : path;
}

/** A person on the home map, with clips for standing and for walking to the front, to the back and sideways. */
export function walker(path: string): Node {
  const picture = clothes(path).replace('prefabs', 'images');
  const view = (name: string): Node =>
    node(
      name,
      { active: name === 'front' },
      ...['leg1', 'leg2'].map((leg, i) =>
        sprite(leg, `${picture}/leg`, { x: i ? 7 : -7, y: 20, anchor: [0.5, 1] }),
      ),
      sprite('body', `${picture}/${name === 'back' ? 'back' : 'front'}`, { y: 12, anchor: [0.5, 0] }),
    );
  return node(
    'customer',
    {},
    sprite('shadow', 'kit/shadow', { w: 64, h: 26 }),
    node(
      'animation',
      {},
      clips(
        standing,
        walking('animation1', 'back'),
        walking('animation2', 'side'),
        walking('animation3', 'front'),
      ),
      view('front'),
      view('back'),
      view('side'),
    ),
  );
}

const views = ['front', 'back', 'side'];

const show = (shown: string): ClipTrack[] => views.map((view) => track(view, 'active', [0, view === shown]));

const standing: Clip = {
  name: 'animation0',
  duration: 1.6,
  loop: true,
  tracks: [
    ...show('front'),
    track('front/body', 'scaleY', [0, 1, 'sineInOut'], [0.8, 1.04, 'sineInOut'], [1.6, 1]),
    track('front/leg1', 'y', [0, 20]),
    track('front/leg2', 'y', [0, 20]),
  ],
};

/** The body moves up and down and rocks. In the side view the legs swing, otherwise they are lifted in turn. */
function walking(name: string, view: string): Clip {
  const swing = (from: number): ClipTrack['keys'] => [
    [0, from, 'sineInOut'],
    [0.25, -from, 'sineInOut'],
    [0.5, from],
  ];
  const lift = (first: number, then: number): ClipTrack['keys'] => [
    [0, 20 + first, 'sineInOut'],
    [0.25, 20 + then, 'sineInOut'],
    [0.5, 20 + first],
  ];
  const legs: ClipTrack[] =
    view === 'side'
      ? [track(`${view}/leg1`, 'angle', ...swing(32)), track(`${view}/leg2`, 'angle', ...swing(-32))]
      : [track(`${view}/leg1`, 'y', ...lift(6, 0)), track(`${view}/leg2`, 'y', ...lift(0, 6))];
  return {
    name,
    duration: 0.5,
    loop: true,
    tracks: [
      ...show(view),
      ...legs,
      track(
        `${view}/body`,
        'y',
        [0, 12, 'quadOut'],
        [0.125, 16, 'quadIn'],
        [0.25, 12, 'quadOut'],
        [0.375, 16, 'quadIn'],
        [0.5, 12],
      ),
      track(`${view}/body`, 'angle', ...swing(3)),
    ],
  };
}

/*
 * Builds the full-screen scene that celebrates a new age, with one clip for its arrival and one
 * for its departure. The clips address nodes by path, such as `root/people/man0`, so the names in
 * the tree and in the tracks must stay equal. `AgeUpgradeEffectUI` receives the animation, the
 * button and the empty sprites and labels. Touches are blocked by `BlockInput` for as long as the
 * scene is there.
 */
import { confetti, confettiTracks } from '../../../economy/confetti';
import { popUp } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { BlockInput, type Clip, figure, playing, sprite, track } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, fullScreen, look, patch, plainText, text } from '../../../ui/kit';
import { AgeUpgradeEffectUI } from '../../age_upgrade_effect_ui';

/**
 * The indexes form the node names `man0` to `man4`, both in the tracks and in the tree.
 */
const people = [0, 1, 2, 3, 4];
const peopleWidth = 112;

/** The people jump up from behind the sheet one after another, and then hop twice. */
const cheering = people.map((i): Clip['tracks'][number] => {
  // Each person starts 0.12 seconds after the previous one. The last starts at 2.38 and lands at
  // 3.37, just inside the 3.4 seconds of the clip; more people or a longer delay need a longer
  // duration.
  const start = 1.9 + i * 0.12;
  // Keys are time, value and easing, in ascending time. The first person rises from 1.9 to 2.25,
  // hops to 26 at 2.47 and 2.77, and is back at 0 at 2.89.
  return track(
    `root/people/man${i}`,
    'y',
    [0, -150],
    [start, -150, 'backOut'],
    [start + 0.35, 0],
    ...[0.45, 0.75].flatMap((after): [number, number, 'quadOut' | 'quadIn'][] => [
      [start + after, 0, 'quadOut'],
      [start + after + 0.12, 26, 'quadIn'],
    ]),
    [start + 0.99, 0],
  );
});

/** Starts with the white screen of `age_upgrade_pre_effect`, shows the new home map, and then the texts. */
const arriving: Clip = {
  name: 'age_upgrade_effect_anim',
  duration: 3.4,
  tracks: [
    track('white', 'opacity', [0, 255], [0.15, 255, 'quadOut'], [0.9, 0]),
    track('root', 'opacity', [0, 255]),
    track('shade', 'opacity', [0, 0], [1, 0], [1.4, 205]),
    popUp('root/emblem', 1, 0.4),
    popUp('root/label_title', 1.2, 0.4),
    popUp('root/label_name', 1.4, 0.4),
    popUp('root/declaration', 1.6, 0.4),
    track('root/people', 'opacity', [0, 0], [1.89, 0], [1.9, 255]),
    ...cheering,
    popUp('root/button_determine', 2.4, 0.4),
    ...confettiTracks('confetti', 0.3),
  ],
};

/**
 * Begins with the opacities at which the arrival ends, 255 for `root` and 205 for `shade`, so
 * nothing jumps when the clips change. `white` needs no track, as it is at 0 since second 0.9.
 */
const leaving: Clip = {
  name: 'age_upgrade_effect_leave_anim',
  duration: 0.4,
  tracks: [track('root', 'opacity', [0, 255], [0.35, 0]), track('shade', 'opacity', [0, 205], [0.4, 0])],
};

export default function ageUpgradeEffect(): Node {
  const icon = sprite('icon', '', { w: 230, h: 230 });
  const name = plainText('label_name', '', {
    y: 136,
    w: 600,
    h: 110,
    size: 92,
    color: look.gold,
    outline: 0x9a3d0a,
  });
  const desc = plainText('label_desc', '', { y: 28, w: 500, h: 110, size: 32, even: true });
  const promise = plainText('label_promise', '', {
    y: -84,
    w: 510,
    h: 80,
    size: 28,
    color: look.good,
    even: true,
  });
  const confirm = button('button_determine', {
    y: -428,
    w: 300,
    h: 108,
    text: 'ui.labelButtonDetermineName',
    sound: 'reward',
  });
  // Centred around x = 0, at -224, -112, 0, 112 and 224. The tracks change only `y` of each
  // person, so these positions remain.
  const men = people.map((i) =>
    sprite(`man${i}`, '', { x: (i - (people.length - 1) / 2) * peopleWidth, w: 150, h: 150 }),
  );
  const light = figure('light', { scale: 1.2, defaultAnimation: 'animation' });
  // One animation holds both clips. It is attached to the outer node, from which the track paths
  // start, and is also passed to `AgeUpgradeEffectUI`.
  const anim = playing(arriving, leaving);
  const made = node(
    'age_upgrade_effect',
    { w: 720, h: 1280 },
    fullScreen(),
    use(BlockInput),
    anim,
    patch('shade', 'ui/white', { w: 720, h: 1280, color: 0x1c0d26, opacity: 205 }, fullScreen()),
    confetti('confetti'),
    node(
      'root',
      {},
      node('emblem', { y: 330 }, light, icon),
      text('label_title', 'ui.labelAgeAdvancedTipsBt', {
        y: 530,
        w: 640,
        h: 64,
        size: 50,
        color: look.white,
      }),
      name,
      node('people', { y: -18 }, men),
      patch(
        'declaration',
        'ui/sheet',
        { y: -214, w: 590, h: 290 },
        text('caption', 'ui.labelAgeAdvancedDescBt', { y: 106, size: 32, color: look.heading }),
        desc,
        promise,
      ),
      confirm,
    ),
    patch('white', 'ui/white', { w: 720, h: 1280, opacity: 0 }, fullScreen()),
  );
  made.addComponent(
    use(AgeUpgradeEffectUI, {
      anim,
      confirmButton: confirm,
      iconSprite: icon,
      nameLabel: name,
      descLabel: desc,
      promiseLabel: promise,
      light,
      people: men,
    }),
  );
  return nameForGuide(made, made, confirm);
}

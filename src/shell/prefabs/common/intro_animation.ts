/*
 * Builds the opening story as one long clip over stacked full-screen scenes. The `scenes` table
 * drives everything: start times, opacity and zoom tracks, caption times and sound calls are
 * computed from it when the module loads. `introAnimation` then creates the nodes that these
 * tracks address by path, such as `scene1/frame/picture`, so node names and track paths must
 * change together. The `Beginning` component receives the animation, both buttons and the list of
 * sounds.
 */
import type { AudioId } from '../../../data/audio_config';
import { node, use } from '../../../engine/build';
import {
  type Animation,
  blocker,
  type Clip,
  type ClipTrack,
  clips,
  sprite,
  track,
} from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { fullScreen, look, patch, plainText, text, touchable } from '../../../ui/kit';
import { AudioPlayer } from '../../../ui/widgets/audio_player';
import { Cover } from '../../../ui/widgets/cover';
import { Beginning } from '../../beginning';

/** A picture of the intro with its captions. */
interface Scene {
  picture: string;
  seconds: number;
  captions: string[];
  /** Played when the picture appears. */
  sound?: AudioId;
}

/**
 * A caption line is opaque 1.2 seconds after its scene starts, plus 2 seconds for each earlier
 * line. Two lines need 3.2 seconds; a third would need 5.2, so a scene of 5 seconds would already
 * be fading out.
 */
const scenes: Scene[] = [
  {
    picture: 'intro/planet',
    seconds: 5,
    captions: ['很久以前，一颗蓝色的星球上，', '有群人不爱洗澡，爱看星星。'],
    sound: 'descend',
  },
  {
    picture: 'intro/fire',
    seconds: 5,
    captions: ['他们刚刚学会了生火，', '还不知道轮子该是圆的。'],
    sound: 'beginningBonfire',
  },
  {
    picture: 'intro/stars',
    seconds: 5.5,
    captions: ['“那颗红星星，能去看看吗？”', '酋长，带我们出发吧！'],
    sound: 'cyclone',
  },
];

const captionTime = 0.5;
const total = scenes.reduce((sum, scene) => sum + scene.seconds, 0);

/**
 * Neighbouring scenes cross-fade for 0.6 seconds. The second scene begins at 5 and lasts 5
 * seconds: it is invisible until 5, opaque from 5.6 to 10 and gone at 10.6, while the third fades
 * in from 10. The first scene is opaque from time 0, and the last keeps 255 so that no empty
 * background appears at the end.
 */
function sceneTracks({ seconds, captions }: Scene, index: number, begin: number): ClipTrack[] {
  const path = `scene${index}`;
  const isLast = index === scenes.length - 1;
  const end = begin + seconds;
  return [
    track(
      path,
      'opacity',
      [0, begin ? 0 : 255],
      [begin, begin ? 0 : 255],
      [begin + 0.6, 255],
      [end, 255],
      [end + 0.6, isLast ? 255 : 0],
    ),
    track(`${path}/frame/picture`, 'scale', [begin, 1], [end + 0.6, 1.12]),
    ...captions.map((_, line): ClipTrack => {
      // The second line of the second scene starts at 5 + 0.7 + 2 = 7.7 and is opaque at 8.2.
      const shown = begin + 0.7 + line * 2;
      return track(`${path}/caption${line}`, 'opacity', [0, 0], [shown, 0], [shown + captionTime, 255]);
    }),
  ];
}

/**
 * Sum of the seconds of the earlier scenes: 0, 5 and 10 here.
 */
const starts = scenes.map((_, i) => scenes.slice(0, i).reduce((sum, scene) => sum + scene.seconds, 0));

const intro: Clip = {
  name: 'intro_animation_anim',
  duration: total,
  tracks: scenes.flatMap((scene, i) => sceneTracks(scene, i, starts[i])),
  calls: [
    // Played as music, so that the music of the home base replaces it.
    { time: 0, method: 'playMusic', args: ['beginningBGM'] },
    ...scenes.flatMap(({ sound }, i) =>
      sound ? [{ time: starts[i], method: 'playEffect', args: [sound] }] : [],
    ),
  ],
};

/**
 * Separate from `intro`, which leaves its last scene opaque; the fade-out of 0.7 seconds exists
 * only in this clip.
 */
const end: Clip = {
  name: 'intro_animation_end_anim',
  duration: 0.7,
  tracks: [track('', 'opacity', [0, 255], [0.7, 0])],
};

/**
 * The opacities set on the nodes equal the first keys of the tracks: 255 for the first scene, 0
 * for the others and for the captions.
 */
export default function introAnimation(): Node {
  const animation: Animation = clips(intro, end);
  const close = touchable(
    'close',
    { w: 720, h: 1280, sound: '', z: 20 },
    fullScreen(),
    text('label', 'ui.clickClose', { y: -560, size: 34, color: look.gold }),
  );
  // Has a higher `z` than `close`, which is as large as the screen and would otherwise lie over
  // this button.
  const skip = touchable(
    'skip',
    { x: 250, y: 560, w: 180, h: 76, sound: '', z: 30 },
    patch('back', 'ui/chip', { w: 170, h: 60 }),
    text('label', 'ui.buttonSkipBeginning', { w: 150, h: 44, size: 28, color: look.white }),
  );
  return blocker(
    'intro_animation',
    { w: 720, h: 1280 },
    fullScreen(),
    animation,
    use(AudioPlayer),
    use(Beginning, {
      animation,
      buttonClose: close,
      buttonSkip: skip,
      sounds: scenes.flatMap(({ sound }) => sound ?? []),
    }),
    patch('night', 'ui/white', { w: 720, h: 1280, color: 0x0d1030 }, fullScreen()),
    scenes.map(({ picture, captions }, i) =>
      node(
        `scene${i}`,
        { w: 720, h: 1280, opacity: i ? 0 : 255 },
        fullScreen(),
        // The clip enlarges the picture within its frame, which covers the screen.
        node('frame', { w: 720, h: 1600 }, use(Cover), sprite('picture', picture, { w: 720, h: 1600 })),
        captions.map((line, at) =>
          plainText(`caption${at}`, line, {
            y: -392 - at * 76,
            w: 690,
            h: 68,
            size: 50,
            color: look.white,
            opacity: 0,
          }),
        ),
      ),
    ),
    close,
    skip,
  ).node;
}

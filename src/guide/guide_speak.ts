import { popUp } from '../economy/reward_motion';
import { node, use } from '../engine/build';
import { type Clip, clips, figure, playing, Widget } from '../engine/components';
import { fullScreen, look, patch, plainText, text, touchable } from '../ui/kit';
import { GuideSpeakUI } from './guide_speak_ui';

const appear: Clip = { name: 'guide_dialog_box_anim', duration: 0.3, tracks: popUp('box', 0, 0.28) };

const beckoning: Clip = {
  name: 'beckoning',
  duration: 1.2,
  loop: true,
  tracks: [
    {
      field: 'opacity',
      keys: [
        [0, 255, 'sineInOut'],
        [0.6, 130, 'sineInOut'],
        [1.2, 255],
      ],
    },
  ],
};

/** The girl of the tribe and her speech bubble. */
export function guideSpeak(): GuideSpeakUI {
  const anim = clips(appear);
  const girl = figure('character', { x: -262, y: -84, scale: [-1.2, 1.2] });
  const words = plainText('label_speak', '', {
    ...{ x: 34, y: -26, w: 424, size: 32, anchor: [0, 1] },
    ...{ overflow: 'resizeHeight', align: 'left', verticalAlign: 'top' },
  });
  const tip = patch(
    'press_tip',
    'ui/chip',
    { w: 262, h: 42 },
    use(Widget, { bottom: -48, right: 8 }),
    playing(beckoning),
    text('label', 'guide.tapToGoOn', { size: 25, color: look.white }),
  );
  const box = patch('box', 'ui/sheet', { x: -150, y: 90, w: 492, h: 180, anchor: [0, 1] }, words, tip);
  const tap = touchable('tap', { w: 720, h: 1280, sound: '' }, fullScreen());
  const place = use(Widget, { top: 122, horizontalCenter: 0 });
  const view = use(GuideSpeakUI, {
    animation: anim,
    nodeSpeakContent: box.node,
    labelSpeakContent: words,
    skeleton: girl,
    buttonClick: tap,
    nodePressTip: tip.node,
    place,
    figure: 'spine/people/guide',
  });
  node(
    'guide_speak',
    { w: 720, h: 1280, active: false },
    fullScreen(),
    view,
    tap,
    node('dialog', { w: 720, h: 260 }, place, anim, girl, box),
  );
  return view;
}

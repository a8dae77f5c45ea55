/*
 * Builds the nodes of the speech panel and returns the `GuideSpeakUI` that holds references to
 * them. The root starts inactive: `GuideUI` first passes the text to `show`, then activates the
 * root, which plays the pop-up clip. The letters start to appear once that clip has finished.
 */
import { popUp } from '../economy/reward_motion';
import { node, use } from '../engine/build';
import { type Clip, clips, figure, mask, playing, track, Widget } from '../engine/components';
import { fullScreen, look, patch, plainText, text, touchable } from '../ui/kit';
import { GuideSpeakUI } from './guide_speak_ui';

export const guideFigure = 'spine/people/guide';

/**
 * `GuideSpeakUI.onEnable` plays this clip by its name, and the track finds the panel by the node
 * name `box`, so these names must change together.
 */
const appear: Clip = { name: 'guide_dialog_box_anim', duration: 0.3, tracks: [popUp('box', 0, 0.28)] };

const beckoning: Clip = {
  name: 'beckoning',
  duration: 1.2,
  loop: true,
  tracks: [track('', 'opacity', [0, 255, 'sineInOut'], [0.6, 130, 'sineInOut'], [1.2, 255])],
};

const width = 690;
/** Width of the guide character, at the left of the panel. */
const portrait = 206;

/** The speech panel: the guide character and her text. */
export function guideSpeak(): GuideSpeakUI {
  const anim = clips(appear);
  const girl = figure('character', { x: 20, y: -112, scale: [-1.02, 1.02] });
  // The mask is taller than the panel, so that the character's head can be above the panel.
  const bust = mask(
    'bust',
    { x: (portrait - width) / 2 + 4, w: portrait, h: 260, anchor: [0.5, 0], radius: 22 },
    use(Widget, { bottom: 8 }),
    girl,
  );
  // The width is 690 - 206 - 36 = 448, room for 14 full-width letters of size 32, which matches
  // `maxLineLength`. The anchor is at the top left, so more lines grow downwards, and `reset`
  // sizes the panel from the label's height.
  const words = plainText('label_speak', '', {
    ...{ x: portrait - width / 2 + 8, w: width - portrait - 36, size: 32, anchor: [0, 1] },
    ...{ overflow: 'resizeHeight', align: 'left', verticalAlign: 'top' },
  });
  const tip = text(
    'press_tip',
    'guide.tapToGoOn',
    { size: 24, color: look.heading },
    use(Widget, { bottom: 14, right: 24 }),
    playing(beckoning),
  );
  const box = patch('box', 'ui/sheet', { w: width, h: 172 }, bust, words, tip);
  const tap = touchable('tap', { w: 720, h: 1280, sound: '' }, fullScreen());
  const place = use(Widget, { bottom: 16, horizontalCenter: 0 });
  const view = use(GuideSpeakUI, {
    animation: anim,
    nodeSpeakContent: box.node,
    labelSpeakContent: words,
    skeleton: girl,
    buttonClick: tap,
    nodePressTip: tip.node,
    place,
    figure: guideFigure,
  });
  node(
    'guide_speak',
    { w: 720, h: 1280, active: false },
    fullScreen(),
    view,
    tap,
    node('dialog', { w: width, h: 172 }, place, anim, box),
  );
  return view;
}

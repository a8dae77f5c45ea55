/*
 * Builds the node tree of the overlay and passes its nodes to one `GuideUI`, which later switches
 * them on and off, fills in the text and starts the clips. Two separate trees surround a target:
 * one darkens the screen outside its hole, the other blocks touches outside its own. The lock
 * screen, the panels, the tip and the skip button are layered above both.
 */
import { popUp } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import {
  BlockInput,
  type Clip,
  clips,
  mask,
  playing,
  sprite,
  track,
  Widget,
} from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, fullScreen, look, patch, plainText, text, tipAnim } from '../../../ui/kit';
import { guideSpeak } from '../../guide_speak';
import { GuideUI } from '../../guide_ui';

/** Large enough to cover the screen from any position. */
const everywhere = { w: 6000, h: 6000 };
/** How much larger the frame is than the framed node. */
const addSize = { width: 28, height: 28 };

/**
 * Shrinks a frame to its normal size within 0.32 seconds, so one of 100 starts at 190.
 * `GuideUI.playClip` waits for the end of this clip on `clip_display` and keeps the screen locked
 * until then.
 */
const closeIn: Clip = {
  name: 'close_in',
  tracks: [track('', 'scale', [0, 1.9, 'cubicOut'], [0.32, 1])],
};

/** How far a finger reaches into the frame. */
const fingertip = { x: 30, y: 10 };

/** A finger for each side and corner of the frame. */
const sides: [name: string, x: number, y: number][] = [
  ['top', 0, 1],
  ['top_right', 1, 1],
  ['right', 1, 0],
  ['bottom_right', 1, -1],
  ['bottom', 0, -1],
  ['bottom_left', -1, -1],
  ['left', -1, 0],
  ['top_left', -1, 1],
];

/**
 * Moves only the child `hand`, because a widget places the finger's root. That root is rotated, so
 * the 16 units run along the finger's own axis on whichever side it is.
 */
const tapping: Clip = {
  name: 'tapping',
  duration: 0.8,
  loop: true,
  tracks: [track('hand', 'y', [0, 0, 'sineInOut'], [0.4, -16, 'sineInOut'], [0.8, 0])],
};

/**
 * The signs choose the edges for the widget, and 0 centres that axis: `top_right` gets top 10 and
 * right 30. The angle turns the finger towards the frame: `bottom` gives 0 and still points up,
 * `top` gives 180 and points down.
 */
function finger([side, x, y]: (typeof sides)[number]): Node {
  const pin = {
    ...(y ? { [y > 0 ? 'top' : 'bottom']: fingertip.y } : { verticalCenter: 0 }),
    ...(x ? { [x > 0 ? 'right' : 'left']: fingertip.x } : { horizontalCenter: 0 }),
  };
  return node(
    `finger_click_${side}`,
    // The picture of the finger points up.
    { w: 1, h: 1, angle: (Math.atan2(x, -y) * 180) / Math.PI },
    use(Widget, pin),
    playing(tapping),
    sprite('hand', 'kit/finger', { anchor: [0.36, 0.92], w: 96, h: 96 }),
  );
}

/** The overlay of the tutorial, see `GuideUI`. */
export default function guideUi(): Node {
  const frame = (name: string) => patch(name, 'images/guide/frame', { w: 100, h: 100 }, clips(closeIn)).node;
  const clipDisplayDecorateNode = frame('clip_display_decorate');
  const { node: clipDisplayNode } = mask(
    'clip_display',
    { w: 100, h: 100, inverted: true, radius: 26 },
    clips(closeIn),
    sprite('shade', 'ui/white', { ...everywhere, color: 0x1c0d26, opacity: 150 }),
  );
  const clipDisplayRootNode = node('clip_display_root', {}, clipDisplayNode, clipDisplayDecorateNode);

  const fingers = sides.map(finger);
  // 14 more on each side makes the ring 28 larger than its parent, so 100 becomes 128.
  const around = use(Widget, { top: -14, bottom: -14, left: -14, right: -14 });
  const clipClickDecorateNode = node(
    'clip_click_decorate',
    { w: 100, h: 100 },
    clips(closeIn),
    patch('ring', 'images/guide/frame', { w: 128, h: 128 }, around),
  );
  const clipClickNode = node('clip_click', { w: 100, h: 100 }, fingers);
  const clipClickBG = node('clip_click_bg', everywhere, use(BlockInput, { hole: clipClickNode }));
  const clipClickRootNode = node('clip_click_root', {}, clipClickBG, clipClickDecorateNode, clipClickNode);

  const noClipClickNode = node('noclip_click_screen', { w: 720, h: 1280 }, fullScreen(), use(BlockInput));
  const words = plainText('label_text', '', { y: 0, w: 520, h: 64, size: 36 });
  const tapHint = text('label_tap', 'guide.tapToGoOn', { y: -78, size: 28, color: look.white });
  const panelNode = node(
    'text_panel',
    {},
    clips({ name: 'text_panel', tracks: [popUp('sheet', 0.1)] }),
    patch('sheet', 'ui/sheet', { w: 580, h: 96 }, words, tapHint),
  );
  const clickOutAreaTipNode = node(
    'click_out_area_tip',
    { w: 420, h: 64 },
    clips(tipAnim),
    patch('back', 'ui/chip', { w: 420, h: 64 }),
    text('label', 'guide.outside', { size: 32, color: look.white }),
  );
  const skipButton = button('button_skip', {
    w: 200,
    h: 70,
    color: 'grey',
    text: 'ui.labelJumpSkipName',
  });
  skipButton.node.addComponent(use(Widget, { top: 20, right: 20 }));
  const speak = guideSpeak();
  // Steps choose decorations by their index in `decorateNodeArray`: 0 to 7 are the fingers in the
  // order of `sides`, 8 is the text panel. `speak` comes after `noClipClickNode`, because a speech
  // step locks the screen while its panel still needs touches.
  return node(
    'guide_ui',
    { w: 720, h: 1280 },
    fullScreen(),
    use(GuideUI, {
      clipDisplayRootNode,
      clipDisplayNode,
      clipDisplayDecorateNode,
      clipDisplayAddSize: addSize,
      clipClickRootNode,
      clipClickNode,
      clipClickBG,
      clipClickDecorateNode,
      noClipClickNode,
      clickOutAreaTipNode,
      decorateNodeArray: [...fingers, panelNode],
      panelNode,
      tapHintNode: tapHint.node,
      textLabelArray: [words],
      skipButton,
      speakUI: speak,
    }),
    clipDisplayRootNode,
    clipClickRootNode,
    noClipClickNode,
    panelNode,
    speak,
    clickOutAreaTipNode,
    skipButton,
  );
}

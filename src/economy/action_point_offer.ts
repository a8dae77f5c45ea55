import { use } from '../engine/build';
import { sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { button, closeButton, look, noThanks, patch, plainText, popFrame, text } from '../ui/kit';
import { AddActionPointUI } from './add_action_point_ui';

/** The offer of action points. `declines` puts a plain "no, thanks" below it in place of the close button. */
export function actionPointOffer(declines: boolean): Node {
  const times = plainText('times', '', { x: 92, y: -36, w: 100, h: 46, size: 34, color: look.good });
  const confirm = button('button_determine', {
    y: declines ? -176 : -200,
    w: 360,
    h: 108,
    color: 'yellow',
    text: 'ui.labelDetermineAd',
    way: true,
  });
  const close = closeButton({ x: 284, y: 296, z: 30, sound: 'buttonClick' });
  const ui = use(AddActionPointUI, {
    adConfirmButton: confirm,
    closeButton: declines ? undefined : close,
    timesLabel: times,
    encourageIconUI: confirm.way,
  });
  return popFrame(
    'tl_add_tips_bottom',
    { title: 'currency.actionPoint', w: 620, h: 640, close: false, shadeCloses: true },
    ui,
    patch('well', 'ui/well', { y: 104, w: 520, h: 214 }),
    sprite('icon', 'images/main/main76', { x: -160, y: 104, w: 168, h: 168 }),
    text('offer', 'ui.labelTlTips2', { x: 84, y: 104, w: 290, h: 120, size: 32 }),
    text('times_title', 'ui.labelTlTips3', { x: -66, y: -36, w: 230, h: 46, size: 30 }),
    times,
    text('hint', 'ui.labelTlTips4', { y: -90, w: 524, h: 40, size: 27, color: look.softInk }),
    confirm,
    declines ? noThanks(-268) : close,
  );
}

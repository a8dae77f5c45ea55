/*
 * Builds the dialog that shows a reward and offers to double it. Icon and count start empty and
 * the fragment mark starts hidden, because `DoubleEncourageMessageBoxUI` receives references to
 * them and sets them for the actual reward. The same objects are then placed in the frame.
 */
import { node, use } from '../../../engine/build';
import { row, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, plainText, popFrame } from '../../../ui/kit';
import { DoubleEncourageMessageBoxUI } from '../../double_encourage_message_box_ui';

export default function doubleEncourageMessageBox(): Node {
  const icon = sprite('icon', '', { y: 24, w: 230, h: 230 });
  // Centred at (92, 92) with a size of 60, the mark reaches 122, slightly beyond the icon's corner
  // at 115.
  const fragment = sprite('fragment', 'ui/fragment', { x: 92, y: 92, w: 60, h: 60, active: false });
  const count = plainText('count', '', { y: -112, w: 260, size: 44, color: look.white });
  // No x here, because the row places the buttons: two of 262 with a spacing of 22 take 546 of the
  // frame's 620.
  const buttons = { w: 262, h: 100 };
  const plain = button('cancel', { ...buttons, text: 'ui.labelDoubleEncourageMessageBoxButton' });
  const double = button('confirm', {
    ...buttons,
    color: 'yellow',
    text: 'ui.labelDoubleEncourageMessageBoxButtonName',
    way: true,
  });
  return popFrame(
    'double_encourage_message_box',
    { title: 'ui.labelGetGoodsTips', w: 620, h: 620, close: false },
    use(DoubleEncourageMessageBoxUI, {
      cancelButton: plain,
      confirmButton: double,
      rewardIconSprite: icon,
      rewardCountLabel: count,
      fragmentNode: fragment.node,
      encourageIconUI: double.way,
    }),
    patch('sheet', 'ui/quality3', { y: 54, w: 536, h: 344 }),
    node('reward', { y: 76 }, sprite('rays', 'ui/rays', { y: 18, w: 350, h: 350 }), icon, fragment, count),
    // If the reward can't be doubled, only `plain` is visible, in the middle.
    row('buttons', { y: -206, h: 100, spacingX: 22, resize: 'container' }, plain, double),
  );
}

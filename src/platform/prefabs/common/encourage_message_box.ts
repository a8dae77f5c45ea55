/*
 * Builds the box that asks whether the player wants to take an offer. The labels and buttons are
 * created first, because they are needed twice: as children of the frame and as references for
 * `EncourageMessageBoxUI`, which fills in the empty message.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button, patch, plainText, popFrame } from '../../../ui/kit';
import { EncourageMessageBoxUI } from '../../encourage_message_box_ui';

export default function encourageMessageBox(): Node {
  const message = plainText('text', '', { w: 460, h: 170, size: 34, wrap: true, even: true });
  // Shared by both buttons. At x = -132 and 132 with a width of 236, they leave a gap of 28 in the
  // middle.
  const buttons = { y: -142, w: 236, h: 96 };
  const cancel = button('cancel', { ...buttons, x: -132, color: 'blue', text: 'ui.labelButtonNoThanks' });
  const confirm = button('confirm', {
    ...buttons,
    x: 132,
    color: 'yellow',
    text: 'ui.labelDetermine',
    way: true,
  });
  return popFrame(
    'encourage_message_box',
    { title: 'ui.labelTips', w: 600, h: 460, close: false },
    use(EncourageMessageBoxUI, {
      cancelButton: cancel,
      confirmButton: confirm,
      textLabel: message,
      encourageIconUI: confirm.way,
    }),
    patch('sheet', 'ui/sheet', { y: 34, w: 516, h: 212 }, message),
    cancel,
    confirm,
  );
}

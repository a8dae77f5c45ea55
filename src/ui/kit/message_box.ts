/*
 * Builds one pop-up for both messages and questions, with a lone confirm button and a row of two
 * buttons in the same place. The finished parts are handed to a `MessageBoxUI` on the box.
 */
import { node, use } from '../../engine/build';
import { row } from '../../engine/components';
import type { Node } from '../../engine/node';
import { MessageBoxUI } from '../message_box_ui';
import { button } from './button';
import { look } from './look';
import { closeButton, popFrame } from './pop_frame';
import { plainText } from './text';

/** A message with the button 确定, or a question with 确定 and 取消. The close button means 取消. */
export function messageBox(name: string): Node {
  const [w, h] = [600, 450];
  // `plain` must be given, because `button` creates a label only for a text or a key, and the
  // labels of both confirm buttons are passed on below.
  const buttons = { plain: '', w: 220, h: 96 };
  // The message spans y from -65 to 125. That leaves room for the caption, which begins at 132,
  // and for the buttons, which end at -78.
  const message = plainText('text', '', { y: 30, w: w - 110, h: 190, size: 34, even: true });
  const caption = plainText('caption', '', { y: 158, w: w - 180, h: 52, size: 40, color: look.heading });
  const confirm = button('confirm', buttons);
  const lone = button('confirm2', { ...buttons, w: 260 });
  const cancel = button('cancel', { w: 220, h: 96, text: 'ui.labelCancel', color: 'blue' });
  const close = closeButton({ x: w / 2 - 26, y: h / 2 - 24, sound: 'buttonClick' });
  const box = popFrame(
    name,
    { w, h, close: false },
    caption,
    message,
    row('row_ok_cancel', { y: -126, spacingX: 36, resize: 'container' }, cancel, confirm),
    node('row_ok', { y: -126 }, lone),
    close,
  );
  box.addComponent(
    use(MessageBoxUI, {
      captionLabelNode: caption.node,
      textLabelNode: message.node,
      confirmButton: confirm,
      confirmButton2: lone,
      closeButton: close,
      cancelButton: cancel,
      labelConfirmName: [confirm.label, lone.label],
    }),
  );
  return box;
}

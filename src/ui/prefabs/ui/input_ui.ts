/*
 * Builds a pop-up with a title, a text field, a message line and two buttons. `InputUI` gets
 * references to these five parts, and the same parts are also passed as content, which adds them
 * to the panel.
 */
import { use } from '../../../engine/build';
import { editBox } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { InputUI } from '../../input_ui';
import { button, look, patch, plainText, popFrame } from '../../kit';

export default function inputUI(): Node {
  const title = plainText('title', '', { y: 132, w: 460, h: 50, size: 36 });
  const message = plainText('message', '', { y: -32, w: 460, h: 36, size: 26, color: look.bad });
  const field = editBox('editbox', {
    w: 460,
    h: 76,
    y: 40,
    size: 32,
    margin: 22,
    color: look.ink,
    placeholder: 'Enter text here...',
  });
  // Index 0 puts the background before the children that the field already has.
  field.node.insertChild(patch('background', 'ui/well', { w: 460, h: 76 }).node, 0);
  const ok = button('ok', { plain: 'OK', x: 120, y: -118, w: 210 });
  const cancel = button('cancel', { plain: 'Cancel', color: 'blue', x: -120, y: -118, w: 210 });
  // `close: false` also stops a tap beside the panel from closing the pop-up, as `shadeCloses`
  // defaults to it.
  return popFrame(
    'input_ui',
    { w: 580, h: 430, close: false },
    use(InputUI, {
      labelTitle: title,
      labelMessage: message,
      editbox: field,
      buttonConfirm: ok,
      buttonCancel: cancel,
    }),
    title,
    field,
    message,
    cancel,
    ok,
  );
}

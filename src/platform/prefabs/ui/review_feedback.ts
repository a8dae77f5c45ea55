/*
 * Builds the feedback form around a text field with room for 300 characters. The field is handed
 * to `ReviewFeedbackUI`, which reads it when the confirm button is clicked.
 */
import { use } from '../../../engine/build';
import { editBox } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, popFrame, text } from '../../../ui/kit';
import { ReviewFeedbackUI } from '../../review_feedback_ui';

export default function reviewFeedback(): Node {
  const content = editBox('content', {
    w: 510,
    h: 270,
    size: 30,
    margin: 20,
    multiline: true,
    maxLength: 300,
    autofocus: true,
    color: look.ink,
  });
  // Text of several lines should start at the upper edge of the field. The label must already
  // exist here, which the `!` takes for granted.
  content.textLabel!.verticalAlign = 'top';
  const feedbackUI = use(ReviewFeedbackUI, { contentEditBox: content });
  return popFrame(
    'review_feedback',
    { title: 'ui.reviewFeedbackBtName', w: 620, h: 620 },
    feedbackUI,
    text('tip', 'ui.reviewFeedbackTip', { y: 196, w: 520, size: 32 }),
    patch('sheet', 'ui/well', { y: 18, w: 536, h: 300 }, content),
    button('confirm', {
      y: -212,
      w: 320,
      h: 96,
      text: 'ui.reviewFeedbackConfirm',
      onClick: () => feedbackUI.onClickConfirmButton(),
    }),
  );
}

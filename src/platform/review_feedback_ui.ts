/*
 * Sends the text of the feedback form to the publisher and closes the form.
 */
import { Component } from '../engine/component';
import type { EditBox } from '../engine/components/edit_box';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { Publisher } from './owners';

/** The form for feedback. */
export class ReviewFeedbackUI extends Component {
  contentEditBox!: EditBox;

  onClickConfirmButton(): void {
    const text = this.contentEditBox.text.trim();
    // Empty input isn't sent. The thanks appear only if the publisher accepted the text, but the
    // form closes in all cases.
    if (text && sGViewModel.getModule(Publisher).sendFeedback(text)) {
      sGViewModel.getModule(VMUI).addMessageTip(i18n.t('ui.reviewFeedbackThanks'));
    }
    sGNode.destoryNode(this.node);
  }
}

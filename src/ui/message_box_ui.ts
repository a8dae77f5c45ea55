import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Node } from '../engine/node';
import { sGLog } from '../framework/g_log';
import { sGNode } from './g_node';
import { i18n } from './i18n';
import { MB_OK, MB_OKCANCEL } from './message_box_type';

export { MB_OK, MB_OKCANCEL };

/** A message box with one or two buttons. */
export class MessageBoxUI extends Component {
  closeButton: Button | null = null;
  cancelButton: Button | null = null;
  /** Shown beside the cancel button. */
  confirmButton: Button | null = null;
  /** Shown when there is no cancel button. */
  confirmButton2: Button | null = null;
  captionLabelNode: Node | null = null;
  textLabelNode: Node | null = null;
  /** The node whose first clip is played when the box opens. Null means the component's own node. */
  uiAnimation: Node | null = null;
  /** Labels with the text of the confirm button. */
  labelConfirmName: Label[] = [];
  defaultLabelConfirmName = 'message.confirm';

  private type = MB_OK;
  private caption = ' ';
  private text = '';
  private callback?: (confirmed: boolean) => void;
  private confirmName?: string;
  private answered = false;

  static open(): boolean {
    return false;
  }

  init(
    type: number,
    caption: string | undefined,
    text: string,
    callback?: ((confirmed: boolean) => void) | null,
    labelConfirmName?: string,
  ): boolean {
    this.type = type;
    this.caption = caption ?? ' ';
    this.text = text;
    this.callback = callback ?? undefined;
    this.confirmName = labelConfirmName;
    return true;
  }

  override onLoad(): void {
    for (const button of [this.confirmButton, this.confirmButton2])
      button?.node.on('click', this.confirm, this);
    for (const button of [this.cancelButton, this.closeButton]) button?.node.on('click', this.cancel, this);
  }

  override onEnable(): void {
    sGLog.debug('messagebox ui onEnable');
    if (this.caption) sGNode.setLabel(this.captionLabelNode, this.caption);
    if (this.text) sGNode.setLabel(this.textLabelNode, this.text);
    const canRefuse = this.type === MB_OKCANCEL;
    showRow(this.confirmButton2, !canRefuse);
    showRow(this.confirmButton, canRefuse);
    if (this.cancelButton) this.cancelButton.node.active = canRefuse;
    sGNode.playAnimation(this.uiAnimation ?? this.node);
    for (const label of this.labelConfirmName) {
      label.text = i18n.t(this.confirmName ?? this.defaultLabelConfirmName);
    }
  }

  private confirm(): void {
    this.answer(true);
  }

  private cancel(): void {
    this.answer(false);
  }

  private answer(confirmed: boolean): void {
    // Two fingers can tap both buttons in the same frame.
    if (this.answered) return;
    this.answered = true;
    sGNode.destoryNode(this.node);
    this.callback?.(confirmed);
  }
}

/** Shows or hides a button and its parent row. */
function showRow(button: Button | null, visible: boolean): void {
  if (!button) return;
  button.node.active = visible;
  if (button.node.parent) button.node.parent.active = visible;
}

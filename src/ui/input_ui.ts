import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { EditBox } from '../engine/components/edit_box';
import type { Label } from '../engine/components/label';
import { sGNode } from './g_node';

/** A dialog in which the player enters one line of text. */
export class InputUI extends Component {
  labelTitle: Label | null = null;
  labelMessage: Label | null = null;
  editbox: EditBox | null = null;
  buttonConfirm: Button | null = null;
  buttonCancel: Button | null = null;

  private title = '';
  private callback?: (text: string | undefined) => void;

  /** `callback` gets the entered text and must close the dialog, or gets undefined when the player cancels. */
  init(title: string, callback?: (text: string | undefined) => void): boolean {
    this.title = title;
    this.callback = callback;
    return true;
  }

  setErrorMessage(text: string): void {
    if (this.labelMessage) this.labelMessage.text = text;
  }

  override onLoad(): void {
    if (this.labelTitle) this.labelTitle.text = this.title;
    this.setErrorMessage('');
    this.buttonConfirm?.node.on('click', this.confirm, this);
    this.buttonCancel?.node.on('click', this.cancel, this);
  }

  private confirm(): void {
    this.callback?.(this.editbox?.text);
  }

  private cancel(): void {
    this.callback?.(undefined);
    if (this.node.isValid) sGNode.destoryNode(this.node);
  }
}

/*
 * Collects a name and a phone number and passes them, trimmed, to a confirmation dialog. This
 * dialog stays open until the callback runs.
 */
import { Component } from '../engine/component';
import type { Button, EditBox } from '../engine/components';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { VMSfyy } from './vm_sfyy';

/** The dialog in which the player signs up with his name and phone number. */
export class SfyyCommitUI extends Component {
  playerNameEditBox!: EditBox;
  phoneNumberEditBox!: EditBox;
  commitButton!: Button;

  override onLoad(): void {
    this.commitButton.node.on('click', this.commit, this);
  }

  override update(): void {
    // Checked on each frame, so the button follows the typing. Text of spaces only counts as
    // empty.
    this.commitButton.interactable = this.fields.every((text) => text);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  private get fields(): [name: string, phone: string] {
    return [this.playerNameEditBox.text.trim(), this.phoneNumberEditBox.text.trim()];
  }

  private commit(): void {
    const [name, phone] = this.fields;
    // The node may already be gone when the callback runs.
    sGViewModel
      .getModule(VMSfyy)
      .openCommitConfirmUI(name, phone, () => this.node && sGNode.destoryNode(this.node));
  }
}

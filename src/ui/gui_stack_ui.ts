import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { GUITopUI } from './gui_top_ui';

/** Z-order of the first dialog, higher than that of all nodes in a screen's layout. */
const firstDialogZ = 1000;

/** A full screen with its open pop-ups. */
export class GUIStackUI extends Component {
  private dialogs: Node[] = [];
  private nextZ = firstDialogZ;

  addDialog(dialog: Node): void {
    this.forgetDestroyed();
    if (!this.dialogs.length) this.nextZ = firstDialogZ;
    this.dialogs.push(dialog);
    this.node.addChild(dialog, this.nextZ++);
  }

  removeDialog(dialog: Node): void {
    this.dialogs = this.dialogs.filter((d) => d !== dialog);
  }

  hasDialog(): boolean {
    this.forgetDestroyed();
    return this.dialogs.length > 0;
  }

  clearAllDialog(): void {
    const open = this.dialogs;
    this.dialogs = [];
    for (const dialog of open) dialog.destroy();
  }

  /** The newest open pop-up or, without one, this screen. */
  getTopUI(): GUITopUI | null {
    this.forgetDestroyed();
    return (this.dialogs.at(-1) ?? this.node).getComponent(GUITopUI);
  }

  /** Removes pop-ups whose nodes were destroyed directly. */
  private forgetDestroyed(): void {
    if (this.dialogs.some((d) => !d.isValid)) this.dialogs = this.dialogs.filter((d) => d.isValid);
  }
}

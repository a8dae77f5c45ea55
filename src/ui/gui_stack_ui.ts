import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { GUITopUI } from './gui_top_ui';

/** Dialogs stand above whatever a screen's layout puts on top. */
const firstDialogZ = 1000;

/** A full screen; holds the pop-ups that are open on it, oldest first. */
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

  /** The newest open pop-up, else this screen. */
  getTopUI(): GUITopUI | null {
    this.forgetDestroyed();
    return (this.dialogs.at(-1) ?? this.node).getComponent(GUITopUI);
  }

  /** A pop-up may go with its node without telling anybody. */
  private forgetDestroyed(): void {
    if (this.dialogs.some((d) => !d.isValid)) this.dialogs = this.dialogs.filter((d) => d.isValid);
  }
}

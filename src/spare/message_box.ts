/*
 * Shows a message and reports the clicked button as true or false. The click handlers read
 * `callback` only when clicked, so `init` may come before or after `start`, and calling it again
 * replaces the callback.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';

/** The old message box. It doesn't close itself. The game uses `MessageBoxUI`. */
export class MessageBox extends Component {
  lab_message: Label | null = null;
  btn_cancel: Button | null = null;
  btn_confirm: Button | null = null;
  private callback?: (confirmed: boolean) => void;

  init(message: string, callback?: (confirmed: boolean) => void): void {
    if (this.lab_message) this.lab_message.text = message;
    this.callback = callback;
  }

  override start(): void {
    this.btn_cancel?.node.on('click', () => this.callback?.(false), this);
    this.btn_confirm?.node.on('click', () => this.callback?.(true), this);
  }
}

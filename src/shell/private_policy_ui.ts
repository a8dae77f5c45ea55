/*
 * Connects the two buttons of the privacy dialog, and on acceptance stores the consent, removes
 * the dialog and informs the caller.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { host } from '../engine/host';
import { ADManager } from '../platform/ad_manager';
import { sGNode } from '../ui/g_node';

/** The dialog with the privacy policy. */
export class PrivatePolicyUI extends Component {
  /**
   * Both buttons must be set before `onLoad`, which uses them without a check.
   */
  buttonMore!: Button;
  buttonAccept!: Button;
  private onAccepted?: () => void;

  init(onAccepted: () => void): void {
    this.onAccepted = onAccepted;
  }

  override onLoad(): void {
    this.buttonMore.node.on('click', () => ADManager.ShowPrivacy(), this);
    this.buttonAccept.node.on('click', this.accept, this);
  }

  /**
   * The consent is stored before the callback runs, so the callback can already read it. Without
   * `init`, the dialog just closes.
   */
  private accept(): void {
    host.storage.setItem('hasPrivatePolicyAccepted', 'true');
    sGNode.destoryNode(this.node);
    this.onAccepted?.();
  }
}

import { Component } from '../engine/component';
import { Label } from '../engine/components/label';

/** An announcement that moves across the screen. */
export class PromoteTipUI extends Component {
  /** True when it stands above or below all dialogs. Any other banner is removed when a dialog opens. */
  isBesideDialogs = false;

  init(text: string): void {
    const label = this.node.getComponentInChildren(Label);
    if (label) label.text = text;
  }
}

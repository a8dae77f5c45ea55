import { Component } from '../engine/component';
import { Label } from '../engine/components/label';

/** An announcement that moves across the screen. */
export class PromoteTipUI extends Component {
  /** True if it doesn't overlap dialogs. Otherwise it is removed when a dialog opens. */
  isBesideDialogs = false;

  init(text: string): void {
    const label = this.node.getComponentInChildren(Label);
    if (label) label.text = text;
  }
}

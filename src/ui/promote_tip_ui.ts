import { Component } from '../engine/component';
import { Label } from '../engine/components/label';

/** An announcement that moves across the screen. */
export class PromoteTipUI extends Component {
  init(text: string): void {
    const label = this.node.getComponentInChildren(Label);
    if (label) label.text = text;
  }
}

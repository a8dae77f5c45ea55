import { Component } from '../engine/component';
import { Label } from '../engine/components/label';

/** A piece of good news that sweeps across the screen. */
export class PromoteTipUI extends Component {
  init(text: string): void {
    const label = this.node.getComponentInChildren(Label);
    if (label) label.text = text;
  }
}

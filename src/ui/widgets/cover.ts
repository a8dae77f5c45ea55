import { Component } from '../../engine/component';

/** Enlarges a backdrop, in its own proportions, until it covers its parent: tablets are wider than phones. */
export class Cover extends Component {
  override onEnable(): void {
    this.settle();
  }

  override settle(): void {
    const { node } = this;
    const { parent } = node;
    if (!parent || !node.width || !node.height) return;
    node.scale = Math.max(1, parent.width / node.width, parent.height / node.height);
  }
}

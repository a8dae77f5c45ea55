import { Component } from '../../engine/component';

/** Scales a background, without changing its proportions, until it covers its parent. */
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

import { Component } from '../../engine/component';

/** Height of the design. */
const designHeight = 1280;

/** Enlarges its node on tall screens, as far as its width allows. */
export class FillHeight extends Component {
  largest = 1;

  override onEnable(): void {
    this.node.parent?.on('size-changed', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    this.node.parent?.off('size-changed', this.fit, this);
  }

  private fit(): void {
    const wanted = (this.node.parent?.height ?? designHeight) / designHeight;
    this.node.scale = Math.min(this.largest, Math.max(1, wanted));
  }
}

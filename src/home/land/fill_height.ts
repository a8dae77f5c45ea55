import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { depthOf } from './depth';

/** Height of the design. */
const designHeight = 1280;
/** Which part of the height that a tall screen adds below its middle moves things apart; the rest is for their texts. */
const moving = 0.75;

/**
 * Enlarges its node on tall screens, as far as its width allows; then what stands on it moves apart. The uppermost stays
 * where it is, so that the land behind it is seen.
 */
export class FillHeight extends Component {
  largest = 1;
  /** What moves apart. */
  standing: Node[] = [];
  private places: number[] = [];

  override onLoad(): void {
    this.places = this.standing.map(({ y }) => y);
  }

  override onEnable(): void {
    this.node.parent?.on('size-changed', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    this.node.parent?.off('size-changed', this.fit, this);
  }

  private fit(): void {
    const wanted = Math.max(1, (this.node.parent?.height ?? designHeight) / designHeight);
    const scale = Math.min(this.largest, wanted);
    this.node.scale = scale;
    const top = Math.max(...this.places);
    const apart = ((wanted - 1) * designHeight * moving) / 2 / (top - Math.min(...this.places));
    this.standing.forEach((each, i) => {
      const place = this.places[i];
      each.y = (place - (top - place) * apart) / scale;
      each.zIndex = depthOf(each.y);
    });
  }
}

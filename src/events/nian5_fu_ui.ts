import { Component } from '../engine/component';
import type { Button, Sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { tween } from '../engine/tween';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { fuTotal, LocalNian } from './local_nian';
import { VMNian } from './vm_nian';

/** Seconds in which the signs fly together. */
const flight = 0.55;

/** Five signs of luck, and the guardian who comes for all of them. */
export class Nian5FuUI extends Component {
  fuSprites!: Sprite[];
  /** What they promise until then. */
  promiseNode!: Node;
  /** What they have become. */
  bigFuNode!: Node;
  mergeButton!: Button;

  override onLoad(): void {
    this.mergeButton.node.on('click', this.merge, this);
  }

  override onEnable(): void {
    this.refresh();
  }

  private refresh(): void {
    const nian = sGGame.localModel.getModule(LocalNian);
    const isMerged = nian.isFuRewardCollected();
    for (const [i, sprite] of this.fuSprites.entries()) {
      sprite.grey = nian.getFuCount() <= i;
      sprite.node.active = !isMerged;
    }
    this.bigFuNode.active = isMerged;
    this.promiseNode.active = !isMerged;
    this.mergeButton.node.active = !isMerged;
    this.mergeButton.interactable = nian.getFuCount() >= fuTotal;
  }

  /** The signs meet in the middle first. */
  private merge(): void {
    this.mergeButton.interactable = false;
    for (const { node } of this.fuSprites) {
      tween(node).to(flight, { x: 0, y: this.bigFuNode.y, angle: 360 }, 'backIn').start();
    }
    this.scheduleOnce(() => sGViewModel.getModule(VMNian).merge5Fu(() => this.refresh()), flight);
  }
}

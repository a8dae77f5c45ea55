import { Component } from '../engine/component';
import type { Button, Sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { tween } from '../engine/tween';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { fuTotal, LocalNian } from './local_nian';
import { VMNian } from './vm_nian';

/** Seconds in which the signs fly to the middle. */
const mergeTime = 0.55;

/** The page with the five signs of luck. The player exchanges them for a guardian. */
export class Nian5FuUI extends Component {
  fuSprites!: Sprite[];
  /** Shows the guardian as the reward. Hidden after the exchange. */
  promiseNode!: Node;
  /** Replaces the five signs after the exchange. */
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

  /** Exchanges the signs after their animation. */
  private merge(): void {
    this.mergeButton.interactable = false;
    for (const { node } of this.fuSprites) {
      tween(node).to(mergeTime, { x: 0, y: this.bigFuNode.y, angle: 360 }, 'backIn').start();
    }
    this.scheduleOnce(() => sGViewModel.getModule(VMNian).merge5Fu(() => this.refresh()), mergeTime);
  }
}

import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { sGNode } from '../ui/g_node';

/** Seconds before it can be closed. */
const duration = 5;

/** The game's own advertisement, for places where no other one plays. */
export class FakeAdUI extends Component {
  closeButton!: Button;
  /** Counts down to the close button. */
  timeLabel!: Label;
  private remain = duration;
  private closed?: () => void;

  /** The callback runs once the player has seen it and goes on. */
  init(closed?: () => void): void {
    this.closed = closed;
  }

  override onLoad(): void {
    this.closeButton.node.on('click', this.close, this);
  }

  override onEnable(): void {
    this.showTime();
  }

  override update(dt: number): void {
    if (this.remain <= 0) return;
    this.remain -= dt;
    this.showTime();
  }

  private showTime(): void {
    const isOver = this.remain <= 0;
    this.timeLabel.text = isOver ? '' : `${Math.ceil(this.remain)}`;
    this.closeButton.node.active = isOver;
  }

  private close(): void {
    sGNode.destoryNode(this.node);
    this.closed?.();
  }
}

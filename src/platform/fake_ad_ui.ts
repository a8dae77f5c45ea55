import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { sGNode } from '../ui/g_node';

/** Seconds until it can be closed. */
const duration = 5;

/** The game's own advertisement. Nothing opens it yet. */
export class FakeAdUI extends Component {
  closeButton!: Button;
  /** Shows the seconds until the close button appears. */
  timeLabel!: Label;
  private remain = duration;
  private closed?: () => void;

  /** `closed` is called when the player closes the advertisement. */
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

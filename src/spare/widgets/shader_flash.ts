/*
 * Tints a node with a colour that fades out over the flash time. The remaining time drives the
 * fade, and the colour from before the flash is kept so that it can be restored at the end or on
 * disabling.
 */
import { Component } from '../../engine/component';
import { DrawnComponent } from '../../engine/components/drawn';

const white = 0xffffff;

/** Makes the node flash in a colour. */
export class ShaderFlash extends Component {
  duration = 0.3;
  /** Strength at the start of the flash, 0 to 1. */
  mix = 0.5;
  color = 0xff0000;
  private flashTime = 0;
  private restColor = white;

  playFlash(duration: number, color: number, mix: number): void {
    this.duration = duration;
    this.color = color;
    this.mix = mix;
    // During a flash the node's colour is already tinted, so a restart must keep the colour stored
    // before.
    if (!this.flashTime) this.restColor = this.node.color;
    this.flashTime = duration;
  }

  override onDisable(): void {
    if (this.flashTime) this.show(1);
    this.flashTime = 0;
  }

  override update(dt: number): void {
    if (!this.flashTime) return;
    this.flashTime = Math.max(0, this.flashTime - dt);
    // With a duration of 0.3 and a mix of 0.5, this starts near 0.5, is 0.225 / 0.3 = 0.75 at half
    // time and ends at 1.
    this.show(Math.abs(this.duration - this.flashTime * this.mix) / this.duration);
  }

  /** `lerp` is 0 for the flash colour and 1 for the node's own colour. */
  private show(lerp: number): void {
    if (!this.node.getComponent(DrawnComponent)) return;
    this.node.color = tint(this.restColor, blend(this.color, white, lerp));
  }
}

const channels = [16, 8, 0];
const blend = (from: number, to: number, part: number): number =>
  channels.reduce((sum, shift) => {
    const a = (from >> shift) & 255;
    const b = (to >> shift) & 255;
    return sum | (Math.round(a + (b - a) * part) << shift);
  }, 0);
const tint = (a: number, b: number): number =>
  channels.reduce(
    (sum, shift) => sum | (Math.round((((a >> shift) & 255) * ((b >> shift) & 255)) / 255) << shift),
    0,
  );

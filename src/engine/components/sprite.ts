import { frames } from '../frames';
import { drawn } from './drawn';

export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';
export type FillType = 'horizontal' | 'vertical' | 'radial';

/** A picture. */
export class Sprite extends drawn({
  /** Path of the picture, such as "images/main/ui137"; empty shows nothing. */
  frame: '',
  /** Path of the picture that is shown as long as the other one is not there. */
  standIn: '',
  /** Drawn in grey, as for things that cannot be used yet. */
  grey: false as boolean,
  /** "sliced" keeps the corners of a nine-patch. */
  type: 'simple' as SpriteType,
  fillType: 'horizontal' as FillType,
  /** Where the filled part begins, 0 to 1; radial: turns from the right, counter-clockwise. */
  fillStart: 0,
  /** Length of the filled part, -1 to 1; negative runs backwards from its start. */
  fillRange: 1,
  /** Middle of a radial fill within the picture, 0 to 1. */
  fillCenterX: 0.5,
  fillCenterY: 0.5,
  /** "natural" gives the node the picture's own size. */
  sizeMode: 'custom' as 'custom' | 'natural',
  /** Adds its colour to what lies below, for light and fire. */
  glow: false as boolean,
}) {
  override attached(): void {
    this.fitNode();
  }

  override onLoad(): void {
    this.fitNode();
  }

  protected override fieldChanged(name: string): void {
    if (name === 'frame' || name === 'sizeMode') this.fitNode();
    super.fieldChanged(name);
  }

  private fitNode(): void {
    if (this.sizeMode !== 'natural') return;
    const info = frames.find(this.frame);
    if (info) this.node?.setSize(info.width, info.height);
  }
}

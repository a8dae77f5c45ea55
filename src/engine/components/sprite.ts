import { frames } from '../frames';
import { drawn } from './drawn';

export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';
export type FillType = 'horizontal' | 'vertical' | 'radial';

/** A picture. */
export class Sprite extends drawn({
  /** Path of the picture, for example "images/main/ui137". Empty shows nothing. */
  frame: '',
  /** Path of a picture that is shown until `frame` is loaded. */
  standIn: '',
  /** Draws the picture grey, as on a disabled button. */
  grey: false as boolean,
  /** "sliced" keeps the corners of a nine-patch. */
  type: 'simple' as SpriteType,
  fillType: 'horizontal' as FillType,
  /** Start of the filled part, 0 to 1. For a radial fill: turns from the right, counter-clockwise. */
  fillStart: 0,
  /** Length of the filled part, -1 to 1. Negative values go backwards from the start. */
  fillRange: 1,
  /** Centre of a radial fill in the picture, 0 to 1. */
  fillCenterX: 0.5,
  fillCenterY: 0.5,
  /** "natural" gives the node the picture's size. */
  sizeMode: 'custom' as 'custom' | 'natural',
  /** Adds its colours to those below (additive blending), for light and fire. */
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

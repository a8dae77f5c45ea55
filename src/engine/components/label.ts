import { drawn } from './drawn';
import { layOutText, type TextLine } from './text_layout';

/**
 * "none": the node gets the size of the text. "clamp": text that doesn't fit is cut off. "shrink": the font gets smaller until all
 * fits. "resizeHeight": the node keeps its width and gets the height of the text.
 */
export type Overflow = 'none' | 'clamp' | 'shrink' | 'resizeHeight';
export type HorizontalAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'center' | 'bottom';

/** A text in the node's colour. The node has the right size as soon as the text is set. */
export class Label extends drawn({
  text: '',
  fontSize: 28,
  bold: false as boolean,
  italic: false as boolean,
  underline: false as boolean,
  /** Path of a font asset. Empty is the game's default font. */
  font: '',
  /** Distance between lines. 0 uses 1.25 times the font size. */
  lineHeight: 0,
  /** Additional space between characters. */
  spacing: 0,
  outlineWidth: 0,
  outlineColor: 0x000000,
  /** Draws the outline grey, as on a disabled button. */
  grey: false as boolean,
  /** Offset of the shadow. 0 in both directions means no shadow. */
  shadowX: 0,
  shadowY: 0,
  shadowColor: 0x000000,
  overflow: 'none' as Overflow,
  /** Breaks lines that are wider than the node. "resizeHeight" always does. */
  wrap: false as boolean,
  /** Makes broken lines about equally long, and breaks at punctuation if possible. */
  even: false as boolean,
  align: 'center' as HorizontalAlign,
  verticalAlign: 'center' as VerticalAlign,
}) {
  /** The drawn lines, with their widths. */
  lines: TextLine[] = [];
  /** The font size after shrinking. */
  shownFontSize = 28;
  /** The distance between lines after shrinking. */
  shownLineHeight = 35;
  private measuring = false;

  override attached(): void {
    this.measure();
  }

  override resized(): void {
    if (this.overflow !== 'none') this.measure();
  }

  protected override fieldChanged(name: string): void {
    this.measure();
    super.fieldChanged(name);
  }

  /** Calculates the lines and sizes. */
  measure(): void {
    if (!this.node || this.measuring) return;
    this.measuring = true;
    const { lines, fontSize, lineHeight, width, height } = layOutText(
      this,
      this.node.width,
      this.node.height,
    );
    this.lines = lines;
    this.shownFontSize = fontSize;
    this.shownLineHeight = lineHeight;
    if (this.overflow === 'none') this.node.setSize(width, height);
    if (this.overflow === 'resizeHeight') this.node.setSize(this.node.width, height);
    this.measuring = false;
  }
}

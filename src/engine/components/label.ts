import { drawn } from './drawn';
import { layOutText, type TextLine } from './text_layout';

/**
 * "none": the node takes the size of the text. "clamp": what does not fit is cut off.
 * "shrink": the letters get smaller until all fits. "resizeHeight": the node keeps its width and takes the height of the text.
 */
export type Overflow = 'none' | 'clamp' | 'shrink' | 'resizeHeight';
export type HorizontalAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'center' | 'bottom';

/** A text in the node's colour. It is measured at once: the node's size is right as soon as the text is set. */
export class Label extends drawn({
  text: '',
  fontSize: 28,
  bold: false as boolean,
  italic: false as boolean,
  underline: false as boolean,
  /** Path of a font asset; empty is the game's own face. */
  font: '',
  /** Distance of two lines; 0 follows the letters' size. */
  lineHeight: 0,
  /** Extra space between letters. */
  spacing: 0,
  outlineWidth: 0,
  outlineColor: 0x000000,
  /** Its edge loses its colour, as on a button that cannot be used yet. */
  grey: false as boolean,
  /** Offset of the shadow; both 0 means none. */
  shadowX: 0,
  shadowY: 0,
  shadowColor: 0x000000,
  overflow: 'none' as Overflow,
  /** Breaks lines that are wider than the node; always so for "resizeHeight". */
  wrap: false as boolean,
  /** Broken lines are about equally long, and end at a pause if there is one. */
  even: false as boolean,
  align: 'center' as HorizontalAlign,
  verticalAlign: 'center' as VerticalAlign,
}) {
  /** The lines as they are drawn, with their widths. */
  lines: TextLine[] = [];
  /** The letters' size as drawn, after shrinking. */
  shownFontSize = 28;
  /** Distance of two lines as drawn. */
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

  /** Finds the lines and their sizes anew. */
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

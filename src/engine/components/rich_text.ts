/*
 * Turns a tagged string into positioned pieces for drawing. parseRichText cuts the string into
 * parts with one style each, breakLines distributes them over lines and measures them, and measure
 * sizes the node and gives each piece its place. This is repeated whenever a field changes.
 */
import { frames } from '../frames';
import { drawn } from './drawn';
import type { HorizontalAlign } from './label';
import { breakLine, textMeasure } from './text_layout';

/** A piece of text in one style, or a picture. `x` is its left edge, `y` the middle of its line. */
export interface RichPiece {
  x: number;
  y: number;
  width: number;
  text: string;
  /** Path of a picture. Empty for text. */
  frame: string;
  /**
   * The font size for text, the height of a line for a picture.
   */
  height: number;
  fontSize: number;
  /** Null means the node's colour. */
  color: number | null;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  outlineColor: number;
  outlineWidth: number;
}

type Style = Omit<RichPiece, 'x' | 'y' | 'width' | 'height' | 'text' | 'frame'>;

/**
 * A text with tags: `<color=#ff8800>`, `<size=30>`, `<b>`, `<i>`, `<u>` and `<outline color=#000000 width=2>` with closing tags,
 * and `<br/>` and `<img src="images/main/ui137"/>`. Unknown tags are shown as text. The node gets the size of the text.
 */
export class RichText extends drawn({
  text: '',
  fontSize: 28,
  font: '',
  /** Distance between lines. 0 uses 1.25 times the font size. */
  lineHeight: 0,
  /** Width at which lines break. 0 doesn't break them. */
  maxWidth: 0,
  align: 'left' as HorizontalAlign,
}) {
  pieces: RichPiece[] = [];

  override attached(): void {
    this.measure();
  }

  protected override fieldChanged(name: string): void {
    this.measure();
    super.fieldChanged(name);
  }

  /** Calculates the lines and sizes. */
  measure(): void {
    if (!this.node) return;
    const lines = this.breakLines(parseRichText(this.text, this.fontSize));
    const lineHeight = this.lineHeight || this.fontSize * 1.25;
    const widths = lines.map((line) => line.reduce((sum, piece) => sum + piece.width, 0));
    const width = this.maxWidth || Math.ceil(Math.max(0, ...widths));
    this.node.setSize(width, Math.ceil(lines.length * lineHeight));
    // Read only after setSize, because the pieces are placed within the new size.
    const box = this.node.contentRect;
    this.pieces = [];
    lines.forEach((line, i) => {
      const rest = width - widths[i];
      let x = box.x + (this.align === 'left' ? 0 : this.align === 'center' ? rest / 2 : rest);
      for (const piece of line) {
        piece.x = x;
        // y points up, so the first line is at the top. Two lines of 35 in a box 70 high have
        // their middles at 52.5 and 17.5.
        piece.y = box.y + box.height - (i + 0.5) * lineHeight;
        x += piece.width;
        this.pieces.push(piece);
      }
    });
  }

  /**
   * `used` is the width already taken on the current line. It carries over between parts, so a
   * change of style in the middle of a line doesn't start a new one.
   */
  private breakLines(parts: RichPart[]): RichPiece[][] {
    const lines: RichPiece[][] = [[]];
    let used = 0;
    const next = (): void => {
      lines.push([]);
      used = 0;
    };
    const add = (part: RichPart, text: string, width: number, height: number): void => {
      lines.at(-1)!.push({ x: 0, y: 0, width, height, text, frame: part.frame, ...part.style });
      used += width;
    };
    for (const part of parts) {
      const { fontSize, bold, outlineWidth } = part.style;
      if (part.frame) {
        const info = frames.find(part.frame);
        const height = this.lineHeight || fontSize * 1.25;
        // Keeps the proportions: a picture of 80 by 40 at font size 28 becomes 70 by 35. Without a
        // known height it is square.
        const width = info?.height ? (info.width * height) / info.height : height;
        // A picture at the start of a line stays there even if it is too wide, as moving it would
        // only leave an empty line.
        if (this.maxWidth && used && used + width > this.maxWidth) next();
        add(part, '', width, height);
        continue;
      }
      const measure = textMeasure({ bold, outlineWidth, font: this.font, spacing: 0 }, fontSize);
      part.text.split('\n').forEach((paragraph, i) => {
        if (i) next();
        const broken = this.maxWidth ? breakLine(paragraph, this.maxWidth, measure, used) : [paragraph];
        broken.forEach((text, j) => {
          // The first fragment continues the current line; each further one starts its own.
          if (j) next();
          if (text) add(part, text, measure(text), fontSize);
        });
      });
    }
    return lines;
  }
}

interface RichPart {
  text: string;
  frame: string;
  style: Style;
}

/**
 * The \b makes `<br/>` match as "br" rather than as "b", and leaves a tag like `<bold>` as text.
 */
const mark = /<(\/?)(color|size|outline|b|i|u|br|img)\b([^<>]*)>/g;

/** Splits a text with tags into parts with one style each. */
export function parseRichText(text: string, fontSize: number): RichPart[] {
  const parts: RichPart[] = [];
  const open: { name: string; before: Style }[] = [];
  let style: Style = {
    fontSize,
    color: null,
    bold: false,
    italic: false,
    underline: false,
    outlineColor: 0,
    outlineWidth: 0,
  };
  let from = 0;
  const push = (content: string, frame = ''): void => {
    // Parts share the style object, so a change of style must replace it, not modify it.
    if (content || frame) parts.push({ text: content, frame, style });
  };
  for (const found of text.matchAll(mark)) {
    const [whole, closing, name, rest] = found;
    push(text.slice(from, found.index));
    from = found.index + whole.length;
    if (name === 'br') push('\n');
    else if (name === 'img') push('', attribute(rest, 'src'));
    else if (closing) {
      const at = open.findLastIndex((each) => each.name === name);
      // Also closes tags opened after the matching one: in `<b><i>x</b>y`, the y is neither bold
      // nor italic. A closing tag without a partner is dropped.
      if (at >= 0) style = open.splice(at)[0].before;
    } else {
      open.push({ name, before: style });
      style = { ...style, ...change(name, rest) };
    }
  }
  push(text.slice(from));
  return parts;
}

function change(name: string, rest: string): Partial<Style> {
  const value = rest
    .replace(/^\s*=\s*/, '')
    .replace(/["']/g, '')
    .trim();
  // An unreadable colour gives null, the node's colour, whereas an unreadable size keeps the
  // surrounding one.
  if (name === 'color') return { color: colorOf(value) };
  if (name === 'size') return Number(value) > 0 ? { fontSize: Number(value) } : {};
  if (name === 'b') return { bold: true };
  if (name === 'i') return { italic: true };
  if (name === 'u') return { underline: true };
  return {
    outlineColor: colorOf(attribute(rest, 'color')) ?? 0,
    outlineWidth: Number(attribute(rest, 'width')) || 1,
  };
}

/**
 * The value ends at a space or the end of the tag, and a closing slash isn't part of it: `
 * src="a/b"/` gives a/b.
 */
const attribute = (rest: string, name: string): string =>
  rest.match(new RegExp(`\\b${name}\\s*=\\s*["']?([^\\s"'>]+?)["']?(?:\\s|/?$)`))?.[1] ?? '';

const named: Record<string, number> = {
  white: 0xffffff,
  black: 0x000000,
  red: 0xff0000,
  green: 0x00ff00,
  blue: 0x0000ff,
  yellow: 0xffff00,
};

/**
 * Names must be in lower case. Two further hex digits are accepted but ignored, so #ff880080
 * equals #ff8800.
 */
function colorOf(text: string): number | null {
  if (text in named) return named[text];
  const hex = text.match(/^#([0-9a-f]{6})(?:[0-9a-f]{2})?$/i)?.[1];
  return hex ? Number.parseInt(hex, 16) : null;
}

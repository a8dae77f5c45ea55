/*
 * Draws labels on canvases and shares the resulting textures between labels that look the same.
 * `take` builds a key from the label's look, finds or draws the picture and counts a use; the
 * returned `release` takes that use back. Pictures without uses stay in `known` and are also
 * listed in `idle`, from which the oldest is destroyed when there are too many.
 */
import { CanvasSource, Texture } from 'pixi.js';
import type { Label } from '../components/label';
import type { Rect } from '../math';
import { cssFont } from './fonts';

/** A text as a picture, and where that stands in its node's space. */
export interface LabelPicture {
  texture: Texture;
  box: Rect;
  uses: number;
}

/** Texts that nobody shows any more are kept for a while: numbers in a fight come again and again. */
const KEPT = 150;

/** Draws texts as sharp as the screen allows; equal texts share one texture. */
export class LabelTextures {
  private readonly known = new Map<string, LabelPicture>();
  private readonly idle = new Set<string>();

  /** Pixels of the screen for each unit of the game. */
  density = 1;

  take(label: Label): { picture: LabelPicture; release: () => void } | null {
    if (!label.lines.some((line) => line.text)) return null;
    const { node } = label;
    const box = node.contentRect;
    // Whatever changes the drawing or its place belongs in this key; otherwise a label would get
    // the picture of a different one.
    const key = JSON.stringify([
      this.density,
      label.overflow === 'clamp' ? [box.width, box.height] : 0,
      [box.x, box.y, box.width, box.height, label.align, label.verticalAlign],
      label.lines.map((line) => line.text),
      [label.shownFontSize, label.shownLineHeight, label.spacing, label.font, node.color],
      [label.bold, label.italic, label.underline],
      [label.outlineWidth, label.outlineColor, label.shadowX, label.shadowY, label.shadowColor],
    ]);
    let picture = this.known.get(key);
    if (!picture) {
      picture = drawLabel(label, box, this.density);
      this.known.set(key, picture);
    }
    picture.uses++;
    // A picture in use must not be in `idle`, or its texture could be destroyed while it is shown.
    this.idle.delete(key);
    const taken = picture;
    return { picture, release: () => this.release(key, taken) };
  }

  private release(key: string, picture: LabelPicture): void {
    // Counts on exactly one release for each `take`.
    if (--picture.uses) return;
    this.idle.add(key);
    if (this.idle.size <= KEPT) return;
    // A set keeps the order of insertion, and a picture taken again goes to the end at its next
    // release. So the first key is the one unused for longest; the 151st idle picture pushes it
    // out.
    const [oldest] = this.idle;
    this.idle.delete(oldest);
    this.known.get(oldest)?.texture.destroy(true);
    this.known.delete(oldest);
  }
}

function drawLabel(label: Label, box: Rect, density: number): LabelPicture {
  const { lines, shownFontSize: size, shownLineHeight: lineHeight, outlineWidth } = label;
  const height = lines.length * lineHeight;
  const width = Math.max(...lines.map((line) => line.width));
  const free = { left: 0, center: 0.5, right: 1 }[label.align];
  const above = { top: 0, center: 0.5, bottom: 1 }[label.verticalAlign];
  // Measured from the box's upper left corner, y downward, as a canvas does.
  const top = (box.height - height) * above;
  // A text 120 wide, centred in a box of 200, starts at 40. A text wider than the box gets a
  // negative start and sticks out.
  const left = (box.width - width) * free;

  const margin = Math.ceil(
    outlineWidth + size * 0.25 + Math.max(Math.abs(label.shadowX), Math.abs(label.shadowY)),
  );
  let area = { x: left - margin, y: top - margin, width: width + 2 * margin, height: height + 2 * margin };
  // The canvas is then just as large as the box, which cuts off whatever reaches beyond it.
  if (label.overflow === 'clamp') area = { x: 0, y: 0, width: box.width, height: box.height };

  const canvas = document.createElement('canvas');
  // Rounding up can make the canvas larger than the area: 50.3 units at density 2 need 101 pixels,
  // or 50.5 units. The returned box therefore uses the canvas's size, or the text would be
  // squeezed.
  canvas.width = Math.max(1, Math.ceil(area.width * density));
  canvas.height = Math.max(1, Math.ceil(area.height * density));
  const pen = canvas.getContext('2d')!;
  pen.scale(density, density);
  pen.translate(-area.x, -area.y);
  pen.font = cssFont({ size, bold: label.bold, family: label.font }, label.italic);
  pen.textBaseline = 'middle';
  pen.lineJoin = 'round';
  if (label.spacing) pen.letterSpacing = `${label.spacing}px`;

  const write = (dx: number, dy: number, ink: string, outline: string): void => {
    lines.forEach((line, i) => {
      // A line's width includes the outline at both ends, so the letters start one outline further
      // in.
      const x = (box.width - line.width) * free + outlineWidth + dx;
      const y = top + (i + 0.5) * lineHeight + dy;
      if (outlineWidth) {
        pen.strokeStyle = outline;
        // A stroke lies half inside the letter, and the fill then covers that half. Twice the
        // width leaves the full outline visible.
        pen.lineWidth = outlineWidth * 2;
        pen.strokeText(line.text, x, y);
      }
      pen.fillStyle = ink;
      pen.fillText(line.text, x, y);
      if (label.underline)
        pen.fillRect(x, y + size * 0.5, line.width - 2 * outlineWidth, Math.max(1, size / 14));
    });
  };
  if (label.shadowX || label.shadowY) {
    const shadow = css(label.shadowColor);
    // Drawn first, so it lies beneath the text. `shadowY` counts upward, the canvas downward,
    // hence the minus.
    write(label.shadowX, -label.shadowY, shadow, shadow);
  }
  write(0, 0, css(label.node.color), css(label.outlineColor));

  const source = new CanvasSource({ resource: canvas, alphaMode: 'premultiply-alpha-on-upload' });
  // Turns y upward again. With a box from −20 to 20, an area starting at −5 and a canvas 50 units
  // high, the lower edge is at −25.
  return {
    texture: new Texture({ source }),
    box: {
      x: box.x + area.x,
      y: box.y + box.height - area.y - canvas.height / density,
      width: canvas.width / density,
      height: canvas.height / density,
    },
    uses: 0,
  };
}

/**
 * Zeros in front keep six digits: 255 becomes "#0000ff".
 */
const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;

import type { Texture, TextureSource } from 'pixi.js';
import type { Rect } from '../math';
import { cssFont } from './fonts';
import type { Corners } from './sprite_shape';
import { type Spot, TextPages } from './text_pages';

/** Text in one style on one line. `x` is its left edge, `y` the middle of its line. */
export interface TextRun {
  text: string;
  x: number;
  y: number;
  /** With the outline. */
  width: number;
  fontSize: number;
  font: string;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  spacing: number;
  color: number;
  outlineWidth: number;
  outlineColor: number;
  shadowX: number;
  shadowY: number;
  shadowColor: number;
}

/** A drawn text: its place in a texture, and its box relative to the node. */
export interface TextPicture {
  texture: Texture;
  corners: Corners;
  box: Rect;
  spot: Spot;
  uses: number;
}

/** Number of unused texts that are kept, because for example the numbers in a battle are often used again. */
const KEPT = 150;

/** Distance of the baseline below the middle of a line, as a part of the font size. Set here because browsers differ. */
const BASELINE = 0.322;

/** Draws texts at the resolution of the screen. Equal texts are drawn once. */
export class TextPictures {
  /** Pixels per unit. */
  density = 1;
  /** Increases when all texts must be drawn again, for example after a font was loaded. */
  edition = 0;
  private readonly pages: TextPages;
  private readonly known = new Map<string, TextPicture>();
  private readonly idle = new Set<string>();

  /** `init` creates a texture on the graphics card. */
  constructor(init: (source: TextureSource) => void) {
    this.pages = new TextPages(init);
  }

  /** Uploads new texts. Call it before the scene is drawn. */
  send(): void {
    this.pages.send();
  }

  /** Returns the drawn text and a function that releases it. Null for an empty text. `clip` cuts off everything outside. */
  take(runs: TextRun[], clip?: Rect): { picture: TextPicture; release: () => void } | null {
    if (!runs.some((run) => run.text.trim())) return null;
    const key = JSON.stringify([this.density, this.edition, clip, runs.map(Object.values)]);
    let picture = this.known.get(key);
    if (!picture) {
      picture = this.draw(runs, clip ?? areaOf(runs));
      this.known.set(key, picture);
    }
    picture.uses++;
    this.idle.delete(key);
    return { picture, release: () => this.release(key) };
  }

  private release(key: string): void {
    if (--this.known.get(key)!.uses) return;
    this.idle.add(key);
    if (this.idle.size <= KEPT) return;
    const [oldest] = this.idle;
    this.idle.delete(oldest);
    this.pages.free(this.known.get(oldest)!.spot);
    this.known.delete(oldest);
  }

  private draw(runs: TextRun[], area: Rect): TextPicture {
    const { density } = this;
    const wide = Math.max(1, Math.ceil(area.width * density));
    const high = Math.max(1, Math.ceil(area.height * density));
    const box = { x: area.x, y: area.y, width: wide / density, height: high / density };
    const spot = this.pages.draw(wide, high, (pen) => {
      pen.scale(density, density);
      write(pen, runs, box);
    });
    const { texture, source } = spot.page;
    const corners: Corners = [
      spot.x / source.width,
      spot.y / source.height,
      (spot.x + wide) / source.width,
      (spot.y + high) / source.height,
    ];
    return { texture, corners, box, spot, uses: 0 };
  }
}

/** The area of all runs, with room for outlines, shadows and long letters. */
function areaOf(runs: TextRun[]): Rect {
  let [left, bottom, right, top] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const run of runs) {
    const room =
      run.fontSize * 0.25 + run.outlineWidth + Math.max(Math.abs(run.shadowX), Math.abs(run.shadowY));
    left = Math.min(left, run.x - room);
    right = Math.max(right, run.x + run.width + room);
    bottom = Math.min(bottom, run.y - run.fontSize / 2 - room);
    top = Math.max(top, run.y + run.fontSize / 2 + room);
  }
  return { x: left, y: bottom, width: right - left, height: top - bottom };
}

function write(pen: CanvasRenderingContext2D, runs: TextRun[], area: Rect): void {
  pen.lineJoin = 'round';
  // The canvas has its origin in the upper left corner.
  const put = (run: TextRun, dx: number, dy: number, ink: number, outline: number): void => {
    const x = run.x + run.outlineWidth + dx - area.x;
    const middle = area.y + area.height - run.y - dy;
    const y = middle + run.fontSize * BASELINE;
    pen.font = cssFont({ size: run.fontSize, bold: run.bold, family: run.font }, run.italic);
    pen.letterSpacing = `${run.spacing}px`;
    if (run.outlineWidth) {
      pen.strokeStyle = css(outline);
      pen.lineWidth = run.outlineWidth * 2;
      pen.strokeText(run.text, x, y);
    }
    pen.fillStyle = css(ink);
    pen.fillText(run.text, x, y);
    if (!run.underline) return;
    const thickness = Math.max(1, run.fontSize / 14);
    pen.fillRect(x, middle + run.fontSize / 2, run.width - 2 * run.outlineWidth, thickness);
  };
  for (const run of runs) {
    if (run.shadowX || run.shadowY) put(run, run.shadowX, run.shadowY, run.shadowColor, run.shadowColor);
  }
  for (const run of runs) put(run, 0, 0, run.color, run.outlineColor);
}

const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;

import { CanvasSource, Texture } from 'pixi.js';
import type { Rect } from '../math';
import { cssFont } from './fonts';

/** Letters of one style on one line, placed in their node's space: the left edge and the line's middle. */
export interface TextRun {
  text: string;
  x: number;
  y: number;
  /** Outline included. */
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

/** A text as a texture, and where that stands in its node's space. */
export interface TextPicture {
  texture: Texture;
  box: Rect;
  uses: number;
}

/** Texts that nobody shows any more are kept for a while: numbers in a fight come again and again. */
const KEPT = 150;

/** Draws texts as sharp as the screen allows; equal texts share one texture. */
export class TextPictures {
  /** Pixels of the screen for each unit of the game. */
  density = 1;
  /** Grows when the same letters look different from now on. */
  edition = 0;
  private readonly known = new Map<string, TextPicture>();
  private readonly idle = new Set<string>();

  /** Answers nothing when there is nothing to read. `clip` cuts off what lies outside of it. */
  take(runs: TextRun[], clip?: Rect): { picture: TextPicture; release: () => void } | null {
    if (!runs.some((run) => run.text.trim())) return null;
    const key = JSON.stringify([this.density, this.edition, clip, runs.map(Object.values)]);
    let picture = this.known.get(key);
    if (!picture) {
      picture = draw(runs, clip ?? areaOf(runs), this.density);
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
    this.known.get(oldest)!.texture.destroy(true);
    this.known.delete(oldest);
  }
}

/** Around all runs, with room for what letters stick out. */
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

function draw(runs: TextRun[], area: Rect, density: number): TextPicture {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.ceil(area.width * density));
  canvas.height = Math.max(1, Math.ceil(area.height * density));
  const width = canvas.width / density;
  const height = canvas.height / density;
  const pen = canvas.getContext('2d')!;
  pen.scale(density, density);
  pen.textBaseline = 'middle';
  pen.lineJoin = 'round';
  // A canvas counts downward from its upper left corner.
  const write = (run: TextRun, dx: number, dy: number, ink: number, outline: number): void => {
    const x = run.x + run.outlineWidth + dx - area.x;
    const y = area.y + height - run.y - dy;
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
    pen.fillRect(x, y + run.fontSize * 0.5, run.width - 2 * run.outlineWidth, Math.max(1, run.fontSize / 14));
  };
  for (const run of runs) {
    if (run.shadowX || run.shadowY) write(run, run.shadowX, run.shadowY, run.shadowColor, run.shadowColor);
  }
  for (const run of runs) write(run, 0, 0, run.color, run.outlineColor);

  const source = new CanvasSource({ resource: canvas, alphaMode: 'premultiply-alpha-on-upload' });
  return { texture: new Texture({ source }), box: { x: area.x, y: area.y, width, height }, uses: 0 };
}

const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;

import { Texture, type TextureSource } from 'pixi.js';
import { PiecedSource } from './pieced_source';
import { Shelves } from './shelves';

/** Pixels. Enough for a line across the screen of any phone. */
const WIDTH = 2048;
const HEIGHT = 512;
/** Uploads the texts when they have this many pixels. Browsers draw them only then, and more would take too long at once. */
const BATCH = 2 ** 14;
/** Transparent pixels between texts, so that they don't mix when they are drawn smaller. */
const MARGIN = 1;

class Page {
  readonly source: PiecedSource;
  readonly texture: Texture;
  readonly shelves: Shelves;
  /** Texts that are drawn but not yet uploaded. */
  drawn: Drawn[] = [];

  constructor(width: number, height: number) {
    this.source = new PiecedSource(width, height);
    this.texture = new Texture({ source: this.source });
    this.shelves = new Shelves(width, height);
  }
}

/** The place of a text in a shared texture. */
export interface Spot {
  page: Page;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A text on the canvas, and its place in the texture. */
interface Drawn {
  spot: Spot;
  fromX: number;
  fromY: number;
}

/**
 * Draws all texts on one canvas, and uploads those of a frame together. A canvas and a texture for each text would take longer than
 * drawing it.
 */
export class TextPages {
  private readonly pages: Page[] = [];
  private readonly canvas = document.createElement('canvas');
  private readonly pen = this.canvas.getContext('2d', { willReadFrequently: true })!;
  private readonly canRead = canRead(this.pen);
  /** Position of the next text on the canvas. Texts are arranged in rows. */
  private x = 0;
  private y = 0;
  private rowHeight = 0;
  private usedWidth = 0;
  /** Pixels of all texts on the canvas. */
  private waiting = 0;

  constructor(private readonly init: (source: TextureSource) => void) {
    this.canvas.width = WIDTH;
    this.canvas.height = HEIGHT;
  }

  /** Calls `paint` to draw a text at the origin. Keeps it until `free` is called. */
  draw(width: number, height: number, paint: (pen: CanvasRenderingContext2D) => void): Spot {
    const spot = this.findRoom(width + MARGIN, height + MARGIN);
    this.makeWay(spot);
    const { pen, x, y } = this;
    pen.save();
    pen.setTransform(1, 0, 0, 1, x, y);
    pen.beginPath();
    pen.rect(0, 0, width, height);
    pen.clip();
    paint(pen);
    pen.restore();
    spot.page.drawn.push({ spot, fromX: x, fromY: y });
    this.x += spot.width;
    this.usedWidth = Math.max(this.usedWidth, this.x);
    this.rowHeight = Math.max(this.rowHeight, spot.height);
    this.waiting += width * height;
    if (this.waiting >= BATCH) this.send();
    return spot;
  }

  free({ page, x, y, width }: Spot): void {
    page.shelves.remove(x, y, width);
    if (!page.shelves.isEmpty || this.pages.length === 1) return;
    this.pages.splice(this.pages.indexOf(page), 1);
    page.texture.destroy(true);
  }

  /** Uploads all texts that were drawn since the last call. */
  send(): void {
    if (!this.waiting) return;
    const { canvas, pen, usedWidth } = this;
    const height = this.y + this.rowHeight;
    // Reads all texts together, because each call copies the canvas.
    const image = this.canRead ? pen.getImageData(0, 0, usedWidth, height) : canvas;
    this.waiting = this.usedWidth = this.x = this.y = this.rowHeight = 0;
    for (const { source, drawn } of this.pages) {
      if (!drawn.length) continue;
      this.init(source);
      source.write(drawn.splice(0).map((text) => ({ ...text.spot, pixels: cut(image, text), fromY: 0 })));
    }
    pen.clearRect(0, 0, usedWidth, height);
  }

  private findRoom(width: number, height: number): Spot {
    for (const page of this.pages) {
      const place = page.shelves.add(width, height);
      if (place) return { page, ...place, width, height };
    }
    const page = new Page(Math.max(WIDTH, width), Math.max(HEIGHT, height));
    this.pages.push(page);
    return { page, ...page.shelves.add(width, height)!, width, height };
  }

  /** Finds the next free place on the canvas. */
  private makeWay({ width, height }: Spot): void {
    const { canvas } = this;
    if (this.x + width > canvas.width) {
      this.x = 0;
      this.y += this.rowHeight;
      this.rowHeight = 0;
    }
    if (this.y + height <= canvas.height && width <= canvas.width) return;
    this.send();
    if (width > canvas.width) canvas.width = width;
    if (height > canvas.height) canvas.height = height;
  }
}

/**
 * False if the browser returns random pixels, as Firefox does with its strongest protection from fingerprinting. Other browsers
 * change colours only a little, which isn't visible.
 */
function canRead(pen: CanvasRenderingContext2D): boolean {
  pen.fillStyle = '#f00';
  pen.fillRect(0, 0, 1, 1);
  const { data } = pen.getImageData(0, 0, 1, 1);
  pen.clearRect(0, 0, 1, 1);
  return [255, 0, 0, 255].every((value, i) => Math.abs(value - data[i]) < 10);
}

/** Copies the pixels of one text. Firefox can't upload a part of larger pixel data, and is slow with a part of an image. */
function cut(
  image: ImageData | HTMLCanvasElement,
  { spot: { width, height }, fromX, fromY }: Drawn,
): Uint8Array | HTMLCanvasElement {
  if (image instanceof HTMLCanvasElement) {
    const piece = Object.assign(document.createElement('canvas'), { width, height });
    piece.getContext('2d', { willReadFrequently: true })!.drawImage(image, -fromX, -fromY);
    return piece;
  }
  const pixels = new Uint8Array(width * height * 4);
  for (let row = 0; row < height; row++) {
    const start = ((fromY + row) * image.width + fromX) * 4;
    pixels.set(image.data.subarray(start, start + width * 4), row * width * 4);
  }
  return pixels;
}

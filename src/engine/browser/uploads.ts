import type { TextureSource } from 'pixi.js';
import type { PiecedSource } from './pieced_source';

/** Pixels in each strip: even a slow phone takes no more than a few milliseconds for so many. */
const STRIP = 2 ** 17;
/** Firefox converts all of an image for each strip that it takes from it, so there it goes as a whole. */
const takesStrips = !CSS.supports('-moz-appearance', 'none');
/** Milliseconds of strips in a row, before frames and touches have their turn. */
const TURN = 5;

/** Brings sheets to the graphics card in strips, one sheet after the other, so that no frame waits for a whole one. */
export class Uploads {
  private last: Promise<unknown> = Promise.resolve();

  /** `init` makes a texture known to the graphics card. */
  constructor(private readonly init: (source: TextureSource) => void) {}

  /** Ends when the texture has all of the image. */
  add(source: PiecedSource, image: ImageBitmap): Promise<void> {
    const done = this.last.then(() => this.send(source, image));
    this.last = done.catch(() => {});
    return done;
  }

  private async send(source: PiecedSource, image: ImageBitmap): Promise<void> {
    const { width, height } = image;
    const rows = takesStrips ? Math.ceil(STRIP / width) : height;
    let turnEnd = performance.now() + TURN;
    for (let y = 0; y < height && !source.destroyed; y += rows) {
      if (performance.now() > turnEnd) {
        await new Promise((resume) => setTimeout(resume));
        turnEnd = performance.now() + TURN;
      }
      const strip = { pixels: image, fromY: y, x: 0, y, width, height: Math.min(rows, height - y) };
      this.init(source);
      source.write([strip], y + rows >= height);
    }
  }
}

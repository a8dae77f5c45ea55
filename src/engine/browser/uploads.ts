import type { TextureSource } from 'pixi.js';
import type { PiecedSource } from './pieced_source';

/** Pixels per strip. A slow phone needs a few milliseconds for them. */
const STRIP = 2 ** 17;
/** False in Firefox, which would convert the whole image for each strip. */
const takesStrips = !CSS.supports('-moz-appearance', 'none');
/** Milliseconds of uploading before it pauses for frames and touches. */
const TURN = 5;

/** Uploads sheets in strips, one sheet after the other, so that no frame has to wait for a whole sheet. */
export class Uploads {
  private last: Promise<unknown> = Promise.resolve();

  /** `init` creates a texture on the graphics card. */
  constructor(private readonly init: (source: TextureSource) => void) {}

  /** Resolves when the whole image is uploaded. */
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

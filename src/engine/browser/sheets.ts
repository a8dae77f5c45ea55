import { ImageSource, Texture } from 'pixi.js';
import { Change } from '../change';
import type { FrameInfo } from '../frames';
import { AbsentError } from '../retry';
import { download } from './download';
import type { NodeView } from './node_view';

/** Seconds between the tries to fetch a sheet: a phone may be in a tunnel. */
const PAUSES = [0.3, 1, 3, 9];

/** Bytes on the graphics card above which sheets are forgotten that nobody shows: small phones end a greedy page. */
const BUDGET = 96 * 2 ** 20;
/** Milliseconds for which a sheet stays after it was last shown: dialogs are closed and opened again. */
const GRACE = 5000;

/** A file full of pictures, on its way to the graphics card. */
export class Sheet {
  /** Null until the file has arrived. */
  texture: Texture | null = null;
  width = 1;
  height = 1;
  /** False as soon as the file has arrived, or could not be had. */
  coming = true;
  /** Why the file could not be had. */
  failure: unknown = null;
  readonly ready: Promise<void>;
  /** What will look different once the sheet has arrived. */
  readonly waiting = new Set<NodeView>();
  /** When it was last asked for or shown. */
  lastUse = performance.now();
  private holders = 0;

  constructor(readonly url: string) {
    this.ready = this.load().then(() => {
      this.coming = false;
    });
  }

  /** Keeps the sheet for something that shows a picture of it; answers how to let go. */
  hold(): () => void {
    this.holders++;
    return () => {
      this.holders--;
      this.lastUse = performance.now();
    };
  }

  get isShown(): boolean {
    return this.holders > 0;
  }

  /** Bytes on the graphics card, the smaller copies included. */
  get bytes(): number {
    return this.texture ? (this.width * this.height * 4 * 4) / 3 : 0;
  }

  forget(): void {
    const source = this.texture?.source as ImageSource | undefined;
    const image = source?.resource as ImageBitmap | undefined;
    this.texture?.destroy(true);
    this.texture = null;
    image?.close();
  }

  /** Where a picture lies in the texture, 0 to 1: left, top, right, bottom. */
  corners(frame: FrameInfo): [number, number, number, number] {
    const { x, y, width, height } = frame.area;
    return [x / this.width, y / this.height, (x + width) / this.width, (y + height) / this.height];
  }

  private async load(): Promise<void> {
    for (const pause of [...PAUSES, 0]) {
      try {
        this.texture = await this.fetchTexture();
        break;
      } catch (error) {
        if (!pause || error instanceof AbsentError) {
          console.error(`[picture] "${this.url}" cannot be shown`, error);
          this.failure = error;
          break;
        }
        await new Promise((later) => setTimeout(later, pause * 1000));
      }
    }
    for (const view of this.waiting) view.source.changed(Change.content);
    this.waiting.clear();
  }

  private async fetchTexture(): Promise<Texture> {
    const file = await (await download(this.url)).blob();
    const resource = await createImageBitmap(file, { premultiplyAlpha: 'premultiply' });
    this.width = resource.width;
    this.height = resource.height;
    // Smaller copies keep small icons clean.
    const source = new ImageSource({ resource, alphaMode: 'premultiplied-alpha', autoGenerateMipmaps: true });
    return new Texture({ source });
  }
}

/** All sheets by their url; each is fetched once, when a picture of it is first needed. */
export class Sheets {
  private readonly known = new Map<string, Sheet>();

  get(url: string): Sheet {
    let sheet = this.known.get(url);
    // What the network lost is fetched anew as long as anybody wants to show it.
    if (!sheet || (sheet.failure && !(sheet.failure instanceof AbsentError))) {
      sheet = new Sheet(url);
      this.known.set(url, sheet);
    }
    sheet.lastUse = performance.now();
    return sheet;
  }

  /** Forgets what nobody has shown for a while, the longest unseen first, until the rest is small enough. */
  tidy(): void {
    let bytes = 0;
    for (const sheet of this.known.values()) bytes += sheet.bytes;
    if (bytes <= BUDGET) return;
    const before = performance.now() - GRACE;
    const unseen = [...this.known.values()].filter(
      (sheet) => sheet.texture && !sheet.isShown && sheet.lastUse < before,
    );
    for (const sheet of unseen.sort((a, b) => a.lastUse - b.lastUse)) {
      if (bytes <= BUDGET) return;
      bytes -= sheet.bytes;
      this.known.delete(sheet.url);
      sheet.forget();
    }
  }

  /** Fails when the sheet cannot be had; nothing when it is there already. */
  load(url: string): Promise<void> | undefined {
    const sheet = this.get(url);
    if (sheet.texture) return undefined;
    return sheet.ready.then(() => {
      if (sheet.failure) throw sheet.failure;
    });
  }

  /** Waits for the sheets that are on their way; false when there are none. */
  async arrived(): Promise<boolean> {
    const coming = [...this.known.values()].filter((sheet) => sheet.coming);
    await Promise.all(coming.map((sheet) => sheet.ready));
    return coming.length > 0;
  }
}

import { Texture } from 'pixi.js';
import { Change } from '../change';
import type { FrameInfo } from '../frames';
import { AbsentError, severalTimes } from '../retry';
import { download } from './download';
import type { NodeView } from './node_view';
import { PiecedSource } from './pieced_source';

/** Seconds between the tries to fetch a sheet: a phone may be in a tunnel. */
const PAUSES = [0.3, 1, 3, 9];

/** Bytes above which sheets are forgotten that nobody shows: small phones end a page that takes much more. */
const BUDGET = 80 * 2 ** 20;
/** Bytes that a sheet on its way will take, more or less. */
const USUAL_SIZE = 8 * 2 ** 20;
/** Milliseconds between two looks at what can be forgotten. */
const TIDY_INTERVAL = 1000;
/** Milliseconds for which a sheet stays after it was last shown: dialogs are closed and opened again. */
const GRACE = 5000;

/** Brings an image to the graphics card, as a texture. */
export type Upload = (source: PiecedSource, image: ImageBitmap) => Promise<void>;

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
  /** The graphics card has lost what was still on its way there. */
  private isLost = false;

  constructor(
    readonly url: string,
    private readonly upload: Upload,
  ) {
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
    this.texture?.destroy(true);
    this.texture = null;
  }

  /** The graphics card has lost the texture: fetches the image anew for all who show it. */
  async renew(): Promise<void> {
    this.isLost = this.coming;
    let image: ImageBitmap | null = null;
    while (this.texture && !image) image = await severalTimes(() => this.fetchImage()).catch(() => null);
    if (!this.texture || !image) return;
    const source = this.texture.source as PiecedSource;
    source.unload();
    await this.give(source, image);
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
        if (this.isLost) void this.renew();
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
    const image = await this.fetchImage();
    this.width = image.width;
    this.height = image.height;
    // Smaller copies keep small icons clean.
    const levels = Math.floor(Math.log2(Math.max(image.width, image.height))) + 1;
    const source = new PiecedSource(image.width, image.height, levels);
    await this.give(source, image);
    return new Texture({ source });
  }

  private async fetchImage(): Promise<ImageBitmap> {
    // A download takes a moment to begin, and a battle needs twenty: not all of them within one frame.
    await new Promise((resume) => setTimeout(resume));
    const file = await (await download(this.url)).blob();
    return createImageBitmap(file, { premultiplyAlpha: 'premultiply' });
  }

  /** Puts an image on the graphics card, and keeps no copy of it: that would take nearly as much memory again. */
  private async give(source: PiecedSource, image: ImageBitmap): Promise<void> {
    await this.upload(source, image);
    image.close();
  }
}

/** All sheets by their url; each is fetched once, when a picture of it is first needed. */
export class Sheets {
  private readonly known = new Map<string, Sheet>();
  private tidied = 0;
  /** Files that were fetched for later, into the browser's own store. */
  private readonly stored = new Set<string>();

  constructor(private readonly upload: Upload) {}

  get(url: string): Sheet {
    let sheet = this.known.get(url);
    // What the network lost is fetched anew as long as anybody wants to show it.
    if (!sheet || (sheet.failure && !(sheet.failure instanceof AbsentError))) {
      sheet = new Sheet(url, this.upload);
      this.known.set(url, sheet);
    }
    sheet.lastUse = performance.now();
    return sheet;
  }

  private get bytes(): number {
    let sum = 0;
    for (const sheet of this.known.values()) sum += sheet.bytes;
    return sum;
  }

  /** Whether it can be drawn at once. */
  has(url: string): boolean {
    return !!this.known.get(url)?.texture;
  }

  /** For what may be wanted soon. Where it would push out others, only its file is fetched. */
  prefetch(url: string): void {
    if (this.known.has(url) || this.stored.has(url)) return;
    const coming = [...this.known.values()].filter((sheet) => sheet.coming).length;
    if (this.bytes + (coming + 1) * USUAL_SIZE <= BUDGET) {
      this.get(url);
      return;
    }
    this.stored.add(url);
    download(url)
      .then((file) => file.blob())
      .catch(() => this.stored.delete(url));
  }

  /** Fetches a sheet, and keeps it however long nobody shows it; answers how to let go. */
  keep(url: string): () => void {
    return this.get(url).hold();
  }

  /** Forgets what nobody has shown for a while, the longest unseen first, until the rest is small enough. */
  tidy(): void {
    const now = performance.now();
    if (now - this.tidied < TIDY_INTERVAL) return;
    this.tidied = now;
    let { bytes } = this;
    if (bytes <= BUDGET) return;
    const before = now - GRACE;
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

  /** Brings everything back after the graphics card has lost it, mostly from the browser's own store. */
  renew(): void {
    for (const sheet of this.known.values()) void sheet.renew();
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

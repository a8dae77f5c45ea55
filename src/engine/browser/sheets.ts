import { Texture } from 'pixi.js';
import { Change } from '../change';
import type { FrameInfo } from '../frames';
import { AbsentError } from '../retry';
import { absent, download, RefusedError } from './download';
import { isGamePage } from './new_version';
import type { NodeView } from './node_view';
import { PiecedSource } from './pieced_source';

/** Seconds between the attempts to download a sheet. */
const PAUSES = [0.3, 1, 3, 9];

/** Bytes. Above it, unused sheets are removed, because small phones close a page that uses much more. */
const BUDGET = 80 * 2 ** 20;
/** Estimated bytes of a sheet that is still loading. */
const USUAL_SIZE = 8 * 2 ** 20;
/** Milliseconds between two calls of `tidy` that do something. */
const TIDY_INTERVAL = 1000;
/** Milliseconds for which an unused sheet stays, because dialogs are often opened again. */
const GRACE = 5000;

/** Uploads an image to a texture. */
export type Upload = (source: PiecedSource, image: ImageBitmap) => Promise<void>;

/** A file with many pictures (an atlas), and its texture. */
export class Sheet {
  /** Null until the file is loaded. */
  texture: Texture | null = null;
  width = 1;
  height = 1;
  /** True until `ready` resolves. */
  coming = true;
  /** The error, if the file couldn't be loaded. */
  failure: unknown = null;
  /** Resolves when the file is loaded, couldn't be loaded, or was refused by the server three times. */
  readonly ready: Promise<void>;
  /** Views that must be drawn again when the sheet is loaded. */
  readonly waiting = new Set<NodeView>();
  /** When it was last requested or shown, in milliseconds. */
  lastUse = performance.now();
  private holders = 0;
  /** True if the graphics context was lost while the sheet was loading. */
  private isLost = false;

  constructor(
    readonly url: string,
    private readonly upload: Upload,
  ) {
    this.ready = new Promise<void>((goOn) => void this.load(goOn).then(goOn)).then(() => {
      this.coming = false;
    });
  }

  /** Keeps the sheet in memory. Returns a function that releases it. */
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

  /** Bytes on the graphics card, with mipmaps. */
  get bytes(): number {
    return this.texture ? (this.width * this.height * 4 * 4) / 3 : 0;
  }

  forget(): void {
    this.texture?.destroy(true);
    this.texture = null;
  }

  /** Loads and uploads the image again after a lost graphics context. */
  async renew(): Promise<void> {
    this.isLost = !this.texture;
    const image = await this.fetchAgain();
    if (!this.texture || !image) return;
    const source = this.texture.source as PiecedSource;
    source.unload();
    await this.give(source, image);
  }

  /** Position of a picture in the texture, 0 to 1: left, top, right, bottom. */
  corners(frame: FrameInfo): [number, number, number, number] {
    const { x, y, width, height } = frame.area;
    return [x / this.width, y / this.height, (x + width) / this.width, (y + height) / this.height];
  }

  /** Calls `goOn` early if the server refuses the file, because it may not exist. */
  private async load(goOn: () => void): Promise<void> {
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
        if (error instanceof RefusedError && pause > 1) goOn();
        await wait(pause);
      }
    }
    for (const view of this.waiting) view.source.changed(Change.content);
    this.waiting.clear();
  }

  private async fetchTexture(): Promise<Texture> {
    const image = await this.fetchImage();
    this.width = image.width;
    this.height = image.height;
    // Mipmaps make small icons look smooth.
    const levels = Math.floor(Math.log2(Math.max(image.width, image.height))) + 1;
    const source = new PiecedSource(image.width, image.height, levels);
    await this.give(source, image);
    return new Texture({ source });
  }

  /** Tries until it succeeds. Null if the file doesn't exist any more, or the sheet isn't needed. */
  private async fetchAgain(): Promise<ImageBitmap | null> {
    for (let tries = 0; this.texture; tries++) {
      try {
        return await this.fetchImage();
      } catch (error) {
        if (error instanceof AbsentError) break;
        await wait(PAUSES[tries] ?? PAUSES.at(-1));
      }
    }
    return null;
  }

  private async fetchImage(): Promise<ImageBitmap> {
    // Starting a download takes time, and a battle needs twenty. So each one starts in its own task.
    await new Promise((resume) => setTimeout(resume));
    const file = await (await download(this.url)).blob();
    try {
      return await createImageBitmap(file, { premultiplyAlpha: 'premultiply' });
    } catch (error) {
      throw isGamePage(await file.text()) ? absent(this.url) : error;
    }
  }

  /** Uploads an image, and then frees its memory. */
  private async give(source: PiecedSource, image: ImageBitmap): Promise<void> {
    await this.upload(source, image);
    image.close();
  }
}

const wait = (seconds: number): Promise<void> => new Promise((later) => setTimeout(later, seconds * 1000));

/** All sheets by their URL. Each is loaded when one of its pictures is first needed. */
export class Sheets {
  private readonly known = new Map<string, Sheet>();
  private tidied = 0;
  /** URLs of files that were only downloaded to the browser's cache. */
  private readonly stored = new Set<string>();

  constructor(private readonly upload: Upload) {}

  get(url: string): Sheet {
    let sheet = this.known.get(url);
    // A failed download is tried again when a picture is needed.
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

  /** True if the sheet is loaded. */
  has(url: string): boolean {
    return !!this.known.get(url)?.texture;
  }

  /** Loads a sheet early. If the memory budget is used up, only downloads its file. */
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

  /** Loads a sheet and keeps it in memory. Returns a function that releases it. */
  keep(url: string): () => void {
    return this.get(url).hold();
  }

  /** Removes unused sheets, the longest unused first, until the rest fits into the budget. */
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

  /** Loads all sheets again after a lost graphics context, mostly from the browser's cache. */
  renew(): void {
    for (const sheet of this.known.values()) void sheet.renew();
  }

  /** Loads a sheet. Undefined if it is already loaded. Rejects if it couldn't be loaded. */
  load(url: string): Promise<void> | undefined {
    const sheet = this.get(url);
    if (sheet.texture) return undefined;
    return sheet.ready.then(() => {
      if (sheet.failure) throw sheet.failure;
    });
  }

  /** Waits for the loading sheets. Returns false if there are none. */
  async arrived(): Promise<boolean> {
    const coming = [...this.known.values()].filter((sheet) => sheet.coming);
    await Promise.all(coming.map((sheet) => sheet.ready));
    return coming.length > 0;
  }
}

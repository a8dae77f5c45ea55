import type { SceneMaker } from './director';
import { director } from './director';
import { errorSink } from './emitter';
import { type FrameInfo, frames } from './frames';
import { host } from './host';
import type { Node } from './node';

/** Something that was loaded by its path. The same path gives the same object as long as anybody holds it. */
export abstract class Asset {
  private count = 0;

  constructor(
    readonly path: string,
    readonly bundle: string,
  ) {}

  /** Names this asset among all others. */
  get uuid(): string {
    return `${this.bundle}:${this.path}`;
  }

  get refCount(): number {
    return this.count;
  }

  addRef(): this {
    this.count++;
    return this;
  }

  /** At 0 the bundle forgets the asset. Nodes that still show it go on doing so. */
  decRef(): this {
    this.count = Math.max(0, this.count - 1);
    if (!this.count) assets.getBundle(this.bundle)?.forget(this);
    return this;
  }
}

export class TextAsset extends Asset {
  text = '';
}

export class JsonAsset extends Asset {
  json: unknown = null;
}

export class BinaryAsset extends Asset {
  data: Uint8Array = new Uint8Array();
}

/** A layout; `instantiate` makes its nodes. */
export class Prefab extends Asset {
  make!: (path: string) => Node;
}

export class SceneAsset extends Asset {
  make!: SceneMaker;
}

/** A picture; give its path to `Sprite.frame`. */
export class SpriteFrame extends Asset {
  info!: FrameInfo;
}

/** A figure's parts and movements, for the figure component. */
export class FigureAsset extends Asset {
  data: unknown = null;
}

/** A font; give its path to `Label.font`. */
export class Font extends Asset {
  url = '';
}

export interface SoundInfo {
  file: string;
  /** Seconds. */
  duration: number;
  /** Seconds between which the sound repeats without a seam. */
  loop?: [number, number];
}

export class AudioClip extends Asset {
  info!: SoundInfo;
}

/** Many layouts of one kind, made by one function that looks at the path. */
export interface PrefabFamily {
  paths: string[];
  make(path: string): Node;
}

/** What a bundle holds, by path. Urls are those of the page's own files. */
export interface BundleIndex {
  prefabs?: Record<string, (path: string) => Node>;
  scenes?: Record<string, SceneMaker>;
  pictures?: Record<string, FrameInfo>;
  figures?: Record<string, unknown>;
  sounds?: Record<string, SoundInfo>;
  /** Urls of files. */
  fonts?: Record<string, string>;
  texts?: Record<string, string>;
  json?: Record<string, string>;
  binaries?: Record<string, string>;
}

/** Finds a bundle's index, now or later. */
export type BundleSource = () => BundleIndex | Promise<BundleIndex>;

export type AssetClass<T extends Asset = Asset> = new (path: string, bundle: string) => T;
type Done<T> = (error: Error | null, result: T | null) => void;
/** Fills an asset: nothing when it was done at once, null when there is no such path. */
type Filler = (asset: any, index: BundleIndex) => undefined | null | Promise<void>;

/** Sets what was found; null says that nothing was. */
function found<T>(value: T | undefined | null, set: (value: T) => void): undefined | null {
  if (value === undefined || value === null) return null;
  set(value);
}

const fillers = new Map<AssetClass<any>, Filler>([
  [Prefab, (asset: Prefab, index) => found(index.prefabs?.[asset.path], (make) => (asset.make = make))],
  [
    SceneAsset,
    (asset: SceneAsset, index) => found(index.scenes?.[asset.path], (make) => (asset.make = make)),
  ],
  [
    FigureAsset,
    (asset: FigureAsset, index) => found(index.figures?.[asset.path], (data) => (asset.data = data)),
  ],
  [
    AudioClip,
    (asset: AudioClip, index) =>
      found(index.sounds?.[asset.path], (info) => {
        asset.info = info;
        // Nobody waits for it, but its first time shall not come late. Music that loops is long, and may.
        if (!info.loop) host.audio.preload(info.file);
      }),
  ],
  [Font, (asset: Font, index) => found(index.fonts?.[asset.path], (url) => (asset.url = url))],
  [
    SpriteFrame,
    (asset: SpriteFrame) => {
      const info = frames.find(asset.path);
      if (!info) return null;
      asset.info = info;
      return host.loadSheet?.(info.sheet);
    },
  ],
  [
    TextAsset,
    (asset: TextAsset, index) =>
      download(
        index.texts?.[asset.path],
        (url) => host.loadText(url),
        (text) => (asset.text = text),
      ),
  ],
  [
    JsonAsset,
    (asset: JsonAsset, index) =>
      download(
        index.json?.[asset.path],
        (url) => host.loadJson(url),
        (json) => (asset.json = json),
      ),
  ],
  [
    BinaryAsset,
    (asset: BinaryAsset, index) =>
      download(
        index.binaries?.[asset.path],
        (url) => host.loadBinary(url),
        (data) => (asset.data = data),
      ),
  ],
]);

const assetClasses = [...fillers.keys()];

/** The assets of one part of the game. */
export class Bundle {
  private readonly loaded = new Map<string, Asset>();
  private readonly pending = new Map<string, Done<any>[]>();

  constructor(
    readonly name: string,
    private readonly index: BundleIndex,
  ) {}

  /** The asset, if it is loaded. */
  get<T extends Asset>(path: string, type: AssetClass<T>): T | null {
    return (this.loaded.get(this.keyOf(path, type)) as T) ?? null;
  }

  /** Answers exactly once: inside the call when the asset is there already or there is no such path. */
  load<T extends Asset>(path: string, type: AssetClass<T>, done: Done<T>): void {
    const key = this.keyOf(path, type);
    const known = this.loaded.get(key) as T | undefined;
    if (known) {
      done(null, known);
      return;
    }
    const waiting = this.pending.get(key);
    if (waiting) {
      waiting.push(done);
      return;
    }
    const asset = new type(path, this.name);
    const work = fillers.get(type)?.(asset, this.index);
    if (work === null) {
      done(missing(this.name, path), null);
    } else if (!work) {
      this.loaded.set(key, asset);
      done(null, asset);
    } else {
      this.pending.set(key, [done]);
      const answer = (error: Error | null): void => {
        const callbacks = this.pending.get(key) ?? [];
        this.pending.delete(key);
        if (error) errorSink.report(`loading "${path}"`, error);
        else this.loaded.set(key, asset);
        for (const callback of callbacks) guarded(path, () => callback(error, error ? null : asset));
      };
      work.then(() => answer(null), answer);
    }
  }

  /** The asset, if it needs no download; null otherwise. */
  loadNow<T extends Asset>(path: string, type: AssetClass<T>): T | null {
    let found: T | null = null;
    this.load(path, type, (_error, asset) => {
      found = asset;
    });
    return found;
  }

  /** Paths of one kind, such as all layouts. */
  paths(kind: keyof BundleIndex): string[] {
    return Object.keys(this.index[kind] ?? {});
  }

  /** What is known of a loaded asset by its id. */
  getAssetInfo(uuid: string): { path: string; uuid: string } | null {
    for (const asset of this.loaded.values()) if (asset.uuid === uuid) return asset;
    return null;
  }

  /** Adds to what the bundle holds. */
  extend(more: BundleIndex): void {
    for (const kind of Object.keys(more) as (keyof BundleIndex)[]) {
      this.index[kind] = { ...this.index[kind], ...more[kind] } as any;
    }
  }

  /** @internal */
  forget(asset: Asset): void {
    for (const [key, each] of this.loaded) if (each === asset) this.loaded.delete(key);
  }

  private keyOf(path: string, type: AssetClass<any>): string {
    // Class names do not outlive the build, their order does.
    return `${assetClasses.indexOf(type)}:${path}`;
  }
}

/** All bundles of the game. */
class Assets {
  private readonly sources = new Map<string, BundleSource>();
  private readonly bundles = new Map<string, Bundle>();
  private readonly pending = new Map<string, Done<Bundle>[]>();

  /** Tells where bundles come from; those whose index is there at once are loaded by this. */
  register(sources: Record<string, BundleSource | BundleIndex>): void {
    for (const [name, source] of Object.entries(sources)) {
      if (typeof source === 'function') this.sources.set(name, source);
      else this.open(name, source);
    }
  }

  getBundle(name: string): Bundle | null {
    return this.bundles.get(name) ?? null;
  }

  /** Answers exactly once: inside the call when the bundle is there already. */
  loadBundle(name: string, done: Done<Bundle>): void {
    const known = this.bundles.get(name);
    const source = this.sources.get(name);
    const waiting = this.pending.get(name);
    if (known) done(null, known);
    else if (waiting) waiting.push(done);
    else if (!source) done(new Error(`there is no bundle "${name}"`), null);
    else {
      this.pending.set(name, [done]);
      const answer = (error: Error | null, index: BundleIndex | null): void => {
        const callbacks = this.pending.get(name) ?? [];
        this.pending.delete(name);
        const bundle = index && this.open(name, index);
        if (error) errorSink.report(`loading bundle "${name}"`, error);
        for (const callback of callbacks) guarded(name, () => callback(error, bundle));
      };
      loadModule(async () => source()).then(
        (index) => answer(null, index),
        (error) => answer(error, null),
      );
    }
  }

  /** Forgets everything, for a game that starts anew. */
  reset(): void {
    this.sources.clear();
    this.bundles.clear();
    this.pending.clear();
    reported.clear();
  }

  /** Finds a scene in any loaded bundle. */
  findScene = (name: string, done: (make: SceneMaker | null) => void): void => {
    for (const bundle of this.bundles.values()) {
      if (!bundle.paths('scenes').includes(name)) continue;
      bundle.load(name, SceneAsset, (_error, scene) => done(scene?.make ?? null));
      return;
    }
    done(null);
  };

  private open(name: string, index: BundleIndex): Bundle {
    const bundle = new Bundle(name, { ...index });
    if (index.pictures) frames.add(index.pictures);
    this.bundles.set(name, bundle);
    return bundle;
  }
}

export const assets = new Assets();
director.sceneLoader = assets.findScene;

/** New nodes from a layout. Nothing of them runs until they are added to the scene. */
export function instantiate(prefab: Prefab): Node {
  return prefab.make(prefab.path);
}

const reported = new Set<string>();

function missing(bundle: string, path: string): Error {
  const error = new Error(`there is no "${path}" in bundle "${bundle}"`);
  if (!reported.has(path)) errorSink.missing(path, bundle);
  reported.add(path);
  return error;
}

function download<T>(
  url: string | undefined,
  load: (url: string) => Promise<T>,
  set: (value: T) => void,
): null | Promise<void> {
  return url === undefined ? null : severalTimes(() => load(url)).then(set);
}

/** Fetches a part of the program, such as `() => import('./part')`. */
export const loadModule = <T>(load: () => Promise<T>): Promise<T> => severalTimes(load, isDownloadError);

/** What browsers throw when a module does not arrive; a module that throws by itself would do so again. */
const isDownloadError = (error: unknown): boolean =>
  error instanceof TypeError && /module/i.test(error.message);

/** Mobile networks fail now and then: tries again after 0.3 and 0.9 seconds. */
async function severalTimes<T>(
  work: () => Promise<T>,
  worthTrying: (error: unknown) => boolean = () => true,
): Promise<T> {
  for (const pause of [300, 900]) {
    try {
      return await work();
    } catch (error) {
      if (!worthTrying(error)) throw error;
      await new Promise<void>((resume) => host.setTimer(resume, pause));
    }
  }
  return work();
}

function guarded(what: string, work: () => void): void {
  try {
    work();
  } catch (error) {
    errorSink.report(`answer to the load of "${what}"`, error);
  }
}

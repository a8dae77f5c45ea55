import type { BundleIndex, SoundInfo } from './bundle_index';
import type { SceneMaker } from './director';
import { type FrameInfo, frames } from './frames';
import { host } from './host';
import type { Node } from './node';
import { severalTimes } from './retry';
import { screen } from './screen';

/** Result of `fill`: done immediately, a promise while it loads, or "absent" if the path doesn't exist. */
export type Filling = 'done' | 'absent' | Promise<void>;

/** Something that is loaded by its path. A path gives the same object until `decRef` brings its reference count to 0. */
export abstract class Asset {
  private count = 0;
  /** @internal Called when the reference count becomes 0. */
  released: (() => void) | null = null;

  constructor(
    readonly path: string,
    readonly bundle: string,
  ) {}

  /** @internal Loads the content of this path. */
  abstract fill(index: BundleIndex): Filling;

  /** Unique id: bundle and path. */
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

  /** At 0 the bundle removes the asset from its cache. Nodes that show it are not affected. */
  decRef(): this {
    this.count = Math.max(0, this.count - 1);
    if (!this.count) this.released?.();
    return this;
  }
}

/** An asset class. `kind` is its field in the index of a bundle. */
export type AssetClass<T extends Asset = Asset> = (new (
  path: string,
  bundle: string,
) => T) & {
  readonly kind: keyof BundleIndex;
};

/** A layout. `instantiate` creates its nodes. */
export class Prefab extends Asset {
  static readonly kind = 'prefabs';
  make!: (path: string) => Node;

  fill({ prefabs }: BundleIndex): Filling {
    return found(prefabs?.[this.path], (make) => (this.make = make));
  }
}

/** Nodes that `prepare` has created, by the id of their layout. `shape` is the size of the screen at that time. */
const prepared = new Map<string, { node: Node; shape: string }>();
const shapeOfScreen = (): string => `${screen.visibleSize.width} ${screen.visibleSize.height}`;

function findPrepared({ uuid }: Prefab): Node | undefined {
  const ready = prepared.get(uuid);
  return ready?.shape === shapeOfScreen() ? ready.node : undefined;
}

/** Creates the nodes of a layout. Their components don't run before they are added to the scene. */
export function instantiate(prefab: Prefab): Node {
  const ready = findPrepared(prefab);
  prepared.delete(prefab.uuid);
  return ready ?? prefab.make(prefab.path);
}

/** Creates the nodes of a layout early, for the next `instantiate`. */
export function prepare(prefab: Prefab): Node {
  const node = findPrepared(prefab) ?? prefab.make(prefab.path);
  prepared.set(prefab.uuid, { node, shape: shapeOfScreen() });
  return node;
}

export class SceneAsset extends Asset {
  static readonly kind = 'scenes';
  make!: SceneMaker;

  fill({ scenes }: BundleIndex): Filling {
    return found(scenes?.[this.path], (make) => (this.make = make));
  }
}

/** A picture. `Sprite.frame` takes its path. */
export class SpriteFrame extends Asset {
  static readonly kind = 'pictures';
  info!: FrameInfo;

  fill(): Filling {
    const info = frames.find(this.path);
    if (!info) return 'absent';
    this.info = info;
    return host.loadSheet?.(info.sheet) ?? 'done';
  }
}

/** The parts and animations of a figure, for the component `Figure`. */
export class FigureAsset extends Asset {
  static readonly kind = 'figures';
  data: unknown = null;

  fill({ figures }: BundleIndex): Filling {
    return found(figures?.[this.path], (data) => (this.data = data));
  }
}

export class AudioClip extends Asset {
  static readonly kind = 'sounds';
  info!: SoundInfo;

  fill({ sounds }: BundleIndex): Filling {
    return found(sounds?.[this.path], (info) => {
      this.info = info;
      // Loaded now, so that the sound isn't late when it is first played. Music is too long for that.
      if (!info.loop) host.audio.preload(info.pieces);
    });
  }
}

/** A font. `Label.font` takes its path. */
export class Font extends Asset {
  static readonly kind = 'fonts';
  url = '';

  fill({ fonts }: BundleIndex): Filling {
    return found(fonts?.[this.path], (url) => (this.url = url));
  }
}

export class TextAsset extends Asset {
  static readonly kind = 'texts';
  text = '';

  fill({ texts }: BundleIndex): Filling {
    return download(texts?.[this.path], async (url) => {
      this.text = await host.loadText(url);
    });
  }
}

export class JsonAsset extends Asset {
  static readonly kind = 'json';
  json: unknown = null;

  fill({ json }: BundleIndex): Filling {
    return download(json?.[this.path], async (url) => {
      this.json = await host.loadJson(url);
    });
  }
}

function found<T>(value: T | undefined, take: (value: T) => void): Filling {
  if (value === undefined) return 'absent';
  take(value);
  return 'done';
}

function download(url: string | undefined, load: (url: string) => Promise<void>): Filling {
  return url === undefined ? 'absent' : severalTimes(() => load(url));
}

import type { BundleIndex, SoundInfo } from './bundle_index';
import type { SceneMaker } from './director';
import { type FrameInfo, frames } from './frames';
import { host } from './host';
import type { Node } from './node';
import { severalTimes } from './retry';
import { screen } from './screen';

/** How the filling of an asset went: done at once, on its way, or "absent" when there is no such path. */
export type Filling = 'done' | 'absent' | Promise<void>;

/** Something that was loaded by its path. The same path gives the same object as long as anybody holds it. */
export abstract class Asset {
  private count = 0;
  /** @internal Called when nobody holds the asset any more. */
  released: (() => void) | null = null;

  constructor(
    readonly path: string,
    readonly bundle: string,
  ) {}

  /** @internal Takes what the bundle has for this path. */
  abstract fill(index: BundleIndex): Filling;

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
    if (!this.count) this.released?.();
    return this;
  }
}

/** A class of assets, and where a bundle's index lists them. */
export type AssetClass<T extends Asset = Asset> = (new (
  path: string,
  bundle: string,
) => T) & {
  readonly kind: keyof BundleIndex;
};

/** A layout; `instantiate` makes its nodes. */
export class Prefab extends Asset {
  static readonly kind = 'prefabs';
  make!: (path: string) => Node;

  fill({ prefabs }: BundleIndex): Filling {
    return found(prefabs?.[this.path], (make) => (this.make = make));
  }
}

/** Nodes made ahead of time, one for each layout, and for which screen. */
const prepared = new Map<string, { node: Node; shape: string }>();
const shapeOfScreen = (): string => `${screen.visibleSize.width} ${screen.visibleSize.height}`;

function findPrepared({ uuid }: Prefab): Node | undefined {
  const ready = prepared.get(uuid);
  return ready?.shape === shapeOfScreen() ? ready.node : undefined;
}

/** New nodes from a layout. Nothing of them runs until they are added to the scene. */
export function instantiate(prefab: Prefab): Node {
  const ready = findPrepared(prefab);
  prepared.delete(prefab.uuid);
  return ready ?? prefab.make(prefab.path);
}

/** Makes the nodes of a layout while there is time: the next `instantiate` has them at once. */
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

/** A picture; give its path to `Sprite.frame`. */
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

/** A figure's parts and movements, for the figure component. */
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
      // Nobody waits for it, but its first time shall not come late. Music that loops is long, and may.
      if (!info.loop) host.audio.preload(info.pieces);
    });
  }
}

/** A font; give its path to `Label.font`. */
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

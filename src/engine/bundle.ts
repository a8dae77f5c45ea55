import { Answers, type Done } from './answers';
import type { Asset, AssetClass } from './asset';
import type { BundleIndex } from './bundle_index';
import { errorSink } from './emitter';
import { AbsentError } from './retry';

/** The assets of one part of the download. */
export class Bundle {
  /** By kind and path. */
  private readonly loaded = new Map<string, Asset>();
  private readonly pending = new Answers<Asset>();
  private readonly reported = new Set<string>();

  constructor(
    readonly name: string,
    private readonly index: BundleIndex,
  ) {}

  /** Null if the asset isn't loaded. */
  get<T extends Asset>(path: string, type: AssetClass<T>): T | null {
    return (this.loaded.get(`${type.kind}:${path}`) as T) ?? null;
  }

  /** Calls back exactly once, immediately unless the asset needs a download. */
  load<T extends Asset>(path: string, type: AssetClass<T>, done: Done<T>): void {
    const known = this.get(path, type);
    if (known) {
      done(null, known);
      return;
    }
    const key = `${type.kind}:${path}`;
    if (this.pending.join(key, done)) return;
    const asset = new type(path, this.name);
    const filling = asset.fill(this.index);
    if (filling === 'absent') {
      done(this.missing(path), null);
    } else if (filling === 'done') {
      this.keep(key, asset);
      done(null, asset);
    } else {
      this.pending.begin(key, done);
      filling.then(
        () => {
          this.keep(key, asset);
          this.pending.give(key, null, asset);
        },
        (error) => this.pending.give(key, error, null),
      );
    }
  }

  /** Null if the asset needs a download. */
  loadNow<T extends Asset>(path: string, type: AssetClass<T>): T | null {
    let found: T | null = null;
    this.load(path, type, (_error, asset) => {
      found = asset;
    });
    return found;
  }

  /** All paths of one kind, for example of all layouts. */
  paths(kind: keyof BundleIndex): string[] {
    return Object.keys(this.index[kind] ?? {});
  }

  /** Finds a loaded asset by its id. */
  getAssetInfo(uuid: string): { path: string; uuid: string } | null {
    for (const asset of this.loaded.values()) if (asset.uuid === uuid) return asset;
    return null;
  }

  private keep(key: string, asset: Asset): void {
    this.loaded.set(key, asset);
    asset.released = () => {
      asset.released = null;
      this.loaded.delete(key);
    };
  }

  private missing(path: string): Error {
    if (!this.reported.has(path)) errorSink.missing(path, this.name);
    this.reported.add(path);
    return new AbsentError(`there is no "${path}" in bundle "${this.name}"`);
  }
}

import { AbsentError, type Asset, type AssetClass, assets, type Bundle } from '../engine/assets';
import { sGLog } from '../framework/g_log';
import { sGTime } from '../framework/g_time';
import { sGFrameTask } from './g_frame_task';

/** Number of unused assets that are kept in case they are needed again. */
const keptIdle = 10;
/** Milliseconds between two releases of unused assets. */
const trimInterval = 100;

export type Loaded<T> = (error: Error | null, asset: T | null) => void;

/**
 * A cache of assets with reference counts: one reference for the cache, and one for every load that wasn't released yet.
 */
export class GLoader {
  /** If true, assets that are already loaded are delivered over the next frames instead of at once. */
  useFrameTask = false;

  /** The bundle for requests without a bundle name. */
  defaultBundle = 'resources';

  private cached = new Set<Asset>();
  /** Unused assets, oldest first. */
  private idle = new Set<Asset>();
  /** Assets that don't exist, by key. They aren't requested again, unlike assets that failed because of the network. */
  private absentAssets = new Map<string, Error>();
  private absentBundles = new Map<string, Error>();
  private inFlight = 0;
  private lastTrim = 0;

  /** Number of loaded assets. */
  get count(): number {
    return this.cached.size;
  }

  /** Returns false if the bundle isn't loaded. */
  setDefaultBundle(name: string, clearFailed: boolean): boolean {
    if (!assets.getBundle(name)) return false;
    this.defaultBundle = name;
    if (clearFailed) this.absentAssets.clear();
    return true;
  }

  loadBundle(name: string, done: Loaded<Bundle>): void {
    const absence = this.absentBundles.get(name);
    if (absence) {
      done(absence, null);
      return;
    }
    assets.loadBundle(name, (error, bundle) => {
      if (error instanceof AbsentError) this.absentBundles.set(name, error);
      done(error, bundle);
    });
  }

  load<T extends Asset>(path: string, type: AssetClass<T>, done: Loaded<T>, bundleName?: string): void {
    const name = bundleName ?? this.defaultBundle;
    this.loadBundle(name, (error, bundle) => {
      if (bundle) this.loadFrom(bundle, path, type, done);
      else {
        sGLog.error(`bundle(${name}) not found`);
        done(error, null);
      }
    });
  }

  /** Keeps an asset until the game is closed. */
  addPersist(asset: Asset): void {
    asset.addRef();
  }

  releaseRes(asset: Asset): void {
    asset.decRef();
    if (asset.refCount === 1 && this.cached.has(asset)) {
      this.idle.add(asset);
      this.trim(keptIdle);
    }
  }

  get<T extends Asset>(path: string, type: AssetClass<T>, bundleName = this.defaultBundle): T | null {
    return assets.getBundle(bundleName)?.get(path, type) ?? null;
  }

  getAssetInfo(asset: Asset, bundleName = asset.bundle): { path: string } | null {
    return assets.getBundle(bundleName)?.getAssetInfo(asset.uuid) ?? null;
  }

  clear(): void {
    this.trim(0);
  }

  private loadFrom<T extends Asset>(
    bundle: Bundle,
    path: string,
    type: AssetClass<T>,
    done: Loaded<T>,
  ): void {
    const key = `${bundle.name}:${path}`;
    this.inFlight++;
    const loaded = bundle.get(path, type);
    const finish: Loaded<T> = (error, asset) => {
      this.inFlight--;
      if (asset) this.hold(asset);
      else if (error instanceof AbsentError) this.absentAssets.set(key, error);
      if (loaded && this.useFrameTask) sGFrameTask.addTask(() => done(error, asset));
      else done(error, asset);
      this.trim(keptIdle);
    };
    const absence = this.absentAssets.get(key);
    if (loaded) finish(null, loaded);
    else if (absence) finish(absence, null);
    else {
      sGLog.debug(`loadRes item is ${key}`);
      bundle.load(path, type, finish);
    }
  }

  private hold(asset: Asset): void {
    if (!this.cached.has(asset)) {
      this.cached.add(asset);
      asset.addRef();
    }
    this.idle.delete(asset);
    asset.addRef();
  }

  private trim(keep: number): void {
    const passed = sGTime.timestamp() - this.lastTrim;
    // The time is negative if the clock was set back.
    if (this.inFlight || (passed >= 0 && passed <= trimInterval)) return;
    this.lastTrim += passed;
    for (const asset of this.idle) {
      if (this.idle.size <= keep) return;
      this.idle.delete(asset);
      this.cached.delete(asset);
      sGLog.debug(`releaseRes item is ${asset.uuid} ${asset.refCount}`);
      asset.decRef();
    }
  }
}

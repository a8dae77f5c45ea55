import { Answers, type Done } from './answers';
import { SceneAsset } from './asset';
import { Bundle } from './bundle';
import type { BundleIndex } from './bundle_index';
import { director, type SceneMaker } from './director';
import { frames } from './frames';
import { AbsentError, loadModule } from './retry';

export * from './asset';
export type { Bundle } from './bundle';
export type { BundleIndex, PrefabFamily, SoundInfo } from './bundle_index';
export { AbsentError, loadModule } from './retry';

/** Returns a bundle's index, or a promise of it. */
export type BundleSource = () => BundleIndex | Promise<BundleIndex>;

class Assets {
  private readonly sources = new Map<string, BundleSource>();
  private readonly bundles = new Map<string, Bundle>();
  private readonly pending = new Answers<Bundle>();

  /** Registers bundles by name. A bundle whose index is given directly is loaded immediately. */
  register(sources: Record<string, BundleSource | BundleIndex>): void {
    for (const [name, source] of Object.entries(sources)) {
      if (typeof source === 'function') this.sources.set(name, source);
      else this.open(name, source);
    }
  }

  getBundle(name: string): Bundle | null {
    return this.bundles.get(name) ?? null;
  }

  /** Calls back exactly once, immediately if the bundle is loaded. */
  loadBundle(name: string, done: Done<Bundle>): void {
    const known = this.bundles.get(name);
    const source = this.sources.get(name);
    if (known) done(null, known);
    else if (!source) done(new AbsentError(`there is no bundle "${name}"`), null);
    else if (!this.pending.join(name, done)) {
      this.pending.begin(name, done);
      loadModule(async () => source()).then(
        (index) => this.pending.give(name, null, this.open(name, index)),
        (error) => this.pending.give(name, error, null),
      );
    }
  }

  /** Removes all bundles. For tests that start the game again. */
  reset(): void {
    this.sources.clear();
    this.bundles.clear();
    this.pending.clear();
  }

  /** Finds a scene in any loaded bundle. */
  findScene = (name: string, done: (make: SceneMaker | null) => void): void => {
    for (const bundle of this.bundles.values()) {
      if (bundle.paths('scenes').includes(name)) {
        done(bundle.loadNow(name, SceneAsset)!.make);
        return;
      }
    }
    done(null);
  };

  private open(name: string, index: BundleIndex): Bundle {
    const bundle = new Bundle(name, index);
    if (index.pictures) frames.add(index.pictures);
    this.bundles.set(name, bundle);
    return bundle;
  }
}

export const assets = new Assets();
director.sceneLoader = assets.findScene;

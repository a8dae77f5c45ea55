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

/** Finds a bundle's index, now or later. */
export type BundleSource = () => BundleIndex | Promise<BundleIndex>;

/** All bundles of the game. */
class Assets {
  private readonly sources = new Map<string, BundleSource>();
  private readonly bundles = new Map<string, Bundle>();
  private readonly pending = new Answers<Bundle>();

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

  /** Forgets everything, for a game that starts anew. */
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

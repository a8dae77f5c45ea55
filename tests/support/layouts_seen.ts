import { assets, Prefab } from '../../src/engine/assets';
import { director } from '../../src/engine/director';
import type { Node } from '../../src/engine/node';
import { ResAutoRelease } from '../../src/ui/res_auto_release';

/** The name of each layout's root, by its path. */
const names = new Map<string, string>();
/** The path that counts for each layout. Some layouts in "mrw" are the same as the plain ones, and count as one. */
const counted = new Map<string, string>();

/** Whether a layout is a screen, a dialog or a part of one. */
const isPage = (path: string): boolean =>
  /^prefabs\/(ui|common)\//.test(path) && !/battle_(number_|building_base|hurt_)/.test(path);

function listLayouts(): void {
  const makers = new Map<string, Prefab['make']>();
  for (const bundle of ['resources', 'login', 'game'].flatMap((name) => assets.getBundle(name) ?? [])) {
    for (const path of bundle.paths('prefabs')) {
      if (!isPage(path) || counted.has(path)) continue;
      const { make } = bundle.loadNow(path, Prefab)!;
      const file = path.split('/').at(-1);
      const same = [...makers].find(([other, each]) => each === make && other.endsWith(`/${file}`));
      counted.set(path, same?.[0] ?? path);
      if (same) continue;
      makers.set(path, make);
      names.set(path, make(path).name);
    }
  }
}

/** Finds the layouts that are visible. */
export class LayoutReader {
  readonly paths: string[];
  private readonly byName = new Map<string, string>();

  constructor() {
    listLayouts();
    this.paths = [...names.keys()];
    // If several layouts have the same name, the one with the shortest path is used.
    const byLength = [...names].sort(([a], [b]) => b.length - a.length);
    for (const [path, name] of byLength) this.byName.set(name, path);
  }

  /** Path of the layout whose root is this node. */
  pathOf(node: Node): string | undefined {
    const { name } = node;
    const made = node.getComponent(ResAutoRelease)?.prefabUrl;
    if (made) return counted.get(made) ?? made;
    // Copies of a layout have numbered names.
    return this.byName.get(name) ?? this.byName.get(name.replace(/\d+$/, ''));
  }

  read(seen: Set<string>, node: Node | null = director.scene): void {
    if (!node?.active) return;
    const path = this.pathOf(node);
    if (path) seen.add(path);
    for (const child of node.children) this.read(seen, child);
  }
}

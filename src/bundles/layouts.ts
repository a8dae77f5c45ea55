import type { BundleIndex, PrefabFamily } from '../engine/assets';
import type { SceneMaker } from '../engine/director';
import type { Node } from '../engine/node';

/** Exports of files, by path in the project. `import.meta.glob` makes this list. */
type Files<T> = Record<string, T>;
type Layout = (path: string) => Node;

/** Makes the index of a bundle. The file "/src/home/prefabs/ui/x.ts" gets the path "prefabs/ui/x". */
export function layoutIndex(
  prefabs: Files<Layout>,
  scenes: Files<SceneMaker>,
  families: Files<PrefabFamily[]>,
): BundleIndex {
  const index = { prefabs: byPath(prefabs, 'prefabs/'), scenes: byPath(scenes, 'scenes/') };
  for (const { paths, make } of Object.values(families).flat()) {
    for (const path of paths) index.prefabs[path] = make;
  }
  return index;
}

function byPath<T>(files: Files<T>, folder: string): Record<string, T> {
  const index: Record<string, T> = {};
  for (const [file, made] of Object.entries(files)) {
    const path = file.slice(file.indexOf(`/${folder}`) + 1).replace(/\.ts$/, '');
    if (index[path]) throw new Error(`Two layouts have the path "${path}"`);
    index[path] = made;
  }
  return index;
}

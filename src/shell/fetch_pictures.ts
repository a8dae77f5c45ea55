import { instantiate, type Prefab } from '../engine/assets';
import { Sprite } from '../engine/components/sprite';
import { Figure } from '../engine/figure/figure';
import { frames } from '../engine/frames';
import { host } from '../engine/host';

/** Fetches the pictures of layouts, so that they are there when the layouts open. */
export function fetchPictures(layouts: Prefab[]): void {
  if (!host.loadSheet) return;
  const pictures = layouts.flatMap((layout) => {
    const root = instantiate(layout);
    const sprites = root.getComponentsInChildren(Sprite).map(({ frame }) => frame);
    const figures = root.getComponentsInChildren(Figure).flatMap(({ data }) => data?.pictures ?? []);
    root.destroy();
    return [...sprites, ...figures.map(({ frame }) => frame)];
  });
  // One that cannot be had is asked for again, and complained of, when it is to be seen.
  for (const sheet of new Set(pictures.map((picture) => frames.find(picture)?.sheet))) {
    if (sheet) host.loadSheet(sheet)?.catch(() => {});
  }
}

import { assets, FigureAsset, Prefab, prepare } from '../engine/assets';
import { Sprite } from '../engine/components/sprite';
import { Figure } from '../engine/figure/figure';
import type { FigureData } from '../engine/figure/figure_data';
import { frames } from '../engine/frames';
import { host } from '../engine/host';

/** Makes layouts ready to open: their nodes, and their pictures. */
export function fetchPicturesOf(layouts: Prefab[]): void {
  if (!host.loadSheet) return;
  fetchPictures(
    layouts.flatMap((layout) => {
      const root = prepare(layout);
      const sprites = root.getComponentsInChildren(Sprite).map(({ frame }) => frame);
      const figures = root.getComponentsInChildren(Figure).flatMap(({ data }) => data?.pictures ?? []);
      return [...sprites, ...figures.map(({ frame }) => frame)];
    }),
  );
}

/** The same for layouts of the game by their paths. */
export function fetchLayouts(...paths: string[]): void {
  const layouts = paths.map((path) => assets.getBundle('game')!.loadNow(path, Prefab));
  fetchPicturesOf(layouts.filter((layout) => !!layout));
}

/** Milliseconds between two layouts that are made ready while the player does something else. */
const pause = 150;
const coming = new Set<string>();

/** The same, but one after the other, so that nobody feels it. */
export function prepareLayouts(...paths: string[]): void {
  if (!host.loadSheet) return;
  if (!coming.size) host.setTimer(prepareNext, pause);
  for (const path of paths) coming.add(path);
}

function prepareNext(): void {
  const [path] = coming;
  fetchLayouts(path);
  coming.delete(path);
  if (coming.size) host.setTimer(prepareNext, pause);
}

/** The pictures of figures by their paths. */
export function fetchFigures(...paths: string[]): void {
  const figures = paths.map(
    (path) => assets.getBundle('game')!.loadNow(path, FigureAsset)?.data as FigureData,
  );
  fetchPictures(figures.flatMap((figure) => figure?.pictures.map(({ frame }) => frame) ?? []));
}

/** Fetches what will be seen in a moment; what stays unseen may be forgotten after some seconds. */
export function fetchPictures(paths: string[]): void {
  // One that cannot be had is asked for again, and complained of, when it is to be seen.
  for (const sheet of new Set(paths.map((path) => frames.find(path)?.sheet))) {
    if (sheet) host.loadSheet?.(sheet)?.catch(() => {});
  }
}

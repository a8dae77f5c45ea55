import { assets, FigureAsset, Prefab, prepare } from '../engine/assets';
import type { Component } from '../engine/component';
import { Sprite } from '../engine/components/sprite';
import { Figure } from '../engine/figure/figure';
import type { FigureData } from '../engine/figure/figure_data';
import { frames } from '../engine/frames';
import { host } from '../engine/host';
import type { Node } from '../engine/node';
import { AbsentError } from '../engine/retry';
import { screen } from '../engine/screen';
import { PerAgeSprite } from './per_age_sprite';

/** Milliseconds between two layouts in `prepareLayouts`. */
const pause = 150;
/** Milliseconds that `whenFetched` waits by default. */
const longestWait = 3000;

/** Creates the nodes of layouts and loads their pictures, so that they open at once. */
export function fetchPicturesOf(layouts: Prefab[]): void {
  if (host.loadSheet) fetchPictures(layouts.flatMap(picturesOf));
}

/** Like `fetchPicturesOf`, but takes paths in the bundle "game". */
export function fetchLayouts(...paths: string[]): void {
  fetchPicturesOf(paths.flatMap(layoutOf));
}

/** Loads the pictures of figures. */
export function fetchFigures(...paths: string[]): void {
  fetchPictures(picturesOfFigures(...paths));
}

/** Loads pictures that are needed soon. Pictures that aren't shown within some seconds may be released again. */
export function fetchPictures(paths: string[]): void {
  // Ignores errors, because the picture is requested again, with an error message, when it is shown.
  for (const sheet of sheetsOf(paths)) host.loadSheet?.(sheet)?.catch(() => {});
}

/** Tries until all pictures that exist are loaded, or `isNeeded` returns false. Calls `arrived` for each loaded sheet. */
export async function fetchUntilLoaded(
  paths: string[],
  isNeeded: () => boolean,
  arrived: () => void,
): Promise<void> {
  const fetch = async (sheet: string): Promise<void> => {
    try {
      await host.loadSheet?.(sheet);
      arrived();
    } catch (error) {
      if (!(error instanceof AbsentError) && isNeeded()) await fetch(sheet);
    }
  };
  await Promise.all([...sheetsOf(paths)].map(fetch));
}

/** Loads pictures that may be needed soon, but never releases others for them. */
export function prefetchPictures(paths: string[]): void {
  for (const sheet of sheetsOf(paths)) host.prefetchSheet?.(sheet);
}

let letGo: (() => void)[] = [];

/** Loads pictures and keeps them in memory until the next call. */
export function keepPictures(paths: string[]): void {
  const former = letGo;
  letGo = [...sheetsOf(paths)].flatMap((sheet) => host.keepSheet?.(sheet) ?? []);
  for (const release of former) release();
}

/** Whether the pictures are loaded. */
export const areFetched = (paths: string[]): boolean =>
  [...sheetsOf(paths)].every((sheet) => host.hasSheet?.(sheet) ?? true);

/** Calls `done` when the pictures are loaded, or after `patience` milliseconds. */
export function whenFetched(paths: string[], done: () => void, patience = longestWait): void {
  const missing = [...sheetsOf(paths)].flatMap((sheet) => host.loadSheet?.(sheet)?.catch(() => {}) ?? []);
  if (!missing.length) {
    done();
    return;
  }
  let isDone = false;
  const finish = (): void => {
    if (isDone) return;
    isDone = true;
    stopWaiting();
    done();
  };
  const stopWaiting = host.setTimer(finish, patience);
  void Promise.all(missing).then(finish);
}

const coming = new Set<string>();

/** Loads the pictures of layouts that the player may open soon, one layout after another, to keep the game smooth. */
export function prepareLayouts(...paths: string[]): void {
  if (!host.loadSheet) return;
  if (!coming.size) host.setTimer(prepareNext, pause);
  for (const path of paths) coming.add(path);
}

function prepareNext(): void {
  const [path] = coming;
  coming.delete(path);
  if (coming.size) host.setTimer(prepareNext, pause);
  prefetchPictures(layoutOf(path).flatMap(picturesOf));
}

// ------------------------------------------------------------------------------------------------------------

const layoutOf = (path: string): Prefab[] => {
  const layout = assets.getBundle('game')!.loadNow(path, Prefab);
  return layout ? [layout] : [];
};

function picturesOf(layout: Prefab): string[] {
  const root = prepare(layout);
  return picturesIn(root.getComponentsInChildren(Sprite), root.getComponentsInChildren(Figure));
}

/** The pictures that a node and its descendants show now. Nodes that are hidden or off the screen are ignored. */
export function picturesSeenIn(root: Node): string[] {
  const isSeen = ({ node }: Component): boolean => node.activeInHierarchy && isOnScreen(node);
  return picturesIn(
    root.getComponentsInChildren(Sprite).filter(isSeen),
    root.getComponentsInChildren(Figure).filter(isSeen),
  );
}

function isOnScreen(node: Node): boolean {
  const { x, y, width, height } = node.contentRect;
  const from = node.localToScreen({ x, y });
  const to = node.localToScreen({ x: x + width, y: y + height });
  const { visibleSize } = screen;
  const overlaps = (a: number, b: number, length: number) => Math.max(a, b) >= 0 && Math.min(a, b) <= length;
  return overlaps(from.x, to.x, visibleSize.width) && overlaps(from.y, to.y, visibleSize.height);
}

function picturesIn(sprites: Sprite[], figures: Figure[]): string[] {
  const parts = figures.flatMap(({ data }) => data?.pictures ?? []);
  return [...sprites.map(pictureOf), ...parts.map(({ frame }) => frame)];
}

/** The sprite's picture. A `PerAgeSprite` replaces it when it is shown. */
const pictureOf = (sprite: Sprite): string => sprite.getComponent(PerAgeSprite)?.picture || sprite.frame;

export const picturesOfFigures = (...paths: string[]): string[] =>
  paths.flatMap((path) => {
    const figure = assets.getBundle('game')!.loadNow(path, FigureAsset)?.data as FigureData | undefined;
    return figure?.pictures.map(({ frame }) => frame) ?? [];
  });

const sheetsOf = (paths: string[]): Set<string> =>
  new Set(paths.flatMap((path) => frames.find(path)?.sheet ?? []));

import { assets, FigureAsset, Prefab, prepare } from '../engine/assets';
import type { Component } from '../engine/component';
import { Sprite } from '../engine/components/sprite';
import { Figure } from '../engine/figure/figure';
import type { FigureData } from '../engine/figure/figure_data';
import { frames } from '../engine/frames';
import { host } from '../engine/host';
import type { Node } from '../engine/node';
import { PerAgeSprite } from './per_age_sprite';

/** Milliseconds between two layouts that are made ready while the player does something else. */
const pause = 150;
/** Milliseconds for which a picture is waited for. */
const longestWait = 3000;

/** Makes layouts ready to open at once: their nodes, and their pictures. */
export function fetchPicturesOf(layouts: Prefab[]): void {
  if (host.loadSheet) fetchPictures(layouts.flatMap(picturesOf));
}

/** The same for layouts of the game by their paths. */
export function fetchLayouts(...paths: string[]): void {
  fetchPicturesOf(paths.flatMap(layoutOf));
}

/** The pictures of figures by their paths. */
export function fetchFigures(...paths: string[]): void {
  fetchPictures(picturesOfFigures(...paths));
}

/** Fetches what will be seen in a moment; what stays unseen may be forgotten after some seconds. */
export function fetchPictures(paths: string[]): void {
  // One that cannot be had is asked for again, and complained of, when it is to be seen.
  for (const sheet of sheetsOf(paths)) host.loadSheet?.(sheet)?.catch(() => {});
}

/** For what may be seen soon: takes no memory from what is seen now. */
export function prefetchPictures(paths: string[]): void {
  for (const sheet of sheetsOf(paths)) host.prefetchSheet?.(sheet);
}

let letGo: (() => void)[] = [];

/** Fetches pictures and keeps them however long they are unseen, in place of those that were kept before. */
export function keepPictures(paths: string[]): void {
  const former = letGo;
  letGo = [...sheetsOf(paths)].flatMap((sheet) => host.keepSheet?.(sheet) ?? []);
  for (const release of former) release();
}

/** Whether the pictures can be seen at once. */
export const areFetched = (paths: string[]): boolean =>
  [...sheetsOf(paths)].every((sheet) => host.hasSheet?.(sheet) ?? true);

/** Calls back when the pictures are there: at once if none is missing, and after `patience` in any case. */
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

/** Makes layouts ready that the player may open soon, one after the other, so that he feels nothing of it. */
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

/** What a node in the scene and all below it show now; what they hide may never be seen. */
export function picturesSeenIn(root: Node): string[] {
  const isSeen = ({ node }: Component): boolean => node.activeInHierarchy;
  return picturesIn(
    root.getComponentsInChildren(Sprite).filter(isSeen),
    root.getComponentsInChildren(Figure).filter(isSeen),
  );
}

function picturesIn(sprites: Sprite[], figures: Figure[]): string[] {
  const parts = figures.flatMap(({ data }) => data?.pictures ?? []);
  return [...sprites.map(pictureOf), ...parts.map(({ frame }) => frame)];
}

/** Some choose their picture only when they come to be seen. */
const pictureOf = (sprite: Sprite): string =>
  sprite.frame || (sprite.getComponent(PerAgeSprite)?.picture ?? '');

export const picturesOfFigures = (...paths: string[]): string[] =>
  paths.flatMap((path) => {
    const figure = assets.getBundle('game')!.loadNow(path, FigureAsset)?.data as FigureData | undefined;
    return figure?.pictures.map(({ frame }) => frame) ?? [];
  });

const sheetsOf = (paths: string[]): Set<string> =>
  new Set(paths.flatMap((path) => frames.find(path)?.sheet ?? []));

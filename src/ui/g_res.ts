import { type Asset, type AssetClass, assets } from '../engine/assets';
import type { Component } from '../engine/component';
import { host } from '../engine/host';
import { sGLog } from '../framework/g_log';
import { GLoader, type Loaded } from './g_loader';
import { TargetRequests } from './target_requests';

/** Milliseconds for which a preloaded asset is kept for those who will want it. */
const preloadKept = 10000;

/**
 * Loads every asset of the game by path. Whoever gets an asset owns one reference to it and gives it back with
 * `releaseRes`; `ResAutoRelease` does that for nodes.
 */
export class GRes {
  private loader = new GLoader();
  private requests = new TargetRequests();
  /** The latest request of each component. Numbers never repeat, so a late answer cannot pass for a newer one. */
  private latest = new WeakMap<Component, number>();
  private lastRequest = 0;

  get useFrameTask(): boolean {
    return this.loader.useFrameTask;
  }
  set useFrameTask(value: boolean) {
    this.loader.useFrameTask = value;
  }

  /** How many assets are loaded. */
  get assetCount(): number {
    return this.loader.count;
  }

  /** Ends when the bundle has been loaded, or could not be. */
  preloadGameBundle(name: string, makeDefault: boolean): Promise<void> {
    return new Promise((resolve) => {
      this.loader.loadBundle(name, (_error, bundle) => {
        if (bundle && makeDefault) this.setDefaultBundle(name, true);
        resolve();
      });
    });
  }

  /** The bundle of every request that names none. `clearFailed` lets loads that failed be tried again. */
  setDefaultBundle(name: string, clearFailed: boolean): void {
    if (this.loader.setDefaultBundle(name, clearFailed)) sGLog.info(`set default bundle ${name}`);
    else sGLog.warn(`set default bundle ${name} error`);
  }

  /** A target can abandon the load with `targetOff`; the callback is then never called. */
  loadRes<T extends Asset>(path: string, type: AssetClass<T>, callback?: Loaded<T>, target?: object): void {
    this.loadResWithBundle(undefined, path, type, callback, target);
  }

  loadResWithBundle<T extends Asset>(
    bundleName: string | undefined,
    path: string,
    type: AssetClass<T>,
    callback?: Loaded<T>,
    target?: object,
  ): void {
    const request = target && this.requests.add(target);
    this.loader.load(
      path,
      type,
      (error, asset) => {
        const wanted = callback && (!target || this.requests.take(target, request!));
        if (wanted) callback(error, asset);
        else this.releaseRes(asset);
      },
      bundleName,
    );
  }

  /** With `persist` the asset stays for the whole run, else for a few seconds. Ends also when the load failed. */
  preloadRes<T extends Asset>(path: string, type: AssetClass<T>, persist: boolean): Promise<void> {
    return this.preloadResWithBundle(undefined, path, type, persist);
  }

  preloadResWithBundle<T extends Asset>(
    bundleName: string | undefined,
    path: string,
    type: AssetClass<T>,
    persist: boolean,
  ): Promise<void> {
    return new Promise((resolve) => {
      this.loadResWithBundle(bundleName, path, type, (_error, asset) => {
        if (asset) {
          sGLog.info(`load ${path}`);
          if (persist) this.loader.addPersist(asset);
          else host.setTimer(() => this.releaseRes(asset), preloadKept);
        }
        resolve();
      });
    });
  }

  /** The asset if it is loaded already. */
  getRes<T extends Asset>(path: string, type: AssetClass<T>, bundleName?: string): T | null {
    return this.loader.get(path, type, bundleName);
  }

  getAssetInfo(asset: Asset, bundleName?: string): { path: string } | null {
    return this.loader.getAssetInfo(asset, bundleName);
  }

  releaseRes(asset: Asset | null | undefined): void {
    if (asset) this.loader.releaseRes(asset);
  }

  clear(): void {
    this.loader.clear();
  }

  /** Abandons every load that was asked for with this target. */
  targetOff(target: object): void {
    this.requests.targetOff(target);
  }

  /** Only the latest request of a component gets its asset; earlier ones, and failed ones, get nothing. */
  loadResUniqueByComp<T extends Asset>(
    component: Component,
    path: string,
    type: AssetClass<T>,
    callback: (asset: T | null) => void,
    target?: object,
  ): void {
    this.loadResUniqueByCompWithBundle(undefined, component, path, type, callback, target);
  }

  loadResUniqueByCompWithBundle<T extends Asset>(
    bundleName: string | undefined,
    component: Component,
    path: string,
    type: AssetClass<T>,
    callback: (asset: T | null) => void,
    target?: object,
  ): void {
    const number = ++this.lastRequest;
    this.latest.set(component, number);
    this.loadResWithBundle(
      bundleName,
      path,
      type,
      (error, asset) => {
        if (error) sGLog.error(error.message || error);
        if (this.latest.get(component) === number) {
          this.latest.delete(component);
          callback(asset);
          return;
        }
        this.releaseRes(asset);
        callback(null);
      },
      target,
    );
  }

  /** Lets a request of this component that is still under way come to nothing. */
  forgetComp(component: Component): void {
    this.latest.delete(component);
  }

  /** Whether the default bundle has a layout of this path. */
  hasPrefab(path: string): boolean {
    return assets.getBundle(this.loader.defaultBundle)?.paths('prefabs').includes(path) ?? false;
  }
}

export const sGRes = new GRes();

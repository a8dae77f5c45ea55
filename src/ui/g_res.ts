import { type Asset, type AssetClass, assets } from '../engine/assets';
import type { Component } from '../engine/component';
import { host } from '../engine/host';
import { sGLog } from '../framework/g_log';
import { GLoader, type Loaded } from './g_loader';
import { TargetRequests } from './target_requests';

/** Milliseconds for which a preloaded asset is kept. */
const preloadKept = 10000;

/**
 * Loads the game's assets by path. Every successful load adds a reference, which the caller must release with
 * `releaseRes`. `ResAutoRelease` does that automatically when a node is destroyed.
 */
export class GRes {
  private loader = new GLoader();
  private requests = new TargetRequests();
  /** Id of the latest request of each component. Ids are never reused, so an old result can be recognized. */
  private latest = new WeakMap<Component, number>();
  private lastRequest = 0;

  get useFrameTask(): boolean {
    return this.loader.useFrameTask;
  }
  set useFrameTask(value: boolean) {
    this.loader.useFrameTask = value;
  }

  /** Number of loaded assets. */
  get assetCount(): number {
    return this.loader.count;
  }

  /** Also resolves if the bundle can't be loaded. */
  preloadGameBundle(name: string, makeDefault: boolean): Promise<void> {
    return new Promise((resolve) => {
      this.loader.loadBundle(name, (_error, bundle) => {
        if (bundle && makeDefault) this.setDefaultBundle(name, true);
        resolve();
      });
    });
  }

  /** Sets the bundle for requests without a bundle name. With `clearFailed`, missing assets are requested again. */
  setDefaultBundle(name: string, clearFailed: boolean): void {
    if (this.loader.setDefaultBundle(name, clearFailed)) sGLog.info(`set default bundle ${name}`);
    else sGLog.warn(`set default bundle ${name} error`);
  }

  /** `targetOff(target)` cancels the load. The callback is then never called. */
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

  /** With `persist`, the asset stays loaded, otherwise only for ten seconds. Also resolves if loading fails. */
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

  /** Returns the asset if it is loaded, or null. */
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

  /** Cancels all loads that were requested with this target. */
  targetOff(target: object): void {
    this.requests.targetOff(target);
  }

  /** `callback` gets null if loading failed, or if the component has made a later request. */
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

  /** Cancels the component's running request. */
  forgetComp(component: Component): void {
    this.latest.delete(component);
  }

  /** Whether the default bundle has a layout with this path. */
  hasPrefab(path: string): boolean {
    return assets.getBundle(this.loader.defaultBundle)?.paths('prefabs').includes(path) ?? false;
  }
}

export const sGRes = new GRes();

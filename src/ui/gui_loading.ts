import { instantiate, type Prefab } from '../engine/assets';
import type { Node } from '../engine/node';
import { sGLog } from '../framework/g_log';
import { sGNode } from './g_node';
import { sGUIZorder } from './g_ui_zorder';
import { LoadingUI } from './loading_ui';

/** Counts open keys. A key can be open several times. */
class OpenKeys {
  private readonly counts = new Map<string, number>();

  get any(): boolean {
    return this.counts.size > 0;
  }

  open(key: string): void {
    this.counts.set(key, (this.counts.get(key) ?? 0) + 1);
  }

  /** Does nothing if the key isn't open, for example because the scene has changed. */
  close(key: string): void {
    const rest = (this.counts.get(key) ?? 0) - 1;
    if (rest > 0) this.counts.set(key, rest);
    else this.counts.delete(key);
  }

  clear(): void {
    this.counts.clear();
  }
}

/** Covers the screen while any key is open. */
export class GUILoading {
  private prefab: Prefab | null = null;
  private node: Node | null = null;
  private readonly covering = new OpenKeys();
  private readonly unseen = new OpenKeys();

  constructor(private readonly canvas: () => Node | null) {}

  /** Sets the layout for the next cover. A visible cover stays. */
  setPrefab(prefab: Prefab): void {
    prefab.addRef();
    this.prefab?.decRef();
    this.prefab = prefab;
  }

  open(key: string, ready?: (() => void) | null, waitingTime?: number): void {
    sGLog.debug('openLoading:', key);
    this.covering.open(key);
    if (!this.node?.isValid) this.node = this.prefab && instantiate(this.prefab);
    const { node } = this;
    if (!node) return;
    if (!node.parent) this.canvas()?.addChild(node, sGUIZorder.loading);
    const ui = sGNode.addUniqueComponent(node, LoadingUI);
    if (ready) ui.addReadyCallback(ready);
    if (waitingTime !== undefined) ui.waitFor(waitingTime);
  }

  close(key: string): void {
    sGLog.debug('closeLoading:', key);
    this.covering.close(key);
    if (!this.covering.any) this.node?.removeFromParent();
  }

  get isBusy(): boolean {
    return (this.covering.any && this.node !== null) || this.unseen.any;
  }

  addCustom(key: string): void {
    sGLog.debug('addCustomLoadingRef:', key);
    this.unseen.open(key);
  }

  subCustom(key: string): void {
    sGLog.debug('subLoadingRef:', key);
    this.unseen.close(key);
  }

  /** Removes the cover and closes its keys, because they belong to the scene that ends. */
  clear(): void {
    this.covering.clear();
    this.node?.destroy();
    this.node = null;
  }
}

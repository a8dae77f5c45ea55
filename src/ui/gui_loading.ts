import { instantiate, type Prefab } from '../engine/assets';
import type { Node } from '../engine/node';
import { sGLog } from '../framework/g_log';
import { sGNode } from './g_node';
import { sGUIZorder } from './g_ui_zorder';
import { LoadingUI } from './loading_ui';

/** Counts busy states and covers the screen while there is one. */
export class GUILoading {
  private prefab: Prefab | null = null;
  private node: Node | null = null;
  private busy = 0;
  private customBusy = 0;

  constructor(private readonly canvas: () => Node | null) {}

  setPrefab(prefab: Prefab): void {
    prefab.addRef();
    this.prefab?.decRef();
    this.prefab = prefab;
    this.reset();
  }

  open(key: string, ready?: (() => void) | null, waitingTime?: number): void {
    sGLog.debug('openLoading:', key);
    this.busy++;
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
    // A scene may have reset the count since this key was opened.
    this.busy = Math.max(0, this.busy - 1);
    if (!this.busy) this.node?.removeFromParent();
  }

  get isBusy(): boolean {
    return (this.busy > 0 && this.node !== null) || this.customBusy > 0;
  }

  addCustom(key: string): void {
    sGLog.debug('addCustomLoadingRef:', key);
    this.customBusy++;
  }

  subCustom(key: string): void {
    sGLog.debug('subLoadingRef:', key);
    this.customBusy = Math.max(0, this.customBusy - 1);
  }

  clear(): void {
    this.reset();
    this.node?.destroy();
    this.node = null;
  }

  private reset(): void {
    this.busy = 0;
    this.node?.removeFromParent();
  }
}

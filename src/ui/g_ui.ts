/*
 * Puts views on the canvas of the current scene and keeps track of which one is on top. The public
 * open methods sort out their arguments and lead to `create`, which instantiates a prefab at once
 * or loads a path under a loading cover, and then hands the node to a function that places it. The
 * caller's callback comes before the placing, and `complete` comes after it. Screens and pop-ups
 * also get a closing hook, through which `closeTop` keeps `stackUIList` correct. `sGUI` outlives
 * scenes, so `clear` belongs to the end of a scene and `reset` to the start of the next, once its
 * canvas can be found.
 */
import { instantiate, type Prefab } from '../engine/assets';
import { node, use } from '../engine/build';
import { Widget } from '../engine/components/widget';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { sGLog } from '../framework/g_log';
import { sClientConfig } from '../platform/client_config';
import { sGNode } from './g_node';
import { sGRes } from './g_res';
import { sGUIZorder } from './g_ui_zorder';
import { GUIDialogUI } from './gui_dialog_ui';
import { GUILoading } from './gui_loading';
import { GUINodeRegistry } from './gui_node_registry';
import { GUIStackUI } from './gui_stack_ui';
import { GUITopUI } from './gui_top_ui';
import { MB_OK, MB_OKCANCEL } from './message_box_type';
import { MessageBoxUI } from './message_box_ui';
import { PromoteTipUI } from './promote_tip_ui';
import { viewRequests } from './target_requests';

export { sGUIZorder };

/** Gets the new node before it is added to the scene, or null if it couldn't be created. */
export type Opened = (node: Node | null) => void;
/**
 * A string is the path of a prefab that has to be loaded. A `Prefab` is instantiated directly.
 */
type Source = string | Prefab;
/** `targetOff(target)` cancels requests that were made with a target. */
type Target = object | null;
/**
 * Callers without a callback may pass the target in its place. `readLast` tells the two apart.
 */
type Last = Opened | Target;
type Confirmed = (confirmed: boolean) => void;

/**
 * Opens and closes all views. Full screens are stacked, and only the top one is active. A pop-up belongs to the screen that
 * was on top when it was opened. Other views have their own layers.
 */
export class _GUI {
  /**
   * The last entry is the top screen. The first one is the empty base that `pushBase` adds.
   */
  private stackUIList: GUIStackUI[] = [];
  private sceneUINode: Node | null = null;
  /**
   * Holds one reference, taken in `resetPrefab`. No message box can open while this is null.
   */
  private messagePrefab: Prefab | null = null;
  private readonly registry = new GUINodeRegistry();
  /**
   * Gets a function and not the node, because the canvas changes with each scene.
   */
  private readonly loading = new GUILoading(() => this.canvas);

  // --- screens and pop-ups ----------------------------------------------------------------------------------

  openStackUI(source: Source, callback?: Last, target?: Target): void {
    this.openStack(undefined, source, ...readLast(callback, target));
  }

  /** `complete` gets the node after it was added to the scene. */
  openStackUIWithCompleteCallback(
    source: Source,
    callback?: Opened | null,
    complete?: Opened,
    target?: Target,
  ): void {
    this.openStack(undefined, source, callback, target, complete);
  }

  openStackUIWithBundle(bundleName: string, path: string, callback?: Last, target?: Target): void {
    this.openStack(bundleName, path, ...readLast(callback, target));
  }

  openStackUIWithBundleAndCompleteCallback(
    bundleName: string,
    path: string,
    callback?: Opened | null,
    complete?: Opened,
    target?: Target,
  ): void {
    this.openStack(bundleName, path, callback, target, complete);
  }

  /** Opens a pop-up on the top screen. */
  openDialogUI(source: Source, callback?: Last, target?: Target): void {
    // Unlike screens and layers, pop-ups have no variant with a bundle name.
    this.openDialog(source, ...readLast(callback, target));
  }

  openDialogUIWithCompleteCallback(
    source: Source,
    callback?: Opened | null,
    complete?: Opened,
    target?: Target,
  ): void {
    this.openDialog(source, callback, target, complete);
  }

  // --- layers -----------------------------------------------------------------------------------------------

  openUI(source: Source, zOrder: number, callback?: Last, target?: Target): void {
    this.openLayer(undefined, source, zOrder, ...readLast(callback, target));
  }
  openUIWithBundle(bundleName: string, path: string, zOrder: number, callback?: Last, target?: Target): void {
    this.openLayer(bundleName, path, zOrder, ...readLast(callback, target));
  }

  openTipUI(source: Source, callback?: Last, target?: Target): void {
    this.openUI(source, sGUIZorder.tips, callback, target);
  }
  openTipUIWithBundle(bundleName: string, path: string, callback?: Last, target?: Target): void {
    this.openUIWithBundle(bundleName, path, sGUIZorder.tips, callback, target);
  }
  openGuideUI(source: Source, callback?: Last, target?: Target): void {
    this.openUI(source, sGUIZorder.guide, callback, target);
  }
  openGuideUIWithBundle(bundleName: string, path: string, callback?: Last, target?: Target): void {
    this.openUIWithBundle(bundleName, path, sGUIZorder.guide, callback, target);
  }
  openNoticeUI(source: Source, callback?: Last, target?: Target): void {
    this.openUI(source, sGUIZorder.notice, callback, target);
  }
  openNoticeUIWithBundle(bundleName: string, path: string, callback?: Last, target?: Target): void {
    this.openUIWithBundle(bundleName, path, sGUIZorder.notice, callback, target);
  }
  openLoadingUI(source: Source, callback?: Last, target?: Target): void {
    this.openUI(source, sGUIZorder.loading, callback, target);
  }
  openLoadingUIWithBundle(bundleName: string, path: string, callback?: Last, target?: Target): void {
    this.openUIWithBundle(bundleName, path, sGUIZorder.loading, callback, target);
  }
  openSystemUI(source: Source, callback?: Last, target?: Target): void {
    this.openUI(source, sGUIZorder.system, callback, target);
  }
  openSystemUIWithBundle(bundleName: string, path: string, callback?: Last, target?: Target): void {
    this.openUIWithBundle(bundleName, path, sGUIZorder.system, callback, target);
  }

  /** Replaces the scene view. */
  openSceneUI(source: Source, callback?: Last, target?: Target): void {
    // The old scene view stays until the new one has arrived. If the new one can't be created, the
    // old one is kept.
    this.openScene(undefined, source, ...readLast(callback, target));
  }
  openSceneUIWithBundle(bundleName: string, path: string, callback?: Last, target?: Target): void {
    this.openScene(bundleName, path, ...readLast(callback, target));
  }

  addSceneUI(node: Node): void {
    // The previous view may already have been destroyed by someone else, so its validity is
    // checked first.
    if (this.sceneUINode?.isValid) sGNode.destoryNode(this.sceneUINode);
    this.sceneUINode = node;
    this.addLayer(node, sGUIZorder.scene);
  }
  addTipUI(node: Node): void {
    this.addLayer(node, sGUIZorder.tips);
  }
  addGuideUI(node: Node): void {
    this.addLayer(node, sGUIZorder.guide);
  }
  addNoticeUI(node: Node): void {
    this.addLayer(node, sGUIZorder.notice);
  }
  addLoadingUI(node: Node): void {
    this.addLayer(node, sGUIZorder.loading);
  }
  addSystemUI(node: Node): void {
    this.addLayer(node, sGUIZorder.system);
  }

  // --- the top view -----------------------------------------------------------------------------------------

  getTopUI(): GUITopUI | null {
    return this.topStack?.getTopUI() ?? null;
  }

  /** Name of the newest pop-up on the top screen or, without one, of that screen. "" if there is no screen. */
  getTopName(): string {
    return this.getTopUI()?.uiName ?? '';
  }

  /** Renames the top view. Views with tabs use the name of the visible page. */
  renameTopName(name: string): void {
    const top = this.getTopUI();
    // Keeps the part after the last slash, so "tabs/bag" becomes "bag". Does nothing if there is
    // no screen.
    if (top) top.uiName = lastSegment(name);
  }

  /**
   * Asks the top screen and no other, so a pop-up on a hidden screen below doesn't count.
   */
  hasDialog(): boolean {
    return this.topStack?.hasDialog() ?? false;
  }

  closeAllDialogUI(): void {
    this.topStack?.clearAllDialog();
  }

  /** Closes all screens above the empty base, and adds a new base. */
  closeAllStackUI(): void {
    // Destroying the top node makes `closeTop` take it off the list, so `topStack` is another
    // screen in each round. The count is read once, before the list shrinks: with the base and two
    // screens it runs from 2 to 1, which closes two screens and spares the base.
    for (let count = this.stackUIList.length - 1; count > 0; count--) sGNode.destoryNode(this.topStack!.node);
    this.stackUIList = [];
    this.pushBase();
  }

  // --- loading covers ---------------------------------------------------------------------------------------

  /** Blocks the screen until `closeLoading` was called for all keys. `waitingTime`: seconds until the spinner appears. */
  openLoading(key: string, ready?: (() => void) | null, waitingTime?: number): void {
    this.loading.open(key, ready, waitingTime);
  }
  closeLoading(key: string): void {
    this.loading.close(key);
  }
  isLoading(): boolean {
    return this.loading.isBusy;
  }
  /** Marks the game as busy without blocking the screen. */
  addCustomLoadingRef(key: string): void {
    this.loading.addCustom(key);
  }
  subCustomLoadingRef(key: string): void {
    this.loading.subCustom(key);
  }

  // --- message boxes ----------------------------------------------------------------------------------------

  openMessageBoxOKUI(text: string, callback?: Confirmed, system = false): Node | null {
    return this.openMessageBoxUI(MB_OK, undefined, text, callback, system);
  }

  openMessageBoxOKCancelUI(text: string, callback?: Confirmed, system = false): Node | null {
    return this.openMessageBoxUI(MB_OKCANCEL, undefined, text, callback, system);
  }

  /** The box stays open when the screen changes. Returns its node. */
  openMessageBoxUI(
    type: number,
    caption: string | undefined,
    text: string,
    callback?: Confirmed,
    system = false,
    labelConfirm?: string,
  ): Node | null {
    // Without a prefab no box appears, and `callback` is not called either. `resetPrefab` has to
    // supply one first.
    if (!this.messagePrefab) return null;
    const node = instantiate(this.messagePrefab);
    // The box gets its data before it is added, so the data is there when its components load.
    node.getComponent(MessageBoxUI)?.init(type, caption, text, callback, labelConfirm);
    // The parent is the canvas and not the top screen. That is why hiding or closing a screen
    // doesn't affect the box.
    this.addLayer(node, system ? sGUIZorder.system : sGUIZorder.dialog);
    return node;
  }

  // --- nodes by name ----------------------------------------------------------------------------------------

  registerNode(name: string, node: Node): void {
    this.registry.register(name, node);
  }
  unregisterNode(name: string, node: Node): void {
    this.registry.unregister(name, node);
  }
  getNode(name: string): Node | null {
    return this.registry.get(name);
  }

  // --- lifecycle --------------------------------------------------------------------------------------------

  /** Call this when a new scene starts. Creates a stack with an empty base. */
  reset(): void {
    // Just forgets the old nodes without destroying them. The new canvas must exist by now,
    // because `pushBase` does nothing without it, and pop-ups then have no screen to belong to.
    this.stackUIList = [];
    this.sceneUINode = null;
    this.pushBase();
  }

  /** Call this when the scene ends. */
  clear(): void {
    this.loading.clear();
    // `create` passes this object along with its loads, so this ends the ones that belong to it.
    // The stack itself stays as it is until `reset`.
    sGRes.targetOff(this);
  }

  /**
   * A missing or null argument leaves the prefab in use unchanged.
   */
  resetPrefab(loadingPrefab?: Prefab | null, messagePrefab?: Prefab | null): void {
    if (loadingPrefab) this.loading.setPrefab(loadingPrefab);
    if (!messagePrefab) return;
    // Adds the new reference before the old one is given up. If the same prefab is passed again,
    // its count goes from 1 to 2 and back to 1. In the other order it would drop to 0 in between,
    // and the prefab could be released.
    messagePrefab.addRef();
    this.messagePrefab?.decRef();
    this.messagePrefab = messagePrefab;
  }

  /** Cancels all views that were requested with this target and aren't open yet. */
  targetOff(target: object): void {
    // The callbacks of these requests are not called. Their loading keys stay open until the loads
    // end, because `create` closes a key on arrival.
    viewRequests.targetOff(target);
  }

  /** Names a screen or pop-up, and lets it report its closing. */
  private nameTop(name: string, node: Node): void {
    const top = sGNode.addUniqueComponent(node, GUITopUI);
    top.uiName = lastSegment(name);
    // The hook remembers the node, so closing works for a view that isn't on top as well.
    top.closing = () => this.closeTop(node);
  }

  private closeTop(node: Node): void {
    // Screens carry a `GUIStackUI`. A node without one is a pop-up, and its parent is the screen
    // that has to remove it.
    const stack = node.getComponent(GUIStackUI);
    if (!stack) {
      node.parent?.getComponent(GUIStackUI)?.removeDialog(node);
      return;
    }
    // Has to be read before the list is filtered, because `topStack` is a different screen
    // afterwards.
    const wasTop = this.topStack === stack;
    this.stackUIList = this.stackUIList.filter((each) => each !== stack);
    // With base, x and y on the stack, closing y shows x again. Closing x leaves y active and
    // changes nothing visible.
    if (wasTop && this.topStack) this.topStack.node.active = true;
  }

  // ----------------------------------------------------------------------------------------------------------

  private get canvas(): Node | null {
    // Completes a pending scene change, so that views can be opened before the new scene is in
    // place. Reading this property can therefore change the scene.
    if (!director.scene) director.finishChange();
    // The scene root can be the canvas itself or have it as a child.
    const { scene } = director;
    return scene?.name === 'Canvas' ? scene : (scene?.getChildByName('Canvas') ?? null);
  }

  private get topStack(): GUIStackUI | undefined {
    return this.stackUIList.at(-1);
  }

  private pushBase(): void {
    const { canvas } = this;
    if (!canvas) return;
    const { width: w, height: h } = canvas;
    // The base fills the canvas and gives pop-ups a screen to belong to before a real one is open.
    // Until then, `getTopName` returns "noname".
    this.addStack('noname', node('noname', { w, h }, use(Widget, { top: 0, bottom: 0, left: 0, right: 0 })));
  }

  private openStack(
    bundleName: string | undefined,
    source: Source,
    callback?: Opened | null,
    target?: Target,
    complete?: Opened,
  ): void {
    this.create(bundleName, source, target, (node) => {
      // Runs with null too, so the caller learns about a failure. Data set on the node here is in
      // place before its components load.
      callback?.(node);
      if (node) this.addStack(nameOf(source, node), node);
      complete?.(node);
    });
  }

  private openDialog(source: Source, callback?: Opened | null, target?: Target, complete?: Opened): void {
    // Pop-ups are the views for which a channel's own version is looked up. Screens and layers use
    // the path as given.
    this.create(undefined, typeof source === 'string' ? this.variantOf(source) : source, target, (node) => {
      callback?.(node);
      // Uses the requested path and not the variant's. The name stays the same for all channels,
      // so code that compares `getTopName` needn't know about them.
      if (node) this.addDialog(nameOf(source, node), node);
      complete?.(node);
    });
  }

  private openLayer(
    bundleName: string | undefined,
    source: Source,
    zOrder: number,
    callback?: Opened | null,
    target?: Target,
  ): void {
    this.create(bundleName, source, target, (node) => {
      callback?.(node);
      if (!node) return;
      this.addLayer(node, zOrder);
      // Comes after the node has its parent, since widgets are aligned to it.
      sGNode.updateWidgetImmediately(node);
    });
  }

  private openScene(
    bundleName: string | undefined,
    source: Source,
    callback?: Opened | null,
    target?: Target,
  ): void {
    this.create(bundleName, source, target, (node) => {
      callback?.(node);
      if (node) this.addSceneUI(node);
    });
  }

  private create(
    bundleName: string | undefined,
    source: Source,
    target: Target | undefined,
    done: Opened,
  ): void {
    if (typeof source !== 'string') {
      // With a prefab, `done` runs before the open method returns. No loading cover is shown, and
      // the target plays no part.
      done(instantiate(source));
      return;
    }
    // For the bundle "late" and the path "prefabs/ui/late" this gives
    // "createUI_late_prefabs/ui/late". Two requests for the same view share a key, which has to be
    // closed once for each opening.
    const key = `createUI_${bundleName ? `${bundleName}_` : ''}${source}`;
    // A request without a target isn't recorded, so `targetOff` can't cancel it.
    const request = target && viewRequests.add(target);
    const arrived: Opened = (node) => {
      sGLog.debug('sGUI._create finish', source);
      // Closes the key for failed and cancelled loads too, or else the cover would stay. It comes
      // before `done`, so this load no longer counts as running when the callbacks are called.
      this.closeLoading(key);
      // `take` tells whether the request is still wanted. If it was cancelled, the node is
      // destroyed here, because nobody else knows about it.
      if (!target || viewRequests.take(target, request!)) done(node);
      else node?.destroy();
    };
    // Must come before the load starts. `arrived` can run inside the call below, and its
    // `closeLoading` would then come before the opening and leave the cover in place.
    this.openLoading(key);
    if (bundleName) sGNode.createNodeWithBundle(bundleName, source, arrived, this);
    else sGNode.createNode(source, arrived, this);
  }

  /** Returns the path of a distribution channel's own version of a pop-up if there is one, or else `path`. */
  private variantOf(path: string): string {
    const folder = sClientConfig.config.prefabSearchPath;
    // The text "null" counts as no folder, like an empty setting.
    if (!folder || folder === 'null') return path;
    const slash = path.lastIndexOf('/') + 1;
    // With the folder "mrw", "prefabs/ui/shop_bottom" becomes "prefabs/ui/mrw/shop_bottom". A path
    // without a slash gets the folder in front, because `slash` is 0 then.
    const variant = `${path.slice(0, slash)}${folder}/${path.slice(slash)}`;
    return sGRes.hasPrefab(variant) ? variant : path;
  }

  private addStack(name: string, node: Node): void {
    const { canvas } = this;
    if (!canvas) return;
    // The name and the closing hook are set before the node enters the scene, so its components
    // can already use them when they load.
    this.nameTop(name, node);
    const stack = sGNode.addUniqueComponent(node, GUIStackUI);
    // Must come before the push, because `topStack` is the new screen after it. Pop-ups of the
    // hidden screen are its children and vanish with it.
    if (this.topStack) this.topStack.node.active = false;
    this.stackUIList.push(stack);
    canvas.addChild(node, sGUIZorder.stack);
  }

  private addDialog(name: string, node: Node): void {
    if (!this.canvas || !this.topStack) return;
    this.removeBanners(this.canvas);
    sGNode.addUniqueComponent(node, GUIDialogUI);
    this.nameTop(name, node);
    // The top screen is looked up now, after loading. If another screen was opened in the
    // meantime, the pop-up belongs to that one.
    this.topStack.addDialog(node);
  }

  /** A banner would cover what the new dialog shows. */
  private removeBanners(canvas: Node): void {
    for (const layer of canvas.children) {
      // The comparison with `false` matters. For children without a `PromoteTipUI` the value is
      // undefined, and a plain `!` would destroy those as well, including the screens.
      if (layer.getComponent(PromoteTipUI)?.isBesideDialogs === false) sGNode.destoryNode(layer);
    }
  }

  private addLayer(node: Node, zOrder: number): void {
    this.canvas?.addChild(node, zOrder);
  }
}

/**
 * Without a slash, `lastIndexOf` gives -1, so the slice starts at 0 and the whole text is
 * returned.
 */
const lastSegment = (path: string): string => path.slice(path.lastIndexOf('/') + 1);
const nameOf = (source: Source, node: Node): string => (typeof source === 'string' ? source : node.name);

/**
 * Sorts out the optional arguments: a function in first place is the callback, and another value
 * there is the target. With null in first place, the second argument is still used as the target.
 */
function readLast(
  callback: Last | undefined,
  target: Target | undefined,
): [Opened | undefined, Target | undefined] {
  return typeof callback === 'function' ? [callback as Opened, target] : [undefined, callback ?? target];
}

export const sGUI = new _GUI();

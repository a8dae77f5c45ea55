import { type Asset, FigureAsset, instantiate, Prefab, SpriteFrame } from '../engine/assets';
import type { Component, ConcreteComponentClass } from '../engine/component';
import { Animation } from '../engine/components/animation';
import { Label } from '../engine/components/label';
import { Layout } from '../engine/components/layout';
import { RichText } from '../engine/components/rich_text';
import type { Sprite } from '../engine/components/sprite';
import { Widget } from '../engine/components/widget';
import type { Figure } from '../engine/figure/figure';
import type { FigureData } from '../engine/figure/figure_data';
import type { Rect, Vec2 } from '../engine/math';
import type { Node } from '../engine/node';
import { NodePool } from '../engine/pool';
import { sGLog } from '../framework/g_log';
import { sGRes } from './g_res';
import { GUITopUI } from './gui_top_ui';
import { ResAutoRelease } from './res_auto_release';
import { viewRequests } from './target_requests';
import { changeCloth } from './widgets/change_cloth';

type Done<T> = (result: T | null) => void;
type Target = object | null;
/** The arguments after the path: an optional parent, then a callback, a target or both. A parent alone is not allowed. */
type NodeRest =
  | [callback: Done<Node>, target?: Target]
  | [parent: Node | null | undefined, callback: Done<Node>, target?: Target]
  | [parent: Node, target: object];

/** Largest number of nodes that `updateLayout` goes up. */
const maxLayoutSteps = 10;
const origin: Vec2 = { x: 0, y: 0 };

/** Functions for nodes that all views use: showing pictures and figures, creating, pooling and closing nodes, and so on. */
export class GNode {
  private pools = new Map<string, NodePool>();
  private finishedListeners = new WeakMap<Node, () => void>();
  private readonly reported = new Set<string>();

  // --- pictures and figures ---------------------------------------------------------------------------------

  /** Loads a picture and shows it. The sprite's node is hidden until then, and stays hidden if loading fails. */
  setSprite(
    sprite: Sprite | null | undefined,
    path: string,
    callback?: Done<Sprite> | Target,
    target?: Target,
  ): void {
    this.showFrame(undefined, sprite, path, ...callbackAndTarget<Done<Sprite>>(callback, target));
  }

  setSpriteWithBundle(
    bundleName: string,
    sprite: Sprite | null | undefined,
    path: string,
    callback?: Done<Sprite> | Target,
    target?: Target,
  ): void {
    this.showFrame(bundleName, sprite, path, ...callbackAndTarget<Done<Sprite>>(callback, target));
  }

  /**
   * Loads a figure and shows it. The number of arguments after the path decides what they are. One: the target. Two: the
   * animation, and a callback or target. Three: skin, animation, and a callback or target. Four: skin, animation, callback
   * and target.
   */
  setSpine(figure: Figure | null | undefined, path: string, target?: Target): void;
  setSpine(
    figure: Figure | null | undefined,
    path: string,
    animation?: string,
    last?: Done<Figure> | Target,
  ): void;
  setSpine(
    figure: Figure | null | undefined,
    path: string,
    skin?: string,
    animation?: string,
    last?: Done<Figure> | Target,
  ): void;
  setSpine(
    figure: Figure | null | undefined,
    path: string,
    skin?: string,
    animation?: string,
    callback?: Done<Figure>,
    target?: Target,
  ): void;
  setSpine(figure: Figure | null | undefined, path: string, ...rest: unknown[]): void {
    this.showFigure(undefined, figure, path, readFigureArguments(rest));
  }

  /** Like `setSpine`, but restarts the animation even if the figure is already shown. */
  setSpineWithBundle(
    bundleName: string,
    figure: Figure | null | undefined,
    path: string,
    ...rest: unknown[]
  ): void {
    this.showFigure(bundleName, figure, path, readFigureArguments(rest));
  }

  /**
   * Replaces one part of a figure by a part of another figure. The arguments after the slot are: source, source slot,
   * attachment; or: source, skin, source slot, attachment.
   */
  changeCloth(figure: Figure, slotName: string, source: string | FigureData, ...rest: string[]): void {
    if (rest.length < 2) {
      sGLog.error('_makeChangeClothArgs error ', figure, slotName, source, ...rest);
      return;
    }
    const [skin, sourceSlot, attachment] = rest.length > 2 ? rest : [undefined, ...rest];
    sGLog.info('change cloth:', slotName, sourceSlot, attachment);
    const dress = (data: FigureData) => changeCloth(figure, slotName, data, skin, sourceSlot!, attachment!);
    if (typeof source !== 'string') {
      dress(source);
      return;
    }
    sGRes.loadRes(
      source,
      FigureAsset,
      (error, asset) => {
        if (error) sGLog.error(error.message);
        if (asset) dress(asset.data as FigureData);
        sGRes.releaseRes(asset);
      },
      figure,
    );
  }

  /** Advances a figure's animation. */
  spineUpdate(figure: Figure, seconds: number): void {
    figure.advance(seconds);
  }

  // --- nodes ------------------------------------------------------------------------------------------------

  /**
   * Creates a node from a layout. The arguments after the path are parent, callback and target. The callback gets the node
   * before it is added to the scene, or null if loading failed.
   */
  createNode(path: string, ...rest: NodeRest): void {
    this.makeNode(undefined, path, readNodeArguments(rest));
  }

  createNodeWithBundle(bundleName: string, path: string, ...rest: NodeRest): void {
    this.makeNode(bundleName, path, readNodeArguments(rest));
  }

  /** Like `createNode`, but reuses a node from the pool if there is one. */
  createPoolNode(path: string, ...rest: NodeRest): void {
    this.takeFromPool(undefined, path, readNodeArguments(rest));
  }

  createPoolNodeWithBundle(bundleName: string, path: string, ...rest: NodeRest): void {
    this.takeFromPool(bundleName, path, readNodeArguments(rest));
  }

  /** Removes a node from the scene and puts it into the pool for `createPoolNode`. */
  destoryPoolNode(node: Node): void {
    if (!node?.isValid) {
      sGLog.warn('node is not valid when destoryPoolNode');
      return;
    }
    const path = node.getComponent(ResAutoRelease)?.prefabUrl;
    if (!path) {
      node.destroy();
      return;
    }
    const pool = this.pools.get(path) ?? new NodePool();
    this.pools.set(path, pool);
    pool.put(node);
  }

  /** Closes a view, or destroys any other node. */
  destoryNode(node: Node | null | undefined): void {
    if (!node?.isValid) {
      sGLog.warn('node is not valid when destoryNode');
      return;
    }
    node.getComponent(GUITopUI)?.closing?.();
    node.destroy();
  }

  /** Cancels all loads and views that were requested with this target. Views call it in `onDisable`. */
  targetOff(target: object): void {
    sGRes.targetOff(target);
    viewRequests.targetOff(target);
  }

  /** Returns the node's component of this class, and adds it if it is missing. */
  addUniqueComponent<T extends Component>(node: Node, type: ConcreteComponentClass<T>): T;
  addUniqueComponent<T extends Component>(
    node: Node | null | undefined,
    type: ConcreteComponentClass<T>,
  ): T | null;
  addUniqueComponent<T extends Component>(
    node: Node | null | undefined,
    type: ConcreteComponentClass<T>,
  ): T | null {
    return node ? (node.getComponent(type) ?? node.addComponent(type)) : null;
  }

  // --- animation --------------------------------------------------------------------------------------------

  /** Plays a clip, given by its index or name. A new call cancels the `finished` callback of the previous one. */
  playAnimation(node: Node, clip: number | string = 0, finished?: () => void): void {
    const animation = node.getComponent(Animation);
    if (!animation) return;
    const former = this.finishedListeners.get(node);
    if (former) node.off('finished', former);
    this.finishedListeners.delete(node);
    const name = typeof clip === 'number' ? animation.clips[clip]?.name : clip;
    if (!name) return;
    animation.play(name);
    if (!finished) return;
    const listener = () => finished();
    this.finishedListeners.set(node, listener);
    node.once('finished', listener);
  }

  // --- coordinates ------------------------------------------------------------------------------------------

  /** Converts a point relative to the node's lower left corner to world coordinates. */
  convertToWorldSpace(node: Node, point = origin): Vec2 {
    return node.toWorld({ x: point.x - node.anchorX * node.width, y: point.y - node.anchorY * node.height });
  }

  convertToNodeSpace(node: Node, worldPoint = origin): Vec2 {
    const { x, y } = node.toLocal(worldPoint);
    return { x: x + node.anchorX * node.width, y: y + node.anchorY * node.height };
  }

  /** Converts a point relative to the node's anchor to world coordinates. */
  convertToWorldSpaceAR(node: Node, point = origin): Vec2 {
    return node.toWorld(point);
  }

  convertToNodeSpaceAR(node: Node, worldPoint = origin): Vec2 {
    return node.toLocal(worldPoint);
  }

  /** The node's rectangle in world coordinates, without its children. */
  getBoundingBoxToWorldSelf(node: Node): Rect {
    return node.getBoundingBoxToWorld();
  }

  // --- labels, layouts, looks -------------------------------------------------------------------------------

  /** Sets the colour of all labels of the node and its descendants. */
  setChildLabelColor(node: Node, color: number): void {
    for (const label of node.getComponentsInChildren(Label)) label.node.color = color;
  }

  /** Sets the text of a node or of the node at `childPath`. Logs an error if there is no label. */
  setLabel(node: Node | null | undefined, text: string, childPath?: string): void {
    const found = this.findNode(node, childPath);
    const label = found?.getComponent(Label) ?? found?.getComponent(RichText);
    if (label) label.text = text;
    else this.reportMissing('label', node, childPath);
  }

  /** Shows or hides a node or the node at `childPath`. Logs an error if there is none. */
  setActive(node: Node | null | undefined, active: boolean, childPath?: string): void {
    const found = this.findNode(node, childPath);
    if (found) found.active = active;
    else this.reportMissing('node', node, childPath);
  }

  findComponent<T extends Component>(
    node: Node,
    childPath: string,
    type: ConcreteComponentClass<T>,
  ): T | null {
    return this.findNode(node, childPath)?.getComponent(type) ?? null;
  }

  /** The node at `childPath`. Null if there is none, so this can also check whether a node exists. */
  findNode(node: Node | null | undefined, childPath?: string): Node | null {
    return (childPath ? node?.find(childPath) : node) ?? null;
  }

  /** Updates the layouts of a node, its ancestors and the root. */
  updateLayout(node: Node, root: Node): void {
    let each: Node | null = node;
    for (let i = 0; i < maxLayoutSteps && each && each !== root; i++) {
      each.getComponent(Layout)?.updateLayout();
      each = each.parent;
    }
    root.getComponent(Layout)?.updateLayout();
  }

  /** Updates all layouts below a node, the deepest first. */
  updateRootLayout(node: Node): void {
    for (const child of node.children) {
      this.updateRootLayout(child);
      child.getComponent(Layout)?.updateLayout();
    }
  }

  /** The same as setting `text`, because a label updates its size at once. */
  setLabelForceUpdateRenderData(label: Label, text: string): void {
    label.text = text;
  }

  updateWidgetImmediately(node: Node): void {
    node.getComponent(Widget)?.updateAlignment();
  }

  /** "2d-gray-sprite" shows the picture in grey, for example for locked items. "2d-sprite" shows its colours. */
  setSpriteMaterial(sprite: Sprite, name: '2d-sprite' | '2d-gray-sprite'): void {
    sprite.grey = name === '2d-gray-sprite';
  }

  // ----------------------------------------------------------------------------------------------------------

  /** Logs each message only once, because views may repeat the call in each frame. */
  private reportMissing(what: string, node: Node | null | undefined, childPath = ''): void {
    const message = `there is no ${what} at "${childPath}" below "${node?.name}"`;
    if (!this.reported.has(message)) sGLog.error(message);
    this.reported.add(message);
  }

  private showFrame(
    bundleName: string | undefined,
    sprite: Sprite | null | undefined,
    path: string,
    callback: Done<Sprite> | undefined,
    target: object | undefined,
  ): void {
    if (!sprite || !path) return;
    const loaded = sGRes.getRes(path, SpriteFrame);
    if (loaded && sprite.frame === path) {
      sGRes.forgetComp(sprite);
      sprite.node.active = true;
      callback?.(sprite);
      return;
    }
    if (!loaded) sprite.node.active = false;
    const done = (frame: SpriteFrame | null) =>
      this.deliver(sprite, path, frame, callback, () => {
        sprite.frame = path;
      });
    sGRes.loadResUniqueByCompWithBundle(bundleName, sprite, path, SpriteFrame, done, target);
  }

  private showFigure(
    bundleName: string | undefined,
    figure: Figure | null | undefined,
    path: string,
    { skin, animation, callback, target }: FigureArguments,
  ): void {
    if (!figure) return;
    if (!path) {
      sGRes.forgetComp(figure);
      figure.node.active = false;
      return;
    }
    const loaded = bundleName === undefined ? sGRes.getRes(path, FigureAsset) : null;
    if (loaded && figure.data === loaded.data) {
      sGRes.forgetComp(figure);
      if (skin) figure.setSkin(skin);
      if (animation && figure.currentAnimation(0) !== animation) figure.setAnimation(0, animation, true);
      figure.node.active = true;
      callback?.(figure);
      return;
    }
    if (!loaded) figure.node.active = false;
    const done = (asset: FigureAsset | null) =>
      this.deliver(figure, path, asset, callback, () => {
        figure.setData(asset!.data as FigureData);
        if (skin) figure.setSkin(skin);
        if (animation) figure.setAnimation(0, animation, true);
      });
    sGRes.loadResUniqueByCompWithBundle(bundleName, figure, path, FigureAsset, done, target);
  }

  /** Calls `put` and shows the component's node, if the asset was loaded and the component still exists. */
  private deliver<T extends Component>(
    component: T,
    path: string,
    asset: Asset | null,
    callback: Done<T> | undefined,
    put: () => void,
  ): void {
    if (!asset || !component.isValid) {
      sGRes.releaseRes(asset);
      callback?.(null);
      return;
    }
    put();
    this.addUniqueComponent(component.node, ResAutoRelease).reset(path, asset);
    component.node.active = true;
    callback?.(component);
  }

  private makeNode(
    bundleName: string | undefined,
    path: string,
    { parent, callback, target }: NodeArguments,
  ): void {
    sGRes.loadResWithBundle(
      bundleName,
      path,
      Prefab,
      (error, prefab) => {
        if (!prefab || (parent && !parent.isValid)) {
          if (error) sGLog.error(error.message || error);
          sGRes.releaseRes(prefab);
          callback?.(null);
          return;
        }
        const node = instantiate(prefab);
        const holder = this.addUniqueComponent(node, ResAutoRelease);
        holder.reset(path, prefab);
        holder.prefabUrl = path;
        callback?.(node);
        if (parent) parent.addChild(node);
      },
      target,
    );
  }

  private takeFromPool(bundleName: string | undefined, path: string, made: NodeArguments): void {
    const node = this.pools.get(path)?.get();
    if (!node) {
      this.makeNode(bundleName, path, made);
      return;
    }
    made.callback?.(node);
    made.parent?.addChild(node);
  }
}

function callbackAndTarget<F extends (...args: any[]) => void>(
  callback: F | Target | undefined,
  target: Target | undefined,
): [F | undefined, object | undefined] {
  return typeof callback === 'function'
    ? [callback as F, target ?? undefined]
    : [undefined, callback ?? target ?? undefined];
}

interface FigureArguments {
  skin?: string;
  animation?: string;
  callback?: Done<Figure>;
  target?: object;
}

/** Reads the arguments of `setSpine` after the path. */
function readFigureArguments(rest: unknown[]): FigureArguments {
  if (rest.length <= 1) return { target: (rest[0] as object) ?? undefined };
  const texts = rest.length === 2 ? [undefined, rest[0]] : rest;
  const after = rest.length === 2 ? 1 : 2;
  const [callback, target] = callbackAndTarget<Done<Figure>>(
    rest[after] as Target,
    rest[after + 1] as Target,
  );
  return { skin: texts[0] as string, animation: texts[1] as string, callback, target };
}

interface NodeArguments {
  parent?: Node;
  callback?: Done<Node>;
  target?: object;
}

function readNodeArguments(rest: NodeRest): NodeArguments {
  // A single argument is the callback, never the parent.
  const hasParent = rest.length > 1 && typeof rest[0] !== 'function';
  const [callback, target] = callbackAndTarget<Done<Node>>(
    ...(rest.slice(hasParent ? 1 : 0) as [Done<Node> | Target, Target]),
  );
  return { parent: hasParent ? ((rest[0] as Node) ?? undefined) : undefined, callback, target };
}

export const sGNode = new GNode();

import { Change } from './change';
import type { Component, ComponentClass, ConcreteComponentClass } from './component';
import { activate, destroyComponent, disable } from './component_life';
import type { Camera } from './components/camera';
import { director } from './director';
import { Emitter } from './emitter';
import type { Carried } from './event';
import { apply, applyInverse, boundsOf, contains, type Matrix, type Rect, type Vec2 } from './math';

let nextId = 1;

/**
 * An element of the scene, with components for its behaviour. `x` and `y` are the position of its anchor, relative to the
 * parent's anchor. y points up.
 */
export class Node extends Emitter {
  readonly id = nextId++;
  name: string;
  /** False after `destroy` was called. */
  isValid = true;
  /** @internal Flags of `Change` since the node was last drawn. */
  changes = 0;
  /** @internal Data of the renderer for this node. */
  view: unknown = null;

  /** The camera that shows this node and its descendants. */
  camera: Camera | null = null;
  /** @internal The camera's transform in the parent's space. For the renderer. */
  cameraMatrix: Matrix | null = null;
  /** A node whose rectangle takes the touches for this one. For buttons that are too small for a thumb. */
  touchArea: Node | null = null;

  private parentNode: Node | null = null;
  private kids: Node[] = [];
  private parts: Component[] = [];
  private isActive = true;
  private inScene = false;

  private px = 0;
  private py = 0;
  private w = 0;
  private h = 0;
  private ax = 0.5;
  private ay = 0.5;
  private sx = 1;
  private sy = 1;
  private rotation = 0;
  private alpha = 255;
  private tint = 0xffffff;
  private z = 0;

  constructor(name = '') {
    super();
    this.name = name;
  }

  // --- place and look ---------------------------------------------------------------------------------------

  get x(): number {
    return this.px;
  }
  set x(value: number) {
    if (this.px === value) return;
    this.px = value;
    this.changed(Change.transform);
  }
  get y(): number {
    return this.py;
  }
  set y(value: number) {
    if (this.py === value) return;
    this.py = value;
    this.changed(Change.transform);
  }
  get position(): Vec2 {
    return { x: this.px, y: this.py };
  }
  set position(value: Vec2) {
    this.setPosition(value.x, value.y);
  }
  setPosition(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  get width(): number {
    return this.w;
  }
  set width(value: number) {
    this.setSize(value, this.h);
  }
  get height(): number {
    return this.h;
  }
  set height(value: number) {
    this.setSize(this.w, value);
  }
  /** Emits "size-changed". */
  setSize(width: number, height: number): void {
    if (this.w === width && this.h === height) return;
    this.w = width;
    this.h = height;
    this.changed(Change.transform | Change.content);
    for (const part of this.parts) part.resized?.();
    this.emit('size-changed');
  }

  /** 0 is the left edge, 1 the right one. */
  get anchorX(): number {
    return this.ax;
  }
  /** 0 is the lower edge, 1 the upper one. */
  get anchorY(): number {
    return this.ay;
  }
  setAnchor(x: number, y: number): void {
    if (this.ax === x && this.ay === y) return;
    this.ax = x;
    this.ay = y;
    this.changed(Change.transform | Change.content);
  }

  /** Negative values mirror the node. */
  get scaleX(): number {
    return this.sx;
  }
  set scaleX(value: number) {
    if (this.sx === value) return;
    this.sx = value;
    this.changed(Change.transform);
  }
  get scaleY(): number {
    return this.sy;
  }
  set scaleY(value: number) {
    if (this.sy === value) return;
    this.sy = value;
    this.changed(Change.transform);
  }
  get scale(): number {
    return this.sx;
  }
  set scale(value: number) {
    this.scaleX = value;
    this.scaleY = value;
  }

  /** Degrees, counter-clockwise. */
  get angle(): number {
    return this.rotation;
  }
  set angle(value: number) {
    if (this.rotation === value) return;
    this.rotation = value;
    this.changed(Change.transform);
  }

  /** 0 to 255. Multiplied with the opacity of all ancestors. */
  get opacity(): number {
    return this.alpha;
  }
  set opacity(value: number) {
    const next = Math.min(255, Math.max(0, value));
    if (this.alpha === next) return;
    this.alpha = next;
    this.changed(Change.colour);
  }

  /** 0xRRGGBB. Multiplied with the colours of this node's picture, not of its children. */
  get color(): number {
    return this.tint;
  }
  set color(value: number) {
    if (this.tint === value) return;
    this.tint = value;
    this.changed(Change.colour);
  }

  // --- the tree ---------------------------------------------------------------------------------------------

  get parent(): Node | null {
    return this.parentNode;
  }
  set parent(value: Node | null) {
    if (value) value.addChild(this);
    else this.removeFromParent();
  }

  /** In draw order. Each change creates a new array, so it is safe to change children in a loop over it. */
  get children(): readonly Node[] {
    return this.kids;
  }

  /** Siblings with a larger value are drawn above those with a smaller one. */
  get zIndex(): number {
    return this.z;
  }
  set zIndex(value: number) {
    if (this.z === value) return;
    this.z = value;
    this.parentNode?.placeChild(this, this.siblingIndex);
  }

  /** Adds a child, above the others with the same `zIndex`. Removes it from its former parent. */
  addChild(child: Node, zIndex = child.zIndex): void {
    this.insertChild(child, this.kids.length, zIndex);
  }

  /** Adds a child at an index, or as close to it as its `zIndex` allows. */
  insertChild(child: Node, index: number, zIndex = child.zIndex): void {
    if (!this.isValid || !child.isValid) return;
    for (let node: Node | null = this; node; node = node.parentNode) if (node === child) return;
    child.z = zIndex;
    const former = child.parentNode;
    if (former && former !== this) {
      former.kids = former.kids.filter((c) => c !== child);
      former.changed(Change.children);
    }
    child.parentNode = this;
    this.placeChild(child, index);
    child.refreshActive();
    if (former && former !== this) former.emit('child-removed', child);
    this.emit('child-added', child);
  }

  get siblingIndex(): number {
    return this.parentNode ? this.parentNode.kids.indexOf(this) : 0;
  }
  set siblingIndex(index: number) {
    this.parentNode?.placeChild(this, index < 0 ? Infinity : index);
  }

  /** Removes the node from the tree without destroying it. */
  removeFromParent(): void {
    const parent = this.parentNode;
    if (!parent) return;
    parent.kids = parent.kids.filter((c) => c !== this);
    this.parentNode = null;
    parent.changed(Change.children);
    this.refreshActive();
    parent.emit('child-removed', this);
  }

  destroyAllChildren(): void {
    for (const child of this.kids) child.destroy();
  }

  getChildByName(name: string): Node | null {
    return this.kids.find((c) => c.name === name) ?? null;
  }

  /** Finds a descendant by its path, for example "root/icon". Null if there is none. */
  find(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) node = node?.getChildByName(name) ?? null;
    return node;
  }

  /** True if this is `other` or one of its descendants. */
  isWithin(other: Node): boolean {
    for (let each: Node | null = this; each; each = each.parent) if (each === other) return true;
    return false;
  }

  /** Visits this node and all its descendants, parents first. */
  walk(visit: (node: Node) => void): void {
    visit(this);
    for (const child of this.kids) child.walk(visit);
  }

  /** Puts a child as close to the index as its `zIndex` allows. */
  private placeChild(child: Node, index: number): void {
    const kids = this.kids.filter((c) => c !== child);
    let at = Math.min(index, kids.length);
    while (at > 0 && kids[at - 1].z > child.z) at--;
    while (at < kids.length && kids[at].z < child.z) at++;
    kids.splice(at, 0, child);
    this.kids = kids;
    this.changed(Change.children);
  }

  // --- components -------------------------------------------------------------------------------------------

  get components(): readonly Component[] {
    return this.parts;
  }

  /** Adds a component: an instance, or a class. */
  addComponent<T extends Component>(part: T | ConcreteComponentClass<T>): T {
    const component = typeof part === 'function' ? new part() : part;
    component.node = this;
    this.parts = [...this.parts, component];
    this.changed(Change.content);
    component.attached?.();
    if (this.inScene) activate([component]);
    return component;
  }

  getComponent<T extends Component>(type: ComponentClass<T>): T | null {
    for (const part of this.parts) if (part instanceof type) return part;
    return null;
  }

  getComponents<T extends Component>(type: ComponentClass<T>): T[] {
    return this.parts.filter((part): part is T => part instanceof type);
  }

  /** Searches this node and its descendants, parents first. */
  getComponentInChildren<T extends Component>(type: ComponentClass<T>): T | null {
    const own = this.getComponent(type);
    if (own) return own;
    for (const child of this.kids) {
      const found = child.getComponentInChildren(type);
      if (found) return found;
    }
    return null;
  }

  getComponentsInChildren<T extends Component>(type: ComponentClass<T>): T[] {
    const found: T[] = [];
    this.walk((node) => found.push(...node.getComponents(type)));
    return found;
  }

  /** Disables and removes the component immediately. Its `onDestroy` runs at the end of the frame. */
  removeComponent(component: Component): void {
    if (!this.parts.includes(component)) return;
    component.isValid = false;
    disable(component);
    this.parts = this.parts.filter((c) => c !== component);
    this.changed(Change.content);
    director.afterFrame(() => destroyComponent(component));
  }

  /** @internal */
  refreshComponent(component: Component): void {
    this.changed(Change.content);
    if (!component.enabled) disable(component);
    else if (this.inScene) activate([component]);
  }

  // --- life -------------------------------------------------------------------------------------------------

  /** The node's own value. The node is visible only if all its ancestors are active too: see `activeInHierarchy`. */
  get active(): boolean {
    return this.isActive;
  }
  set active(value: boolean) {
    if (this.isActive === value) return;
    this.isActive = value;
    this.changed(Change.active);
    this.refreshActive();
  }

  /** True if the node and all its ancestors are active in the running scene. */
  get activeInHierarchy(): boolean {
    return this.inScene;
  }

  private refreshActive(): void {
    const running = this.parentNode ? this.parentNode.inScene : director.scene === this;
    const next = running && this.isActive && this.isValid;
    if (next === this.inScene) return;
    this.setInScene(next);
  }

  /** @internal Called by the director for the scene's root. */
  setInScene(value: boolean): void {
    const affected: Component[] = [];
    const mark = (node: Node): void => {
      node.inScene = value;
      affected.push(...node.parts);
      for (const child of node.kids) if (child.isActive && child.inScene !== value) mark(child);
    };
    mark(this);
    if (value) activate(affected);
    else for (const component of affected) if (!component.node.inScene) disable(component);
  }

  /**
   * Destroys the node and its descendants. They get no touches, events, updates or callbacks any more. `onDestroy` runs at
   * the end of the frame.
   */
  destroy(): void {
    if (!this.isValid) return;
    const nodes: Node[] = [];
    this.walk((node) => nodes.push(node));
    for (const node of nodes) {
      node.isValid = false;
      for (const part of node.parts) part.isValid = false;
    }
    this.refreshActive();
    this.removeFromParent();
    director.afterFrame(() => {
      for (const node of nodes) {
        for (const part of node.parts) destroyComponent(part);
        node.removeAllListeners();
        director.forget(node);
      }
    });
  }

  override emit<Name extends string>(name: Name, ...args: Carried<Name>): void {
    if (this.isValid) super.emit(name, ...args);
  }

  protected override reaches(target: unknown): boolean {
    // If a handler destroys this node, the other handlers of the event are still called.
    if (!this.isValid && (target === this || (target as Component | undefined)?.node === this)) return true;
    return super.reaches(target);
  }

  // --- space ------------------------------------------------------------------------------------------------

  /** Transforms from this node's space to its parent's. */
  get matrix(): Matrix {
    const r = (this.rotation * Math.PI) / 180;
    const cos = r ? Math.cos(r) : 1;
    const sin = r ? Math.sin(r) : 0;
    return {
      a: cos * this.sx,
      b: sin * this.sx,
      c: -sin * this.sy,
      d: cos * this.sy,
      tx: this.px,
      ty: this.py,
    };
  }

  /** Transforms from this node's space to the world. Calculated on each call. */
  get worldMatrix(): Matrix {
    const m = this.matrix;
    for (let node = this.parentNode; node; node = node.parentNode) {
      const { px, py, sx, sy, rotation } = node;
      const r = (rotation * Math.PI) / 180;
      const cos = r ? Math.cos(r) : 1;
      const sin = r ? Math.sin(r) : 0;
      const { a, b, c, d, tx, ty } = m;
      m.a = cos * sx * a - sin * sy * b;
      m.b = sin * sx * a + cos * sy * b;
      m.c = cos * sx * c - sin * sy * d;
      m.d = sin * sx * c + cos * sy * d;
      m.tx = cos * sx * tx - sin * sy * ty + px;
      m.ty = sin * sx * tx + cos * sy * ty + py;
    }
    return m;
  }

  /** Converts a point relative to this node's anchor to the world. */
  toWorld(point: Vec2 = { x: 0, y: 0 }): Vec2 {
    return apply(this.worldMatrix, point);
  }

  /** Converts a point of the world to one relative to this node's anchor. */
  toLocal(point: Vec2): Vec2 {
    return applyInverse(this.worldMatrix, point);
  }

  /** The node's rectangle, relative to its anchor. */
  get contentRect(): Rect {
    return { x: -this.ax * this.w, y: -this.ay * this.h, width: this.w, height: this.h };
  }

  getBoundingBoxToWorld(): Rect {
    return boundsOf(this.worldMatrix, this.contentRect);
  }

  /** True if a point of the screen, for example of a touch, is on the node. If it has a `touchArea`, only that counts. */
  hits(point: Vec2): boolean {
    if (this.touchArea) return this.touchArea.hits(point);
    const { a, b, c, d } = this.worldMatrix;
    // With scale 0 the node has no area.
    if (a * d === b * c) return false;
    return contains(this.contentRect, this.screenToLocal(point));
  }

  /** Converts a point of the screen to one relative to this node's anchor. */
  screenToLocal(point: Vec2): Vec2 {
    for (let node: Node | null = this; node; node = node.parentNode) {
      if (node.camera) return this.toLocal(node.camera.screenToWorld(point));
    }
    return this.toLocal(point);
  }

  /** Converts a point relative to this node's anchor to the screen. */
  localToScreen(point: Vec2): Vec2 {
    const world = this.toWorld(point);
    for (let node: Node | null = this; node; node = node.parentNode) {
      if (node.camera) return node.camera.worldToScreen(world);
    }
    return world;
  }

  /** Marks the node, so that it is drawn again. */
  changed(change: Change): void {
    if (!director.changedNodes) return;
    if (!this.changes) director.changedNodes.push(this);
    this.changes |= change;
  }
}

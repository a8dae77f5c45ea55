import { type Container, ViewContainer } from 'pixi.js';
import type { Node } from '../node';
import type { Patch } from './patch';

/** What a component draws. */
export interface Content {
  /** In draw order. */
  patches: Patch[];
  /** A PixiJS object, drawn above the patches and below the node's children. */
  object?: Container;
  /** Cuts off the node outside this shape. */
  mask?: { shape: Container; inverted: boolean };
  /** Chooses the pictures of the patches before they are drawn. Returns true if one has a new texture. */
  pose?(): boolean;
  /** Sets position and colour of the patches, if they don't just follow the node. */
  place?(view: NodeView): void;
  release?(): void;
}

const NOTHING: Content[] = [];

/** Draws a node: first its own patches, then its children. */
export class NodeView extends ViewContainer {
  override readonly renderPipeId = 'patch';
  override allowChildren = true;
  readonly batched = true;
  contents: Content[] = NOTHING;
  /** The node's colour as 0xBBGGRR. */
  tintBgr = 0xffffff;
  /** PixiJS children that belong to the node itself, not to a child node. */
  own: Container[] = [];

  constructor(readonly source: Node) {
    super({});
  }

  /** Replaces the contents. */
  show(contents: Content[]): void {
    for (const old of this.contents) old.release?.();
    const former = this.contents;
    this.contents = contents;
    if (!sameDrawing(former, contents)) this.rebuild();
    this.onViewUpdate();
  }

  /** Sets the children in this order, with few changes, because each costs PixiJS time. */
  order(wanted: Container[]): void {
    const { children } = this;
    if (children.length > 0) {
      const staying = new Set(wanted);
      for (let i = children.length - 1; i >= 0; i--) if (!staying.has(children[i])) this.removeChildAt(i);
    }
    for (const child of wanted) if (child.parent !== this) this.addChild(child);
    let moved = false;
    for (let i = 0; i < wanted.length; i++) {
      if (children[i] === wanted[i]) continue;
      children[i] = wanted[i] as (typeof children)[number];
      moved = true;
    }
    if (moved) this.rebuild();
  }

  /** Tells PixiJS that this view looks different. */
  refresh(): void {
    this.onViewUpdate();
  }

  /** Tells PixiJS to build its list of draw calls again. */
  rebuild(): void {
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  protected override updateBounds(): void {
    // Not needed, because the engine calculates the sizes.
  }
}

/** Puts the new patches in the places of the old ones. Returns false if they don't fit. Then the draw calls must be built again. */
function sameDrawing(before: Content[], after: Content[]): boolean {
  if (before.length !== after.length) return false;
  for (let i = 0; i < after.length; i++) {
    const [a, b] = [before[i], after[i]];
    if (a.object || b.object || a.mask || b.mask || a.patches.length !== b.patches.length) return false;
    for (let j = 0; j < b.patches.length; j++) if (!b.patches[j].takePlaceOf(a.patches[j])) return false;
  }
  return true;
}

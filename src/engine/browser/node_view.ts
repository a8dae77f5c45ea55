import { type Container, ViewContainer } from 'pixi.js';
import type { Node } from '../node';
import type { Patch } from './patch';

/** What one component adds to the picture of its node. */
export interface Content {
  /** Textured pieces in their order. */
  patches: Patch[];
  /** Other things for PixiJS to draw, above the patches and below the node's children. */
  object?: Container;
  /** Keeps everything of the node within this shape. */
  mask?: { shape: Container; inverted: boolean };
  /** Moves the patches before they are drawn; answers whether one of them has got another texture. */
  pose?(): boolean;
  /** Places and colours the patches, for those that do more than follow their node. */
  place?(view: NodeView): void;
  release?(): void;
}

const NOTHING: Content[] = [];

/** A node in the picture: its own pieces first, then its children. */
export class NodeView extends ViewContainer {
  override readonly renderPipeId = 'patch';
  override allowChildren = true;
  readonly batched = true;
  contents: Content[] = NOTHING;
  /** The node's colour as the graphics card wants it: 0xBBGGRR. */
  tintBgr = 0xffffff;
  /** Children that belong to the node itself, not to its child nodes. */
  own: Container[] = [];

  constructor(readonly source: Node) {
    super({});
  }

  /** Takes on what the node shows now. */
  show(contents: Content[]): void {
    for (const old of this.contents) old.release?.();
    const former = this.contents;
    this.contents = contents;
    if (!sameDrawing(former, contents)) this.rebuild();
    this.onViewUpdate();
  }

  /** Puts the children in order, with as little work for PixiJS as possible. */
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

  /** Tells PixiJS that the list of things to draw is another one. */
  rebuild(): void {
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  protected override updateBounds(): void {
    // The engine knows the sizes of its nodes; PixiJS is never asked.
  }
}

/** Whether both draw the same pieces, perhaps with other corners: then the card's lists can stay. */
function sameDrawing(before: Content[], after: Content[]): boolean {
  if (before.length !== after.length) return false;
  for (let i = 0; i < after.length; i++) {
    const [a, b] = [before[i], after[i]];
    if (a.object || b.object || a.mask || b.mask || a.patches.length !== b.patches.length) return false;
    for (let j = 0; j < b.patches.length; j++) if (!b.patches[j].takePlaceOf(a.patches[j])) return false;
  }
  return true;
}

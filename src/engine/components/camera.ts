import { Change } from '../change';
import { Component } from '../component';
import { apply, applyInverse, invert, type Matrix, multiply, type Vec2 } from '../math';
import type { Node } from '../node';

/**
 * Shows one part of the tree as seen from this component's node, which stands in the middle of the viewport.
 * Nodes in that part keep their places in the world wherever the camera looks; only the picture and the
 * fingers are converted. Move or shake the camera by moving its node.
 */
export class Camera extends Component {
  /** The part that is looked at; the camera's parent when left out. */
  view: Node | null = null;
  /** The node whose middle shows what the camera stands on; the scene when left out. */
  viewport: Node | null = null;
  /** 2 shows everything twice as large. */
  zoom = 1;
  private shown: Node | null = null;

  override onEnable(): void {
    this.shown = this.view ?? this.node.parent;
    if (this.shown) this.shown.camera = this;
    this.settle();
  }

  override onDisable(): void {
    // Another camera may have taken over.
    if (this.shown?.camera !== this) return;
    this.shown.camera = null;
    this.shown.cameraMatrix = null;
    this.shown.changed(Change.transform);
  }

  /** Tells the picture where the view stands. */
  override settle(): void {
    const shown = this.shown;
    if (!shown?.parent) return;
    const outer = shown.parent.worldMatrix;
    const next = multiply(invert(outer), multiply(this.matrix, outer));
    const last = shown.cameraMatrix;
    if (last && keys.every((key) => last[key] === next[key])) return;
    shown.cameraMatrix = next;
    shown.changed(Change.transform);
  }

  /** From the world to the screen. */
  get matrix(): Matrix {
    const at = this.node.toWorld();
    const middle = this.middle;
    return {
      a: this.zoom,
      b: 0,
      c: 0,
      d: this.zoom,
      tx: middle.x - at.x * this.zoom,
      ty: middle.y - at.y * this.zoom,
    };
  }

  /** The world's point that is seen at a place of the screen, such as a finger's. */
  screenToWorld(point: Vec2): Vec2 {
    return applyInverse(this.matrix, point);
  }

  worldToScreen(point: Vec2): Vec2 {
    return apply(this.matrix, point);
  }

  private get middle(): Vec2 {
    let frame: Node = this.viewport ?? this.node;
    if (!this.viewport) while (frame.parent) frame = frame.parent;
    const { x, y, width, height } = frame.contentRect;
    return frame.toWorld({ x: x + width / 2, y: y + height / 2 });
  }
}

const keys = ['a', 'b', 'c', 'd', 'tx', 'ty'] as const;

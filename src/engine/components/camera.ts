import { Change } from '../change';
import { Component } from '../component';
import { apply, applyInverse, invert, type Matrix, multiply, type Vec2 } from '../math';
import type { Node } from '../node';

/**
 * Shows a part of the tree so that the camera's node is in the centre of the viewport. The world positions of the nodes don't
 * change, only how they are drawn and where touches go. Move the camera by moving its node.
 */
export class Camera extends Component {
  /** The part of the tree that is shown. Null means the camera's parent. */
  view: Node | null = null;
  /** The node in whose centre the camera's position is shown. Null means the scene. */
  viewport: Node | null = null;
  /** 1 is normal, 2 is twice as large. */
  zoom = 1;
  private shown: Node | null = null;

  override onEnable(): void {
    this.shown = this.view ?? this.node.parent;
    if (this.shown) this.shown.camera = this;
    this.settle();
  }

  override onDisable(): void {
    // Another camera may show this part now.
    if (this.shown?.camera !== this) return;
    this.shown.camera = null;
    this.shown.cameraMatrix = null;
    this.shown.changed(Change.transform);
  }

  /** Updates the matrix that the renderer uses. */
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

  /** Transforms from the world to the screen. */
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

  /** Converts a point of the screen, for example of a touch, to the world. */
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

import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { tween } from '../engine/tween';
import { sGGame } from '../framework/g_game';

/** Moves its node across `root`. At the edge the node jumps back to the other side and fades in. */
export class MoveObject extends Component {
  /** Units per second. */
  moveSpeed = 100;
  moveToLeft = true;
  /** Without it the node doesn't move. */
  root?: Node;
  rootWidth = 200;
  nodeWidth = 200;
  /** Seconds of the fade-in. */
  actionSeconds = 2;

  override start(): void {
    if (this.root) this.rootWidth = this.root.width;
    this.nodeWidth = this.node.width;
  }

  override update(dt: number): void {
    const { root, node, rootWidth, nodeWidth } = this;
    if (!root) return;
    node.x += (this.moveToLeft ? -1 : 1) * this.moveSpeed * dt;
    const x = this.fromLeftEdge(root);
    if (this.moveToLeft ? x + nodeWidth < 0 : x + nodeWidth > rootWidth) {
      this.jumpBack((this.moveToLeft ? rootWidth - nodeWidth : -nodeWidth) - x);
    }
  }

  private fromLeftEdge(root: Node): number {
    const { x } = root.toLocal(this.node.parent!.toWorld(this.node.position));
    return x - root.contentRect.x;
  }

  private jumpBack(distance: number): void {
    const { node } = this;
    node.x += distance;
    node.opacity = 0;
    tween(node)
      .fadeTo(this.actionSeconds / sGGame.timeScale, 255)
      .start();
  }
}

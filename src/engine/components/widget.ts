import { Component } from '../component';
import type { Node } from '../node';
import { screen } from '../screen';

/**
 * Keeps the node at a distance from the edges of its parent. Undefined edges are free, two opposite edges stretch the node. At the
 * screen's edges, a distance of 0 is for backgrounds. Any other distance also keeps clear of a notch and of the phone's controls.
 */
export class Widget extends Component {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  /** Distance from the parent's centre. */
  horizontalCenter?: number;
  verticalCenter?: number;
  /** Aligns to this node instead of the parent. */
  target: Node | null = null;
  /** "once" aligns only when the node is shown. */
  mode: 'always' | 'once' = 'always';
  /** Keeps clear of a notch even with a distance of 0. */
  clear = false;
  private aligned = false;

  override onEnable(): void {
    this.aligned = false;
    this.updateAlignment();
  }

  override settle(): boolean {
    if (this.isFree) return false;
    this.aligned = true;
    const { width, height } = this.node;
    // Parents are aligned before their children.
    this.align();
    return this.node.width !== width || this.node.height !== height;
  }

  /** Aligns immediately. Aligns the parent first, because its size matters. */
  updateAlignment(): void {
    const outer = (this.target ?? this.node.parent)?.getComponent(Widget);
    if (outer?.enabled && !outer.isFree) outer.updateAlignment();
    this.align();
  }

  private get isFree(): boolean {
    return this.mode === 'once' && this.aligned;
  }

  private align(): void {
    const node = this.node;
    const parent = node.parent;
    const target = this.target ?? parent;
    if (!target || !parent) return;
    const area = target.contentRect;
    if (target !== parent) {
      const corner = parent.toLocal(target.toWorld(area));
      const far = parent.toLocal(target.toWorld({ x: area.x + area.width, y: area.y + area.height }));
      area.x = corner.x;
      area.y = corner.y;
      area.width = far.x - corner.x;
      area.height = far.y - corner.y;
    }
    const sx = Math.abs(node.scaleX) || 1;
    const sy = Math.abs(node.scaleY) || 1;
    const { top, bottom } = this.distances(target);
    const wide = this.left !== undefined && this.right !== undefined;
    const high = top !== undefined && bottom !== undefined;
    if (wide || high) {
      node.setSize(
        wide ? Math.max(0, area.width - this.left! - this.right!) / sx : node.width,
        high ? Math.max(0, area.height - top - bottom) / sy : node.height,
      );
    }
    const w = node.width * sx;
    const h = node.height * sy;
    if (this.left !== undefined) node.x = area.x + this.left + node.anchorX * w;
    else if (this.right !== undefined) node.x = area.x + area.width - this.right - (1 - node.anchorX) * w;
    else if (this.horizontalCenter !== undefined)
      node.x = area.x + area.width / 2 + this.horizontalCenter + (node.anchorX - 0.5) * w;
    if (bottom !== undefined) node.y = area.y + bottom + node.anchorY * h;
    else if (top !== undefined) node.y = area.y + area.height - top - (1 - node.anchorY) * h;
    else if (this.verticalCenter !== undefined)
      node.y = area.y + area.height / 2 + this.verticalCenter + (node.anchorY - 0.5) * h;
  }

  private distances(target: Node): { top?: number; bottom?: number } {
    const { top, bottom, clear } = this;
    const { covered } = screen;
    if ((!covered.top && !covered.bottom) || !fillsScreen(target)) return { top, bottom };
    const away = (distance: number | undefined, more: number) =>
      distance === undefined || (distance === 0 && !clear) ? distance : distance + more;
    return { top: away(top, covered.top), bottom: away(bottom, covered.bottom) };
  }
}

/** True for the scene's root, and for nodes that are stretched over it. */
function fillsScreen(node: Node): boolean {
  if (!node.parent) return true;
  const widget = node.getComponent(Widget);
  return widget?.top === 0 && widget.bottom === 0 && !widget.target && fillsScreen(node.parent);
}

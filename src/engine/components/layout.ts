import { Component } from '../component';
import type { Node } from '../node';

/**
 * Arranges the active children in a row from the left, in a column from the top, or in a grid. It runs when the children have
 * changed, and when `updateLayout` is called.
 */
export class Layout extends Component {
  type: 'row' | 'column' | 'grid' = 'row';
  spacingX = 0;
  spacingY = 0;
  paddingLeft = 0;
  paddingRight = 0;
  paddingTop = 0;
  paddingBottom = 0;
  /** "container": the node gets the size of its children. */
  resize: 'none' | 'container' = 'none';
  /** Vertical position in a row, horizontal position in a column. "free" doesn't change it. */
  align: 'start' | 'center' | 'end' | 'free' = 'center';
  /** Position of the children along the row or column, if there is more room than they need. */
  justify: 'start' | 'center' | 'end' = 'start';
  /** Columns of a grid. 0 uses as many as fit into the node. */
  columns = 0;
  /** Multiplies the sizes of the children with their scale. Leave it off for buttons, whose scale changes when they are pressed. */
  scaled = false;
  private seen = 0;

  override onEnable(): void {
    this.seen = 0;
  }

  override settle(): boolean {
    if (this.fingerprint() === this.seen) return false;
    this.updateLayout();
    return true;
  }

  /** Arranges the children immediately, inner layouts first. */
  updateLayout(): void {
    const children = this.node.children.filter((child) => child.active);
    for (const child of children) child.getComponent(Layout)?.updateLayout();
    if (this.type === 'grid') this.arrangeGrid(children);
    else this.arrangeLine(children, this.type === 'row');
    this.seen = this.fingerprint();
  }

  private arrangeLine(children: Node[], row: boolean): void {
    const length = (child: Node): number => (row ? this.widthOf(child) : this.heightOf(child));
    const breadth = (child: Node): number => (row ? this.heightOf(child) : this.widthOf(child));
    const gap = row ? this.spacingX : this.spacingY;
    const [before, after] = row
      ? [this.paddingLeft, this.paddingRight]
      : [this.paddingTop, this.paddingBottom];
    const [near, far] = row ? [this.paddingTop, this.paddingBottom] : [this.paddingLeft, this.paddingRight];

    let total = Math.max(0, children.length - 1) * gap;
    let widest = 0;
    for (const child of children) {
      total += length(child);
      widest = Math.max(widest, breadth(child));
    }
    if (this.resize === 'container') {
      const across = this.align === 'free' ? breadthOfBox(this.node, row) : widest + near + far;
      if (row) this.node.setSize(total + before + after, across);
      else this.node.setSize(across, total + before + after);
    }
    const room = (row ? this.node.width : this.node.height) - before - after;
    const across = breadthOfBox(this.node, row) - near - far;
    let at = before + share(this.justify, room - total);
    for (const child of children) {
      const side = this.align === 'free' ? null : near + share(this.align, across - breadth(child));
      if (row) this.place(child, at, side);
      else this.place(child, side, at);
      at += length(child) + gap;
    }
  }

  private arrangeGrid(children: Node[]): void {
    const cellW = Math.max(0, ...children.map((child) => this.widthOf(child)));
    const cellH = Math.max(0, ...children.map((child) => this.heightOf(child)));
    const room = this.node.width - this.paddingLeft - this.paddingRight;
    // Allows for rounding errors in the width.
    const fitting = Math.floor((room + this.spacingX) / (cellW + this.spacingX || 1) + 0.001);
    const columns = Math.max(1, this.columns || fitting);
    const lines = Math.ceil(children.length / columns);
    const lineWidth = (count: number): number => count * cellW + (count - 1) * this.spacingX;
    if (this.resize === 'container') {
      const height = lines * cellH + Math.max(0, lines - 1) * this.spacingY;
      this.node.setSize(
        this.columns ? lineWidth(columns) + this.paddingLeft + this.paddingRight : this.node.width,
        height + this.paddingTop + this.paddingBottom,
      );
    }
    const width = this.node.width - this.paddingLeft - this.paddingRight;
    const left =
      this.paddingLeft + share(this.justify, width - lineWidth(Math.min(columns, children.length)));
    children.forEach((child, i) => {
      const column = i % columns;
      const line = Math.floor(i / columns);
      this.place(
        child,
        left + column * (cellW + this.spacingX) + (cellW - this.widthOf(child)) / 2,
        this.paddingTop + line * (cellH + this.spacingY) + (cellH - this.heightOf(child)) / 2,
      );
    });
  }

  /** Sets the distance of a child's upper left corner from the node's. Null keeps the coordinate. */
  private place(child: Node, fromLeft: number | null, fromTop: number | null): void {
    const { x, y, height } = this.node.contentRect;
    if (fromLeft !== null) child.x = x + fromLeft + child.anchorX * this.widthOf(child);
    if (fromTop !== null) child.y = y + height - fromTop - (1 - child.anchorY) * this.heightOf(child);
  }

  private widthOf(child: Node): number {
    return this.scaled ? child.width * Math.abs(child.scaleX) : child.width;
  }

  private heightOf(child: Node): number {
    return this.scaled ? child.height * Math.abs(child.scaleY) : child.height;
  }

  /** A hash of the active children, the sizes and the spacing. When it changes, the children are arranged again. */
  private fingerprint(): number {
    let sum = mix(mix(17, this.node.width), this.node.height);
    for (const child of this.node.children) {
      if (child.active) sum = mix(mix(mix(sum, child.id), this.widthOf(child)), this.heightOf(child));
    }
    return mix(mix(sum, this.spacingX), this.spacingY);
  }
}

const breadthOfBox = (node: Node, row: boolean): number => (row ? node.height : node.width);
const share = (side: 'start' | 'center' | 'end', rest: number): number =>
  side === 'start' ? 0 : side === 'center' ? rest / 2 : rest;
const mix = (sum: number, value: number): number => (sum * 31 + value * 1013) % 1000000007;

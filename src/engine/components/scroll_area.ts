import { clamp, type Vec2 } from '../math';
import type { Node } from '../node';

interface Scrolled {
  content: Node;
  /** The node through which the content is seen. */
  readonly view: Node;
  horizontal: boolean;
  vertical: boolean;
}

/**
 * Calculates the possible positions of a scroll view's content. Positions are those of the content's node. Offsets are the
 * distances by which it is scrolled to the right and down.
 */
export class ScrollArea {
  constructor(private readonly scroll: Scrolled) {}

  /** The view's upper left corner, relative to its anchor. */
  get corner(): Vec2 {
    const { x, y, height } = this.scroll.view.contentRect;
    return { x, y: y + height };
  }

  get maxOffset(): Vec2 {
    const { view } = this.scroll;
    const { width, height } = this.contentSize;
    return { x: Math.max(0, width - view.width), y: Math.max(0, height - view.height) };
  }

  offsetAt(position: Vec2): Vec2 {
    const { content } = this.scroll;
    const { width, height } = this.contentSize;
    const { corner } = this;
    return {
      x: corner.x - (position.x - content.anchorX * width),
      y: position.y + (1 - content.anchorY) * height - corner.y,
    };
  }

  positionAt(offset: Vec2): Vec2 {
    const { x, y } = this.scroll.content;
    const now = this.offsetAt({ x, y });
    return { x: x + now.x - offset.x, y: y + offset.y - now.y };
  }

  /** The nearest position at which the content covers the view. */
  within(position: Vec2): Vec2 {
    const { horizontal, vertical } = this.scroll;
    const offset = this.offsetAt(position);
    const max = this.maxOffset;
    const x = clamp(offset.x, 0, max.x) - offset.x;
    const y = clamp(offset.y, 0, max.y) - offset.y;
    // Ignores rounding errors.
    return {
      x: horizontal && Math.abs(x) >= 0.01 ? position.x - x : position.x,
      y: vertical && Math.abs(y) >= 0.01 ? position.y + y : position.y,
    };
  }

  private get contentSize(): { width: number; height: number } {
    const { width, height, scaleX, scaleY } = this.scroll.content;
    return { width: width * scaleX, height: height * scaleY };
  }
}

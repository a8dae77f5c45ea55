import { Component } from '../../engine/component';
import { ScrollView } from '../../engine/components/scroll_view';
import type { TouchEvent } from '../../engine/touch';

/** Distance that a touch must move before a scroll view is chosen. */
const threshold = 7;

/**
 * For a scroll view inside another one. A drag moves the scroll view that scrolls in its direction, until the touch
 * ends. Both scroll views need this component.
 */
export class NestableScrollViewSupport extends Component {
  /** The component of the outer scroll view. Null for the outer one itself. */
  parentScrollViewSupport: NestableScrollViewSupport | null = null;
  /** By default, the scroll view of the same node. */
  scrollView: ScrollView | null = null;
  touchMoveEnabled = true;
  private gesture: TouchEvent | null = null;
  private owner: NestableScrollViewSupport | null = null;

  override onLoad(): void {
    this.scrollView ??= this.getComponent(ScrollView);
    if (this.scrollView) this.scrollView.ignores = (event) => this.ignores(event);
  }

  override onDestroy(): void {
    if (this.scrollView) this.scrollView.ignores = null;
  }

  private ignores(event: TouchEvent): boolean {
    if (!this.touchMoveEnabled) return true;
    const outermost = this.outermost;
    if (event !== outermost.gesture) outermost.owner = null;
    outermost.gesture = event;
    outermost.owner ??= outermost.decide(event);
    return outermost.owner !== null && outermost.owner !== this;
  }

  private get outermost(): NestableScrollViewSupport {
    return this.parentScrollViewSupport?.outermost ?? this;
  }

  /** Returns the innermost scroll view in the direction of the drag. Null until the touch has moved far enough. */
  private decide(event: TouchEvent): NestableScrollViewSupport | null {
    const x = Math.abs(event.position.x - event.start.x);
    const y = Math.abs(event.position.y - event.start.y);
    if (Math.hypot(x, y) <= threshold) return null;
    for (let node = event.target as TouchEvent['target'] | null; node; node = node.parent) {
      const support = node.getComponent(NestableScrollViewSupport);
      if (support?.scrollView && support.scrollView.horizontal === x > y) return support;
    }
    return null;
  }
}

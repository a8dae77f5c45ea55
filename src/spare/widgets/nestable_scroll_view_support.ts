import { Component } from '../../engine/component';
import { ScrollView } from '../../engine/components/scroll_view';
import type { TouchEvent } from '../../engine/touch';

/** A finger must move this far before it is decided which list it moves. */
const threshold = 7;

/**
 * Lets a list within another list share a drag with it: whichever scrolls in the direction of the finger moves, and
 * keeps the finger until it is lifted. Both lists carry one; the inner one names the outer.
 */
export class NestableScrollViewSupport extends Component {
  /** That of the list around this one. */
  parentScrollViewSupport: NestableScrollViewSupport | null = null;
  /** The one of its own node when left out. */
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

  /** The innermost list below the finger that scrolls along its way; nobody while the way is short. */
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

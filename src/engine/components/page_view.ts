/*
 * Gives each child of the content a slot as large as the view, and turns drags and wheel steps
 * into moves to one of these slots. Both choose an index for scrollToPage, which limits it,
 * remembers it and starts the inherited scroll. When pages come or go or the view changes size,
 * the slots are laid out again and the remembered page is shown at once.
 */
import { clamp, type Vec2 } from '../math';
import type { Node } from '../node';
import { ScrollView } from './scroll_view';

/** A scroll view that always stops at a whole page. Emits "page-turning" on its node when the page changes. */
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;
  override inertia = false;
  /** Seconds for turning a page. */
  turnTime = 0.3;
  private current = 0;

  get pages(): readonly Node[] {
    return this.content.children;
  }

  get currentPageIndex(): number {
    return this.current;
  }

  override onLoad(): void {
    super.onLoad();
    this.arrange();
    this.content.on('child-added', this.arrange, this);
    this.content.on('child-removed', this.arrange, this);
    this.view.on('size-changed', this.arrange, this);
  }

  scrollToPage(index: number, time = this.turnTime): void {
    const next = clamp(index, 0, Math.max(0, this.pages.length - 1));
    const turned = next !== this.current;
    this.current = next;
    this.scrollToOffset(this.offsetOf(next), time);
    // With a turn time above 0, this is emitted as the turn starts, not when it has finished.
    if (turned) this.node.emit('page-turning', this);
  }

  protected override letGo(speed: Vec2): void {
    const length = this.pageLength || 1;
    const at = (this.horizontal ? this.scrollOffset.x : this.scrollOffset.y) / length;
    const pace = this.horizontal ? -speed.x : speed.y;
    // A quick release goes on in its direction: offset 660 with pages 600 wide is 1.1, so it goes
    // to 2. A slow one rounds to 1.
    const next = Math.abs(pace) > 400 ? (pace > 0 ? Math.ceil(at) : Math.floor(at)) : Math.round(at);
    this.scrollToPage(clamp(next, this.current - 1, this.current + 1));
  }

  protected override turnWheel(dx: number, dy: number): void {
    // Steps during a turn are ignored, so a burst of them doesn't skip pages.
    if (!this.isScrolling) this.scrollToPage(this.current + Math.sign(dx + dy));
  }

  /** Sets the position of each page and the size of the content. */
  private arrange(): void {
    const { width, height } = this.view;
    const count = Math.max(1, this.pages.length);
    this.content.setSize(this.horizontal ? width * count : width, this.horizontal ? height : height * count);
    const { x, y } = this.content.contentRect;
    this.pages.forEach((page, i) => {
      if (this.horizontal) page.setPosition(x + (i + 0.5) * width, y + height / 2);
      else page.setPosition(x + width / 2, y + (count - i - 0.5) * height);
    });
    // The remembered page may have been removed from the end.
    this.current = clamp(this.current, 0, count - 1);
    this.scrollToOffset(this.offsetOf(this.current));
  }

  private get pageLength(): number {
    return this.horizontal ? this.view.width : this.view.height;
  }

  private offsetOf(index: number): Vec2 {
    const at = index * this.pageLength;
    return this.horizontal ? { x: at, y: 0 } : { x: 0, y: at };
  }
}

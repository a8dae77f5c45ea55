/*
 * Keeps a row of buttons, a marker and a page view in step. A click scrolls to a page, while a
 * swipe reports its page through the page view's events; both ways end in the same marking of
 * buttons. The index marked last is shared state that suppresses repeated work. Marker and button
 * positions are recomputed in each late update from the scroll offset and the button widths.
 */
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import { PageView } from '../../engine/components/page_view';
import { scrollEvent } from '../../engine/components/scroll_view';
import type { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';

/**
 * Buttons for the pages of the page view on the same node, with a marker that moves to the current button. The buttons
 * need the animations "button_big", "button_scale_to_big", "button_small" and "button_scale_to_small".
 */
export class PageViewSelector extends Component {
  pageButtonArray: Button[] = [];
  /** The marker. */
  selectNode: Node | null = null;
  /** Distance that the marker moves from one button to the next. */
  buttonNormalWidth = 100;
  private pageView: PageView | null = null;
  private lastSelectIndex = -1;

  switchPage(index: number, instant = false): void {
    const { pageView } = this;
    if (!pageView || index === this.lastSelectIndex) return;
    // If the page is already current, the others are hidden at once. Otherwise all pages stay
    // visible until the scroll has ended.
    const wasThere = pageView.currentPageIndex === index;
    pageView.scrollToPage(index, instant ? 0.01 : 0.5);
    this.markButtons(index, instant);
    this.showPages(wasThere ? index : undefined);
  }

  override onLoad(): void {
    this.pageView = this.getComponent(PageView);
    this.node.on('page-turning', () => this.markButtons(this.pageView!.currentPageIndex, false), this);
    this.node.on(scrollEvent.began, () => this.showPages(), this);
    this.node.on(scrollEvent.ended, () => this.showPages(this.pageView!.currentPageIndex), this);
    this.pageButtonArray.forEach((button, i) => {
      button.node.on('click', () => this.switchPage(i), this);
    });
  }

  override onEnable(): void {
    const { pageView } = this;
    if (!pageView) return;
    sGNode.updateWidgetImmediately(pageView.view);
    this.node.emit('size-changed');
    sGNode.updateLayout(pageView.content, this.node);
    // Five buttons give floor(2.5) = 2, the third page.
    this.switchPage(Math.floor(this.pageButtonArray.length / 2), true);
  }

  override lateUpdate(): void {
    const { pageView, selectNode, pageButtonArray } = this;
    if (!pageView) return;
    // The divisor falls back to 1 when there is nothing to scroll. With five buttons, the middle
    // page gives 0.5 * 4 * 100 = 200 for the marker.
    const part = pageView.scrollOffset.x / (pageView.maxScrollOffset.x || 1);
    if (selectNode) selectNode.x = part * (pageButtonArray.length - 1) * this.buttonNormalWidth;
    let left = 0;
    for (const { node } of pageButtonArray) {
      // Buttons stand edge to edge whatever their widths. With widths of 80 and an anchor of 0.5,
      // the second one is at 80 + 40 = 120.
      node.x = left + node.anchorX * node.width;
      left += node.width;
    }
  }

  private markButtons(index: number, instant: boolean): void {
    if (index === this.lastSelectIndex) return;
    this.pageButtonArray.forEach(({ node }, i) => {
      // Only the old and the new button play the scaling animation. This needs the former index,
      // so the field is updated after the loop.
      const moves = !instant && (i === index || i === this.lastSelectIndex);
      const size = i === index ? 'big' : 'small';
      sGNode.playAnimation(node, moves ? `button_scale_to_${size}` : `button_${size}`);
    });
    this.lastSelectIndex = index;
  }

  /** Shows only the page `only`, or all pages if it is undefined. */
  private showPages(only?: number): void {
    this.pageView!.pages.forEach((page, i) => {
      page.opacity = only === undefined || i === only ? 255 : 0;
    });
  }
}

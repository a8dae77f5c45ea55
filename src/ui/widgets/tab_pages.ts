import type { ToggleGroup } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGNode } from '../g_node';
import { sGUI } from '../g_ui';
import { RedDot } from './reddot';

/** Shows one of several pages. Each page is created when it is first shown, and then kept. */
export class TabPages {
  /** Index of the visible page. -1 before the first one. */
  current = -1;
  private readonly pages: Node[] = [];

  constructor(
    private readonly root: Node,
    private readonly makers: (() => Node)[],
  ) {}

  /** Lets tabs change the page. A tab has a badge while its page is hidden and `hasWork` returns true. */
  follow(tabs: ToggleGroup, hasWork?: (tab: number) => boolean): this {
    for (const [i, { node }] of tabs.toggles.entries()) {
      node.on('click', () => this.show(i), this);
      if (!hasWork) continue;
      node.addComponent(RedDot).init(() => i !== this.current && hasWork(i), 'Background/reddot');
    }
    return this;
  }

  /** Also gives the top view the name of the page, because other code checks it. */
  show(index: number): void {
    if (index !== this.current) this.change(index);
    sGUI.renameTopName(this.pages[index].name);
  }

  private change(index: number): void {
    const former = this.pages[this.current];
    this.current = index;
    if (former) former.active = false;
    if (this.pages[index]) {
      this.pages[index].active = true;
      return;
    }
    const page = this.makers[index]();
    this.pages[index] = page;
    this.root.addChild(page);
    sGNode.updateWidgetImmediately(page);
  }
}

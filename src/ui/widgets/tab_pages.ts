import type { ToggleGroup } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGNode } from '../g_node';
import { sGUI } from '../g_ui';
import { RedDot } from './reddot';

/** Pages of which one is shown; each is made when it is first wanted, and kept. */
export class TabPages {
  /** -1 is none yet. */
  current = -1;
  private readonly pages: Node[] = [];

  constructor(
    private readonly root: Node,
    private readonly makers: (() => Node)[],
  ) {}

  /** Lets tabs change the page. Each may wear a mark while its page is hidden and has something to do. */
  follow(tabs: ToggleGroup, hasWork?: (tab: number) => boolean): this {
    for (const [i, { node }] of tabs.toggles.entries()) {
      node.on('click', () => this.show(i), this);
      if (!hasWork) continue;
      node.addComponent(RedDot).init(() => i !== this.current && hasWork(i), 'Background/reddot');
    }
    return this;
  }

  /** Others tell by the top view's name which page the player sees. */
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

import type { Node } from '../engine/node';
import { winSize } from './screen_space';

/** The list of other applications that a channel may link to. */
export class NavigateList {
  /** Creates the list. Always null, because no channel links to other applications yet. */
  prefab: (() => Node) | null = null;
  node: Node | null = null;

  private openCount = 0;

  /** Returns false if there is no list. */
  open(atBottom: boolean, bandTop: number): boolean {
    this.node ??= this.prefab?.() ?? null;
    if (!this.node) return false;
    const { node } = this;
    node.removeFromParent();
    const bottom = -winSize().height;
    node.setPosition(0, atBottom ? bandTop + node.height / 2 + bottom / 2 : bandTop / 2 + bottom / 2);
    this.openCount++;
    return true;
  }

  close(): boolean {
    if (this.openCount === 0) return false;
    this.openCount--;
    if (this.openCount === 0) this.node?.removeFromParent();
    return true;
  }
}

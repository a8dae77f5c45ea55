import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { badge } from '../kit/badge';

/** Seconds between two calls of the predicate, because many predicates are slow. */
const interval = 0.2;

/** Shows a badge while its predicate returns true. */
export class RedDot extends Component {
  private predicate: () => boolean = () => false;
  private path?: string;
  private badgeNode: Node | null = null;

  /** `path` leads to the badge. Without it, the child "reddot" or "red_dot" is used, or a new badge is created. */
  init(predicate: () => boolean, path?: string): void {
    this.predicate = predicate;
    this.path = path;
    this.badgeNode = null;
    this.refresh();
  }

  override onLoad(): void {
    this.schedule(this.refresh, interval);
  }

  override onEnable(): void {
    this.refresh();
  }

  private refresh(): void {
    this.badgeNode ??= this.findBadge();
    this.badgeNode.active = !!this.predicate();
  }

  private findBadge(): Node {
    const { node } = this;
    const found = this.path
      ? node.find(this.path)
      : (node.getChildByName('reddot') ?? node.getChildByName('red_dot'));
    if (found) return found;
    const made = badge('reddot', {
      x: (0.5 - node.anchorX) * node.width + Math.max(0, node.width / 2 - 12),
      y: (0.5 - node.anchorY) * node.height + Math.max(0, node.height / 2 - 12),
    });
    node.addChild(made.node, 100);
    return made.node;
  }
}

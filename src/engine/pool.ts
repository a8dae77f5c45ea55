import type { Node } from './node';

/** Nodes that wait to be used again. They are out of the tree and stand still meanwhile. */
export class NodePool {
  private readonly nodes: Node[] = [];

  get size(): number {
    return this.nodes.length;
  }

  put(node: Node): void {
    if (!node.isValid || this.nodes.includes(node)) return;
    node.removeFromParent();
    this.nodes.push(node);
  }

  /** The node put in last, or null. */
  get(): Node | null {
    let node = this.nodes.pop();
    // Somebody may have destroyed it meanwhile.
    while (node && !node.isValid) node = this.nodes.pop();
    return node ?? null;
  }

  clear(): void {
    for (const node of this.nodes.splice(0)) node.destroy();
  }
}

import type { Node } from './node';

/** Keeps removed nodes, so that they can be used again. */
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

  /** The node that was added last, or null. */
  get(): Node | null {
    let node = this.nodes.pop();
    // Skips nodes that were destroyed in the pool.
    while (node && !node.isValid) node = this.nodes.pop();
    return node ?? null;
  }

  clear(): void {
    for (const node of this.nodes.splice(0)) node.destroy();
  }
}

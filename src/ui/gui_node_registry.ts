import type { Node } from '../engine/node';

/** Nodes by name. The guide uses them to point at parts of the interface. */
export class GUINodeRegistry {
  private nodes = new Map<string, Node[]>();

  register(name: string, node: Node): void {
    this.nodes.set(name, [...(this.nodes.get(name) ?? []), node]);
  }

  unregister(name: string, node: Node): void {
    const list = this.nodes.get(name) ?? [];
    const index = list.indexOf(node);
    const rest = list.filter((_, i) => i !== index);
    if (rest.length) this.nodes.set(name, rest);
    else this.nodes.delete(name);
  }

  /** The first node with this name, or null. */
  get(name: string): Node | null {
    return this.nodes.get(name)?.[0] ?? null;
  }
}

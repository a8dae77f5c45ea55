import type { Director } from '../../src/engine/director';
import type { Vec2 } from '../../src/engine/math';
import type { Node } from '../../src/engine/node';

/** The parts of the engine that `SceneReader` uses. */
export interface Engine {
  director: Director;
  screen: { visibleSize: { width: number; height: number }; toWindow(point: Vec2): Vec2 };
  nodeAt(point: Vec2): Node | null;
}

/**
 * Finds visible nodes and reads their texts. Its file must not import code, because it is also injected into web pages.
 *
 * A node is given by its name, or by several names: "set_up2/close" is a node "close" anywhere below a node "set_up2". If
 * several nodes match, the one that is drawn last is used.
 */
export class SceneReader {
  constructor(private readonly engine: Engine) {}

  find(name: string): Node | null {
    const { scene } = this.engine.director;
    return scene && this.topmost(scene, name.split('/'));
  }

  get(name: string): Node {
    const node = this.find(name);
    if (!node) throw new Error(`no visible node "${name}" in\n${this.tree()}`);
    return node;
  }

  /** All visible texts in draw order, of the whole scene or below a node. */
  texts(name?: string): string[] {
    const root = name ? this.get(name) : this.engine.director.scene;
    return this.visible(root)
      .map((node) => this.textOf(node))
      .filter((text) => text);
  }

  /** Names and texts of all visible nodes, one per line. */
  tree(): string {
    const lines: string[] = [];
    const add = (node: Node, indent: string): void => {
      if (!this.isVisible(node)) return;
      const text = this.textOf(node);
      lines.push(`${indent}${node.name || '-'}${text ? ` "${text}"` : ''}`);
      for (const child of node.children) add(child, `${indent}  `);
    };
    const { scene } = this.engine.director;
    if (scene) add(scene, '');
    return lines.join('\n');
  }

  /** The point at which a node can be tapped. Throws an error if another node covers it. */
  placeOf(name: string): Vec2 {
    const node = this.get(name);
    const box = node.contentRect;
    const point = node.localToScreen({ x: box.x + box.width / 2, y: box.y + box.height / 2 });
    const { width, height } = this.engine.screen.visibleSize;
    if (point.x < 0 || point.y < 0 || point.x > width || point.y > height) {
      throw new Error(`"${name}" is off the screen`);
    }
    const hit = this.engine.nodeAt(point);
    if (!hit) throw new Error(`"${name}" cannot be touched: nothing is there`);
    if (!this.isWithin(hit, node) && !this.isWithin(node, hit)) {
      throw new Error(`"${name}" cannot be touched: "${hit.name}" covers it`);
    }
    return point;
  }

  canTouch(name: string): boolean {
    try {
      return !!this.placeOf(name);
    } catch {
      return false;
    }
  }

  private isVisible(node: Node): boolean {
    return node.active && node.opacity > 0 && node.scaleX !== 0 && node.scaleY !== 0;
  }

  private visible(root: Node | null): Node[] {
    if (!root || !this.isVisible(root)) return [];
    return [root, ...root.children.flatMap((child) => this.visible(child))];
  }

  /** Searches from front to back and returns the first match. */
  private topmost(root: Node, names: string[]): Node | null {
    if (!this.isVisible(root)) return null;
    for (let i = root.children.length - 1; i >= 0; i--) {
      const found = this.topmost(root.children[i], names);
      if (found) return found;
    }
    return this.matches(root, names) ? root : null;
  }

  private matches(node: Node, names: string[]): boolean {
    if (node.name !== names.at(-1)) return false;
    let left = names.length - 1;
    for (let above = node.parent; above && left; above = above.parent) {
      if (above.name === names[left - 1]) left--;
    }
    return left === 0;
  }

  private isWithin(node: Node, root: Node): boolean {
    for (let each: Node | null = node; each; each = each.parent) if (each === root) return true;
    return false;
  }

  private textOf(node: Node): string {
    for (const component of node.components) {
      const { text, lines, pieces } = component as { text?: string; lines?: unknown; pieces?: unknown };
      if (typeof text === 'string' && lines) return text;
      if (typeof text === 'string' && pieces) return text.replace(/<[^>]*>/g, '');
    }
    return '';
  }
}

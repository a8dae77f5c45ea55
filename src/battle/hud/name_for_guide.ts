import type { Node } from '../../engine/node';
import { nameForGuide } from '../../ui/g_global_node';

/** Registers the parts of a battle screen that the guide points to. */
export function nameBattleForGuide(root: Node): Node {
  const names = ['map_scroll', 'main_ui', 'layout', 'button_speedx2', 'skill_layout', 'guide'];
  return nameForGuide(root, ...names.flatMap((name) => findBelow(root, name) ?? []));
}

function findBelow(root: Node, name: string): Node | null {
  for (const child of root.children) {
    const found = child.name === name ? child : findBelow(child, name);
    if (found) return found;
  }
  return null;
}

import { Button } from '../engine/components';
import type { Node } from '../engine/node';
import { nodeAt } from '../engine/touch';
import { sGUI } from '../ui/g_ui';

/** Finds a node by its registered name. Null if the node isn't visible, for example in a closed drawer. */
export function findTarget(name: string): Node | null {
  const found = sGUI.getNode(name);
  return found && isSeen(found) ? found : null;
}

export function isSeen(node: Node): boolean {
  if (!node.isValid || !node.activeInHierarchy) return false;
  for (let each: Node | null = node; each; each = each.parent) {
    if (!each.opacity || !each.scaleX || !each.scaleY) return false;
  }
  return true;
}

/** True for a disabled button, for example of a soldier with a running cooldown. */
export function isDisabled(node: Node): boolean {
  return node.getComponent(Button)?.interactable === false;
}

/** True if a touch on the middle of the node reaches it. False if another node covers it. */
export function isReachable(node: Node): boolean {
  const { x, y, width, height } = node.contentRect;
  const hit = nodeAt(node.localToScreen({ x: x + width / 2, y: y + height / 2 }));
  for (let each = hit; each; each = each.parent) if (each === node) return true;
  return false;
}

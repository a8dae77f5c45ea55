import { Button } from '../engine/components';
import type { Node } from '../engine/node';
import { nodeAt } from '../engine/touch';
import { sGUI } from '../ui/g_ui';

/** The registered node of a name while it can be seen: what lies in a closed drawer is not there. */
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

/** A button that does not answer, as while the next soldier is trained. */
export function isAsleep(node: Node): boolean {
  return node.getComponent(Button)?.interactable === false;
}

/** Whether a finger on its middle would reach it, and nothing that lies over it. */
export function isReachable(node: Node): boolean {
  const { x, y, width, height } = node.contentRect;
  const hit = nodeAt(node.localToScreen({ x: x + width / 2, y: y + height / 2 }));
  for (let each = hit; each; each = each.parent) if (each === node) return true;
  return false;
}

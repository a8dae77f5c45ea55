/*
 * Builds the node tree that a PataBuffPageUI subclass works on, with the view and the cell left to
 * the caller.
 */
import { node, use } from '../../engine/build';
import type { ConcreteComponentClass } from '../../engine/component';
import type { Node } from '../../engine/node';
import { emptyHint, list } from '../../ui/kit';
import type { PataBuffPageUI } from './pata_buff_pages';

/** Layout of a page in the dialog with the player's gifts. */
export function pataBuffPage(
  name: string,
  view: ConcreteComponentClass<PataBuffPageUI<unknown>>,
  cell: () => Node,
): Node {
  const size = { w: 612, h: 800 };
  const rows = list('list', { ...size, cell });
  const empty = emptyHint('empty', 'ui.labelDungeonRewardBottomPopTips2', { y: 60 });
  // The list and the hint are both fields of the view and children of the page.
  return node(name, size, use(view, { list: rows, nodeEmpty: empty }), rows, empty);
}

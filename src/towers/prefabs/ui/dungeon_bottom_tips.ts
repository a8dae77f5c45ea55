import type { Node } from '../../../engine/node';
import { rulesDialog } from '../../../ui/rules_dialog';

/** The rules of the dungeon of time. */
export default function dungeonBottomTips(): Node {
  return rulesDialog('dungeon_bottom_tips', {
    title: 'ui.labelDungeonBottomTips',
    rules: 'ui.labelDungeonBottomTips2',
    h: 700,
  });
}

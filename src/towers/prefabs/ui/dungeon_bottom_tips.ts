import type { Node } from '../../../engine/node';
import { button, patch, popFrame, text } from '../../../ui/kit';
import { closeDialog } from '../../../ui/ui_controller';

/** The rules of the dungeon of time. */
export default function dungeonBottomTips(): Node {
  const rules = text('rules', 'ui.labelDungeonBottomTips2', {
    w: 560,
    h: 430,
    size: 27,
    lineHeight: 46,
    align: 'left',
  });
  return popFrame(
    'dungeon_bottom_tips',
    { title: 'ui.labelDungeonBottomTips', w: 670, h: 700 },
    patch('well', 'ui/well', { y: 40, w: 606, h: 470 }, rules),
    button('button_ok', { y: -262, w: 260, text: 'ui.labelDetermine', onClick: closeDialog }),
  );
}

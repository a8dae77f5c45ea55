/*
 * Builds the turntable's dialog with two nodes at one place below the wheel: a hint, and a caption
 * with a prize. Both are handed to `turntable` as the roots for the time before and after a win.
 */
import { node } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { look, popFrame, text } from '../../../ui/kit';
import { turntable } from '../../turntable';
import vipTurntableGoodsIcon from './vip_turntable_goods_icon';

export default function slotMachine(): Node {
  const below = { y: -728 };
  const hint = node(
    'center_root',
    below,
    text('hint', 'ui.labelTurnTableHint', { w: 560, h: 40, size: 30, color: look.softInk }),
  );
  // `markWon` in `SlotMachineUI` searches this node for an icon component and fills it with the
  // won row, so the node has to contain one.
  const won = node(
    'get_root',
    below,
    text('caption', 'ui.labelTurnTableWon', { x: -64, w: 200, h: 40, size: 32, color: look.heading }),
    node('prize', { x: 84 }, vipTurntableGoodsIcon()),
  );
  return popFrame(
    'slot_machine',
    { title: 'ui.labelVipBt2', w: 684, h: 900 },
    turntable({ y: 350, w: 600, centerRoot: hint, getRoot: won }),
  );
}

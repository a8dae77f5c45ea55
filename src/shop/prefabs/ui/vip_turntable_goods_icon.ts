/*
 * Builds a prize icon whose image and count stay empty until `SlotMachineIconUI` gets a row of the
 * table. The tick starts inactive and is handed over as a node, because the component only
 * switches its visibility.
 */
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, plainText } from '../../../ui/kit';
import { SlotMachineIconUI } from '../../slot_machine_icon_ui';

export default function vipTurntableGoodsIcon(): Node {
  const icon = sprite('icon', '', { w: 88, h: 88 });
  const count = plainText('label_count', '', { y: -36, size: 29, color: look.white });
  const won = sprite('won', 'ui/done', { x: 30, y: 28, w: 56, h: 56, active: false });
  return node(
    'vip_turntable_goods_icon',
    {},
    use(SlotMachineIconUI, { spriteIcon: icon, labelCount: count, nodeGet: won.node }),
    icon,
    count,
    won,
  );
}

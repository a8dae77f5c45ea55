/*
 * Builds a small marker, a soldier icon on a background, and hands both sprites to
 * `BattleSoldierProgressTipUI`. The icon comes after the background, so it is drawn on top.
 */
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { BattleSoldierProgressTipUI } from '../../hud/battle_soldier_progress_tip_ui';

export default function soldierProgressTip(): Node {
  const back = sprite('bg', '', { w: 44, h: 54 });
  const icon = sprite('icon', '', { y: 5, w: 34, h: 34 });
  return node(
    'soldier_progress_tip',
    {},
    use(BattleSoldierProgressTipUI, { bgNode: back, soldierIconSprite: icon }),
    back,
    icon,
  );
}

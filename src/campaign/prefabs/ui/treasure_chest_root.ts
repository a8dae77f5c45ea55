/*
 * Builds a chest icon with an empty name label, which it gives to `TreasureChestIconUI`, and sends
 * each click on the node to that component.
 */
import { use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, plainText, touchable } from '../../../ui/kit';
import { TreasureChestIconUI } from '../../chest/treasure_chest_icon_ui';
import { beckoning } from '../../map/beckoning';

/** A chest at a stage of the map. */
export default function treasureChestRoot(): Node {
  const name = plainText('label_name', '', { y: -30, size: 28, color: look.white });
  // Made before the node, because the click handler needs it and the node takes it as a component.
  const view = use(TreasureChestIconUI, { nameLabel: name });
  return touchable(
    'treasure_chest_root',
    { y: 10, w: 104, h: 104, sound: 'popUI', onClick: () => view.onClick() },
    view,
    sprite('icon', 'icon/chest', { y: 10, w: 88, h: 80 }, playing(beckoning)),
    name,
  ).node;
}

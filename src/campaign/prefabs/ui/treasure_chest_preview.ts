/*
 * Builds a dialog that shows the shared chest parts and closes by its button or by a tap on the
 * shade.
 */
import type { Node } from '../../../engine/node';
import { sGNode } from '../../../ui/g_node';
import { button, popFrame } from '../../../ui/kit';
import { chestParts } from '../../chest/chest_parts';

/** Dialog with the contents of a chest that the player hasn't reached. */
export default function treasureChestPreview(): Node {
  const made: Node = popFrame(
    'treasure_chest_preview',
    { title: 'ui.labelTreasureChestPreviewBt', w: 580, h: 700, close: false, shadeCloses: true },
    chestParts(),
    button('button_determine', {
      y: -256,
      w: 280,
      text: 'ui.labelDetermine',
      sound: 'buttonClose',
      // Runs on a click, when `made` already has its value.
      onClick: () => sGNode.destoryNode(made),
    }),
  );
  return made;
}

/*
 * Joins the shared chest parts with a collect and a decline button, and hands both to
 * `TreasureChestRewardUI`, together with the icon of the collect button.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button, look, popFrame, text, thumb, touchable } from '../../../ui/kit';
import { chestParts } from '../../chest/chest_parts';
import { TreasureChestRewardUI } from '../../chest/treasure_chest_reward_ui';

/** Dialog of a chest that the player can take. */
export default function treasureChestReward(): Node {
  const collect = button('button_receive', {
    y: -246,
    w: 360,
    h: 108,
    color: 'yellow',
    text: 'ui.labelButtonJsReceiveName',
    way: true,
  });
  // The touch height is `thumb` instead of 64. The area is shifted down by 10, as the collect
  // button ends only 4 above this node: -246 - 54 = -300 against -336 + 32 = -304.
  const decline = touchable(
    'button_no_thanks',
    { y: -336, w: 220, h: 64, touchArea: { y: -10, h: thumb }, sound: 'buttonClose' },
    text('label', 'ui.labelButtonNoThanks', { size: 32, color: look.softInk }),
  );
  return popFrame(
    'treasure_chest_reward',
    { title: 'ui.labelTreasureChestPreviewBt', w: 580, h: 760, y: 10, close: false, shadeCloses: true },
    use(TreasureChestRewardUI, {
      collectButton: collect,
      declineButton: decline,
      encourageIconUI: collect.way,
    }),
    chestParts(),
    collect,
    decline,
  );
}

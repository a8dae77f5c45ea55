/*
 * Builds one cell of the card lists: the picture, a strip below it for fragments or a state text,
 * an upgrade mark and a tag for cards in use. The view component receives these parts, with the
 * state nodes grouped by the state they stand for.
 */
import { cardPicture, cardTypeTags } from '../../../economy/card_picture';
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, text, touchable } from '../../../ui/kit';
import { FastScrollViewCell } from '../../../ui/widgets/fast_scroll_view_cell';
import { cardFragments } from '../../card_fragments';
import { CardTabPackageCellUI } from '../../card_tab_package_cell_ui';
import { usedTag } from '../../used_tag';

const card = { w: 162, h: 226 };

/** A card in the lists of all cards. */
export default function cardSmall(): Node {
  const picture = cardPicture('picture', { y: 14, w: card.w, stars: 'row', types: cardTypeTags, age: true });
  const fragments = cardFragments('fragments', { y: -118, w: 148, h: 30, covered: 16 });
  // Centred on the same point as the fragments bar, so these texts take its place and should not
  // be shown along with it.
  const below = { y: -118, w: 150, h: 32, size: 25 };
  const missing = text('not_have', 'ui.labelCardsLockTips', { ...below, color: look.white });
  const full = text('full_level', 'ui.LabelUpgradeMaxLevel', { ...below, color: look.gold });
  const ready = sprite('ready', 'images/cards/upgrade', { x: 76, y: -112, w: 38, h: 41 });
  const used = usedTag({ y: 122 });
  // Taller than the card so that the strip counts as part of the button: half of 270 is 135, and
  // the strip ends at 118 + 16 = 134 below the centre.
  const touch = touchable('touch', { ...card, h: 270 }, picture, fragments, missing, full, ready, used);
  return node(
    'card_small',
    { w: 178, h: 290 },
    use(FastScrollViewCell),
    use(CardTabPackageCellUI, {
      picture,
      fragments,
      stateNodes: {
        notHaveNodes: [missing.node],
        fullLevelNodes: [full.node],
        readyUpgradeNodes: [ready.node],
      },
      cardInfoButton: touch,
      equipedTagNode: used,
    }),
    touch,
  );
}

/*
 * Builds the button of one soldier, with picture, price, stars and a cover that shows the
 * cooldown. `BattleSoldierIconUI` receives the parts and is added last, because it needs the
 * finished button too.
 */
import { node, use } from '../../../engine/build';
import { progress, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { look, plainText, touchable } from '../../../ui/kit';
import { BattleSoldierIconUI } from '../../bar/battle_soldier_icon_ui';

export default function battleSoldierIcon(): Node {
  const icon = sprite('icon', '', { y: 17, w: 100, h: 96 });
  // Anchored at its lower edge, so the cover shrinks downwards and that edge stays at y -32.
  const cover = sprite('cover', 'images/battle/soldier_cover', { y: -32, w: 108, h: 98, anchor: [0.5, 0] });
  // `totalLength` must match the height of the cover. At a progress of 0.5 the cover is 49 high.
  const progressBar = progress('cooldown', { bar: cover, totalLength: 98, mode: 'vertical' }, cover);
  const price = plainText('price', '', { x: 12, y: -50, w: 70, h: 26, size: 25, color: look.white });
  const star = plainText('star', '', { x: -44, y: 56, w: 40, h: 30, size: 24, color: look.white });
  // The three frames lie on top of each other and all start active, so showing one quality means
  // hiding the other two.
  const qualityRoot = node(
    'quality_root',
    {},
    [1, 2, 3].map((i) => sprite(`quality${i}`, `images/battle/soldier${i}`, { w: 128, h: 156 })),
  );
  // Starts hidden. The component gets the node itself, not the sprite, and can switch it on.
  const guideArrowNode = sprite('arrow', 'kit/finger', { x: 30, y: 70, w: 80, h: 80, active: false });
  const root = touchable(
    'battle_soldier_icon',
    { w: 128, h: 156, sound: '' },
    qualityRoot,
    icon,
    progressBar,
    sprite('coin', 'images/battle/gold', { x: -34, y: -50, w: 28, h: 28 }),
    price,
    star,
    guideArrowNode,
  );
  root.node.addComponent(
    use(BattleSoldierIconUI, {
      iconSprite: icon,
      clickButton: root,
      progressBar,
      guideArrowNode: guideArrowNode.node,
      priceLabel: price,
      starLabel: star,
      qualityRoot,
    }),
  );
  return nameForGuide(root, root);
}

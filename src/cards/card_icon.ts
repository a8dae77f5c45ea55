import { type NodeProps, node, use } from '../engine/build';
import { Button, Label, Sprite, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { look, patch, plainText, touchable } from '../ui/kit';
import { CardIconUI } from './card_icon_ui';

/** A card as an icon with its name. Ask it for its `CardIconUI`. */
export function cardIcon(name: string, { w = 124, ...place }: Omit<NodeProps, 'color'> = {}): Node {
  const h = w * 1.24;
  const qualities = node(
    'quality_root',
    {},
    [3, 4, 5].map((quality) => patch(`quality${quality - 2}`, `kit/card${quality}`, { w, h, active: false })),
  );
  const icon = sprite('icon', '', { y: w * 0.1, w: w * 0.8, h: w * 0.8 });
  const label = plainText('name', '', { y: w * 0.25 - h / 2, w: w - 18, h: 30, size: 22, color: look.white });
  const touch = touchable('touch', { w, h }, qualities, icon, label);
  return node(
    name,
    { ...place, w, h },
    use(CardIconUI, {
      nameLabel: label.getComponent(Label)!,
      iconSprite: icon.getComponent(Sprite)!,
      qualityRoot: qualities,
      cardInfoButton: touch.getComponent(Button)!,
    }),
    touch,
  );
}

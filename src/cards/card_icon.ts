import { type NodeProps, node, use } from '../engine/build';
import { sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { look, patch, plainText, touchable } from '../ui/kit';
import { CardIconUI } from './card_icon_ui';

/** Narrower icons have no room for letters: they are square and show the picture alone. */
const nameWidth = 100;

/** A card as an icon with its name. Ask it for its `CardIconUI`. */
export function cardIcon(name: string, { w = 124, ...place }: Omit<NodeProps, 'color'> = {}): Node {
  const isNamed = w >= nameWidth;
  const h = isNamed ? w * 1.24 : w;
  const frame = isNamed
    ? ['kit/card3', 'kit/card4', 'kit/card5']
    : ['ui/quality2', 'ui/quality3', 'ui/quality4'];
  const qualities = node(
    'quality_root',
    {},
    frame.map((picture, i) => patch(`quality${i + 1}`, picture, { w, h, active: false })),
  );
  const icon = sprite('icon', '', { y: isNamed ? w * 0.1 : 2, w: w * 0.82, h: w * 0.82 });
  const label = plainText('name', '', { y: w * 0.25 - h / 2, w: w - 18, h: 30, size: 22, color: look.white });
  const touch = touchable('touch', { w, h }, qualities, icon, isNamed && label);
  return node(
    name,
    { ...place, w, h },
    use(CardIconUI, {
      nameLabel: isNamed ? label : undefined,
      iconSprite: icon,
      qualityRoot: qualities,
      cardInfoButton: touch,
    }),
    touch,
  );
}

import { node, use } from '../engine/build';
import type { ConcreteComponentClass } from '../engine/component';
import { sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { look, patch, plainText, popFrame } from '../ui/kit';
import type { CardInfoUI } from './card_info_ui';

/** The layout of both kinds of card information. */
export function cardInfoPop(name: string, view: ConcreteComponentClass<CardInfoUI>): Node {
  const qualities = node(
    'quality_root',
    { y: 78 },
    [3, 4, 5].map((quality) =>
      patch(`quality${quality - 2}`, `kit/card${quality}`, { w: 280, h: 348, active: false }),
    ),
  );
  const icon = sprite('icon', '', { y: 110, w: 230, h: 230 });
  const title = plainText('name', '', { y: -54, w: 240, h: 48, size: 36, color: look.white });
  const desc = plainText('desc', '', { y: -190, w: 490, h: 130, size: 29 });
  return popFrame(
    name,
    { title: 'ui.myCardInfoBtName', w: 580, h: 640 },
    use(view, {
      nameLabel: title,
      descLabel: desc,
      iconSprite: icon,
      qualityRoot: qualities,
    }),
    qualities,
    icon,
    title,
    desc,
  );
}

import { sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { button, popFrame, text } from '../ui/kit';
import { closeDialog } from '../ui/ui_controller';

/** The shop, whose goods are still on their way. Some channels close it by a text instead of the cross. */
export function shop({ textClose = false } = {}): Node {
  return popFrame(
    'shop_bottom',
    { title: 'shop.title', h: 640, close: !textClose },
    sprite('icon', 'icon/shop', { y: 110, w: 200, h: 200 }),
    text('line', 'coming.shop', { y: -70, w: 500, h: 100, size: 30, lineHeight: 44 }),
    textClose &&
      button('no_thanks', { y: -220, text: 'ui.labelButtonNoThanks', color: 'blue', onClick: closeDialog }),
  );
}

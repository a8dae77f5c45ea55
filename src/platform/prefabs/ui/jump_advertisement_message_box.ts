/*
 * Builds the dialog for the case that no video is available. Its skip button carries two
 * alternative captions, one for sharing and one for buying, and `SkipAdUI` decides which of them
 * is visible.
 */
import { use } from '../../../engine/build';
import { row, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, closeButton, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { buttonOutline } from '../../../ui/kit/look';
import { SkipAdUI } from '../../skip_ad_ui';

export default function jumpAdvertisementMessageBox(): Node {
  const message = plainText('text', '', { w: 460, h: 170, size: 34, wrap: true });
  const words = { size: 38, color: look.white, outline: buttonOutline.yellow };
  const line = { spacingX: 8, resize: 'container' } as const;
  const price = plainText('price', '', words);
  // An icon with a label. The row takes the size of its content, so that the caption stays centred
  // on the button.
  const share = row(
    'share',
    line,
    sprite('icon', 'ui/way_share', { w: 50, h: 43 }),
    text('label', 'ad.share', words),
  );
  const buy = row('buy', line, text('label', 'ui.labelDetermine', words), price);
  // Both rows lie on the same spot of the button, so at most one may be active at a time. The
  // button has no text of its own.
  const skip = button('skip', { y: -142, w: 290, h: 96, color: 'yellow' }, share, buy);
  const close = closeButton({ x: 274, y: 206, z: 30 });
  return popFrame(
    'jump_advertisement_message_box',
    { title: 'ui.labelTips', w: 600, h: 460, close: false },
    use(SkipAdUI, {
      buttonClose: close,
      buttonSkip: skip,
      labelDesc: message,
      nodeShare: share.node,
      nodeBuy: buy.node,
      labelPrice: price,
    }),
    patch('sheet', 'ui/sheet', { y: 34, w: 516, h: 212 }, message),
    skip,
    close,
  );
}

/*
 * Builds the scrollable privacy page, with a single button that closes it. The text is chosen when
 * the page is made.
 */
import { use } from '../engine/build';
import { scrollView } from '../engine/components';
import type { Node } from '../engine/node';
import { button, patch, plainText, popFrame } from '../ui/kit';
import { privacyText } from './privacy_text';
import { Proavy } from './proavy';

export function privacyPage(): Node {
  const proavy = use(Proavy);
  const item = plainText('item', privacyText(), { w: 500, size: 26, bold: false, align: 'left', wrap: true });
  // With the anchor on the upper edge, the text hangs down from its position. Its height also sets
  // the height of the scrolled area below.
  item.node.setAnchor(0.5, 1);
  return popFrame(
    'Bg',
    { title: 'ui.privacyTitle', w: 640, h: 1000, close: false },
    proavy,
    patch(
      'sheet',
      'ui/sheet',
      { y: 50, w: 556, h: 750 },
      scrollView('scroll', { w: 520, h: 714, vertical: true, inner: { h: item.node.height } }, item),
    ),
    button('YesButton', {
      y: -402,
      w: 320,
      h: 96,
      text: 'ui.labelDetermine',
      onClick: () => proavy.YesButton(),
    }),
  );
}

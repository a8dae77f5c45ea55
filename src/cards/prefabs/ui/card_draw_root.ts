/*
 * Builds a page from the shared coming-page layout, with only an icon, texts and a colour.
 */
import type { Node } from '../../../engine/node';
import { comingPage } from '../../../ui/kit/coming_page';

export default function cardDrawRoot(): Node {
  return comingPage('card_draw_root', {
    icon: 'icon/tab_pull',
    title: 'ui.labelFunctionButtonName3',
    line: 'coming.pullCard',
    color: 0x7a4fc4,
  });
}

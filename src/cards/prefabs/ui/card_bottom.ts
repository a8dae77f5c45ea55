import type { Node } from '../../../engine/node';
import { comingPage } from '../../../ui/kit/coming_page';

export default function cardBottom(): Node {
  return comingPage('card_bottom', {
    icon: 'icon/tab_cards',
    title: 'ui.labelFunctionButtonName4',
    line: 'coming.cards',
    color: 0xd9822b,
  });
}

/*
 * Lays out the dialog with the tips about pulling cards, plus a button that leads to the card
 * library.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button, patch, plainText, popFrame } from '../../../ui/kit';
import { CardTipsUI } from '../../card_tips_ui';

export default function cardDrawTips(): Node {
  // Starts empty, because the text is not set here; the view gets this label.
  const tips = plainText('label_tips', '', { w: 540, h: 440, size: 29, lineHeight: 44, align: 'left' });
  const view = use(CardTipsUI, { labelTips: tips });
  return popFrame(
    'card_draw_tips',
    { title: 'ui.pullCardTipBt', w: 650, h: 760 },
    view,
    patch('back', 'ui/well', { y: 44, w: 590, h: 500 }, tips),
    button('button_library', {
      y: -284,
      w: 300,
      h: 96,
      color: 'blue',
      text: 'ui.pullCardLibraryBt',
      sound: '',
      // Wrapped in an arrow function so that the method keeps its view as `this`.
      onClick: () => view.onClickCardLibrary(),
    }),
  );
}

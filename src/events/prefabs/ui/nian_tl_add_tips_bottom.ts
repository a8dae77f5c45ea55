/*
 * Builds the dialog that offers another try for a video, based on the shared one.
 */
import { moreTimesOffer } from '../../../economy/more_times_offer';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { plainText } from '../../../ui/kit';
import { newYearStyle } from '../../new_year_style';
import { NianAddTimesUI } from '../../nian_add_times_ui';

export default function nianTlAddTipsBottom(): Node {
  const offer = plainText('offer', '', { x: 92, y: 104, w: 214, h: 120, size: 34, lineHeight: 48 });
  return moreTimesOffer('nian_tl_add_tips_bottom', {
    title: 'ui.labelNianReadyBtName',
    ribbon: newYearStyle.ribbon,
    icon: 'images/new_year/beast',
    offer,
    hint: 'nian.tomorrow',
    // The same label goes to the layout and to the view, which knows it as `tipLabel`. That is why
    // it starts without text.
    view: (parts) => use(NianAddTimesUI, { ...parts, tipLabel: offer }),
  });
}

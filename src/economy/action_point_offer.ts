import { use } from '../engine/build';
import type { Node } from '../engine/node';
import { text } from '../ui/kit';
import { AddActionPointUI } from './add_action_point_ui';
import { moreTimesOffer } from './more_times_offer';

/** The dialog that offers action points for a video. `declines` is explained at `MoreTimesOffer`. */
export function actionPointOffer(declines: boolean): Node {
  return moreTimesOffer('tl_add_tips_bottom', {
    title: 'currency.actionPoint',
    icon: 'images/main/main76',
    offer: text('offer', 'ui.labelTlTips2', { x: 84, y: 104, w: 290, h: 120, size: 32 }),
    vipHint: 'ui.labelTlTips4',
    declines,
    view: (parts) => use(AddActionPointUI, parts),
  });
}

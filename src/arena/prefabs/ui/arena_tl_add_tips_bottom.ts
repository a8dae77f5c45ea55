/*
 * Builds the offer of more arena fights on the shared layout of `moreTimesOffer`.
 */
import { moreTimesOffer } from '../../../economy/more_times_offer';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { plainText } from '../../../ui/kit';
import { ArenaAddTimesUI } from '../../arena_add_times_ui';

export default function arenaTlAddTipsBottom(): Node {
  const offer = plainText('offer', '', { x: 92, y: 104, w: 214, h: 120, size: 34, lineHeight: 48 });
  return moreTimesOffer('arena_tl_add_tips_bottom', {
    title: 'ui.labelFunctionButtonArena',
    icon: 'icon/battle',
    offer,
    vipHint: 'ui.labelArenaTlTips4',
    // Adds the offer label to the parts from the shared layout, so that ArenaAddTimesUI can fill
    // in its text.
    view: (parts) => use(ArenaAddTimesUI, { ...parts, tipLabel: offer }),
  });
}

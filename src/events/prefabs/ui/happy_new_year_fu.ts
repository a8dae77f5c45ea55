/*
 * Builds the page with both of its states at once: the ring of signs around the promised guardian,
 * and the big sign that replaces them. `Nian5FuUI` switches between them.
 */
import { turning } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, text } from '../../../ui/kit';
import { fuTotal } from '../../local_nian';
import { Nian5FuUI } from '../../nian5_fu_ui';

/**
 * Height of the ring's centre. The big sign has the same height, so the small ones fly to the
 * place where it appears.
 */
const middle = 90;
const radius = 182;

/** The page with the five signs of luck around the guardian. */
export default function happyNewYearFu(): Node {
  const signs = Array.from({ length: fuTotal }, (_, i) => {
    // The first sign is at the top and the others follow clockwise, 72 degrees apart. The second
    // one gets x = 182 * sin 72° ≈ 173 and y = 90 + 182 * cos 72° ≈ 146.
    const turn = (i / fuTotal) * Math.PI * 2;
    const place = { x: Math.sin(turn) * radius, y: middle + Math.cos(turn) * radius };
    return sprite(`fu${i + 1}`, `images/new_year/fu${i + 1}`, { ...place, w: 150, h: 150 });
  });
  // A function, because both states need a picture of their own, in different sizes.
  const guardian = (w: number) =>
    sprite('guardian', 'images/main/guardian_icon/guardian_icon11', { w, h: w });
  const promise = node(
    'promise',
    { y: middle },
    guardian(150),
    text('hint', 'ui.labelWuFuTips', { y: -286, w: 490, h: 66, size: 25, color: look.white }),
  );
  const luck = node(
    'luck',
    { y: middle },
    sprite('rays', 'ui/rays', { w: 620, h: 620 }, playing(turning)),
    sprite('fu', 'images/new_year/fu', { y: 20, w: 370, h: 370 }),
    node('portrait', { y: -190 }, guardian(190)),
    text('label', 'nian.merged', { y: -452, w: 560, h: 50, size: 34, color: look.heading }),
  );
  const merge = button('button_merge', { y: -362, w: 360, h: 108, color: 'yellow', text: 'nian.merge' });
  return node(
    'happy_new_year_fu',
    {},
    use(Nian5FuUI, { fuSprites: signs, promiseNode: promise, bigFuNode: luck, mergeButton: merge }),
    sprite('page', 'images/new_year/page', { y: 45, w: 616, h: 650 }),
    promise,
    luck,
    signs,
    merge,
  );
}

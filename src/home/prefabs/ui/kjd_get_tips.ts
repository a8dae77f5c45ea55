/*
 * Builds the floating tip with an amount, in a plain and a doubled layout. The doubled one starts
 * inactive. `CollectTip` gets no references, and both layouts call their amount `Label_number`.
 */
import { sCurrencyConfig } from '../../../data/currency_config';
import { node, use } from '../../../engine/build';
import { clips, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, plainText, type TextProps } from '../../../ui/kit';
import { AnimPlayer } from '../../../ui/widgets/anim_player';
import { sumRises } from '../../home_clips';
import { CollectTip } from '../../land/collect_tip';

/** An amount such as "+50" above a building. */
export default function kjdGetTips(): Node {
  // Anchored at the left, so longer amounts grow to the right. The icon ends at x 20, and the text
  // starts at 22.
  const number: TextProps = { x: 22, size: 34, color: look.gold, anchor: [0, 0.5] };
  return node(
    'kjd_get_tips',
    { z: 20 },
    clips(sumRises),
    use(AnimPlayer),
    use(CollectTip),
    node(
      'anim_root',
      {},
      node('layout_common', { x: -50 }, icon(), plainText('Label_number', '', number)),
      node(
        'layout_double',
        { x: -60, active: false },
        sprite('halo', 'kit/halo', { x: 40, w: 230, h: 130, glow: true }),
        icon(),
        plainText('Label_number', '', { ...number, size: 44 }),
        plainText('label_twice', 'x2', { x: -34, y: 24, size: 30, color: look.white, outline: 0xb3261e }),
      ),
    ),
  );
}

/**
 * A function, because each layout needs an icon node of its own: a node has only one parent.
 */
const icon = () => sprite('icon', sCurrencyConfig.config.buildingUpgradePoint.smallIcon, { w: 40, h: 40 });

/*
 * Builds the counter and five icons that fly to it. `RewardCurrencyUI` gives all six sprites the
 * currency's picture, starts the clip and the flights together, and destroys the notice when the
 * clip ends.
 */
import { node, use } from '../../../engine/build';
import { type Clip, clips, sprite, track } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, patch, plainText } from '../../../ui/kit';
import { RewardCurrencyUI } from '../../reward_currency_ui';

/**
 * The flight takes 1 s, so the counter swells just as the icons arrive.
 */
const stay: Clip = {
  name: 'get_currency_tips_anim',
  duration: 1.9,
  tracks: [
    track('counter', 'opacity', [0, 0], [0.2, 255], [1.6, 255], [1.9, 0]),
    track('counter', 'scaleX', [0, 1], [1, 1, 'quadOut'], [1.08, 1.2, 'quadIn'], [1.25, 1]),
  ],
};

/** Notice in which icons fly to a counter, which then counts up. */
export default function getCurrencyTips(): Node {
  const icon = sprite('icon', '', { x: -76, w: 62, h: 62 });
  const value = plainText('label_number', '0', { x: 22, w: 120, h: 46, size: 34, color: look.white });
  const anim = clips(stay);
  // The names must run from `node1` without a gap, because the flight loop stops at the first
  // missing one.
  const icons = [1, 2, 3, 4, 5].map((n) => sprite(`node${n}`, '', { w: 96, h: 96, active: false }));
  // The icons fly to this node's origin, so it has the x of the counter's icon.
  const root = node('fly_node_root', { x: icon.node.x }, icons);
  return node(
    'get_currency_tips',
    { y: 480 },
    use(RewardCurrencyUI, {
      flyNodeRoot: root,
      valueLabel: value,
      anim,
      iconRootArray: [icon, ...icons],
    }),
    node(
      'anim_root',
      {},
      anim,
      node('counter', {}, patch('background', 'ui/chip', { w: 200, h: 58 }), icon, value),
    ),
    root,
  );
}

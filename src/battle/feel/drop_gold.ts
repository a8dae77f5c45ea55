/*
 * Builds a coin with an amount beside it and hands the label and the animation to the soldier. The
 * label is empty here, so the amount has to be set through dropGoldLabel.
 */
import { node } from '../../engine/build';
import { type Clip, clips, sprite, track } from '../../engine/components';
import type { Node } from '../../engine/node';
import { look, plainText } from '../../ui/kit';
import type { Soldier } from '../soldier/soldier';

/**
 * Fades in within 0.08 seconds, almost stops between 0.3 and 0.65, and fades out while it climbs
 * to 120.
 */
const rise: Clip = {
  name: 'drop_gold',
  duration: 0.95,
  tracks: [
    track('', 'y', [0, 20, 'backOut'], [0.3, 75], [0.65, 82, 'quadIn'], [0.95, 120]),
    track('', 'opacity', [0, 0], [0.08, 255], [0.65, 255], [0.95, 0]),
  ],
};

/** Shows the gold that the player gets for a dead enemy, without his bonuses. */
export function dropGold(soldier: Soldier): Node {
  const amount = plainText('amount', '', { x: 20, size: 26, color: look.gold, anchor: [0, 0.5] });
  soldier.dropGoldLabel = amount;
  soldier.dropGoldAnim = clips(rise);
  const coin = sprite('coin', 'images/battle/gold', { w: 32, h: 32 });
  return node('drop_gold', { opacity: 0 }, node('gold', { x: -20 }, soldier.dropGoldAnim, coin, amount));
}

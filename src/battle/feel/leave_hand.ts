import type { Node } from '../../engine/node';
import { stopTweensOf, tween } from '../../engine/tween';
import type { Fighter } from '../unit/fighter';
import { SoldierFeel } from './soldier_feel';

/** Seconds after which a shot is seen where it flies. */
const time = 0.2;

/**
 * A soldier in the back row stands elsewhere in the battle than in the picture, and a champion's hand is higher: there his
 * shot leaves it.
 */
export function leaveHand(shot: Node, shooter: Fighter | null | undefined): void {
  const feel = shooter?.getComponent(SoldierFeel);
  const { x, y } = feel?.hand ?? { x: 0, y: 0 };
  for (const shown of shot.children) {
    stopTweensOf(shown);
    shown.setPosition(x, y);
    if (feel) tween(shown).moveTo(time, 0, 0).start();
  }
}

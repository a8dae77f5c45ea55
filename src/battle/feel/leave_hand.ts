import type { Node } from '../../engine/node';
import { stopTweensOf, tween } from '../../engine/tween';
import type { Fighter } from '../unit/fighter';
import { SoldierFeel } from './soldier_feel';

/** Seconds after which a bullet is drawn at its real position. */
const time = 0.2;

/**
 * Lets a bullet start at the hand that the player sees. A soldier may be drawn at another position or size than he has in
 * the battle.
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

import type { Node } from '../../engine/node';
import { stopTweensOf, tween } from '../../engine/tween';
import type { Fighter } from '../unit/fighter';
import { SoldierFeel } from './soldier_feel';

/** Seconds after which a shot is seen where it flies. */
const time = 0.2;

/** A soldier in the back row stands elsewhere in the battle than in the picture: there his shot leaves his hand. */
export function leaveHand(shot: Node, shooter: Fighter | null | undefined): void {
  const look = shooter?.getComponent(SoldierFeel)?.look;
  for (const shown of shot.children) {
    stopTweensOf(shown);
    shown.setPosition(look?.x ?? 0, look?.y ?? 0);
    if (look) tween(shown).moveTo(time, 0, 0).start();
  }
}

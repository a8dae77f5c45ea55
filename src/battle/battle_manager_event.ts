import { event } from '../engine/event';
import type { Soldier } from './soldier/soldier';
/** What the battle field tells, on the hub. */
export const sBattleManagerEvent = {
  /** The enemy base has fallen; the last waves come at once. */
  enterStep2: event('sBattleManagerEvent.enterStep2'),
  /** A dead soldier has left the field. */
  destroySoldier: event<[soldier: Soldier]>('sBattleManagerEvent.destroySoldier'),
  /** A skill of the player has struck the ground there. */
  skillStrike: event<[skill: string, x: number, y: number]>('sBattleManagerEvent.skillStrike'),
  afterEnterStep2: event('sBattleManagerEvent.afterEnterStep2'),
  afterUpdate: event('sBattleManagerEvent.afterUpdate'),
  afterLateUpdate: event('sBattleManagerEvent.afterLateUpdate'),
} as const;

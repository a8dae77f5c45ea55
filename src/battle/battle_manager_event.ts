import { event } from '../engine/event';
import type { Soldier } from './soldier/soldier';
/** Events of the battle field. */
export const sBattleManagerEvent = {
  /** The enemy base was destroyed. The last waves start now, if there are any. */
  enterStep2: event('sBattleManagerEvent.enterStep2'),
  /** A dead soldier was removed from the field. */
  destroySoldier: event<[soldier: Soldier]>('sBattleManagerEvent.destroySoldier'),
  /** A skill has hit a unit or the ground at this position. `skill` is the name of the node of the skill or its bullet. */
  skillStrike: event<[skill: string, x: number, y: number]>('sBattleManagerEvent.skillStrike'),
  afterEnterStep2: event('sBattleManagerEvent.afterEnterStep2'),
  afterUpdate: event('sBattleManagerEvent.afterUpdate'),
  afterLateUpdate: event('sBattleManagerEvent.afterLateUpdate'),
} as const;

import { battleModeEvent } from '../../battle/battle_mode_event';

/** What the tower tells the game. */
export const sLocalPataEvent = {
  /** (floor that was won) */
  currentPataChanged: 'sLocalPataEvent.currentPataChanged',
  /** (floor to fight next) */
  currentPassPataChanged: 'sLocalPataEvent.currentPassPataChanged',
  soldierArrayChanged: 'sLocalPataEvent.soldierArrayChanged',
  /** (reward result) */
  collectReward: 'sLocalPataEvent.collectReward',
  /** (reward result) */
  collectDoubleReward: 'sLocalPataEvent.collectDoubleReward',
} as const;

/** With the id of the floor. */
export const sLocalBattlePataEvent = battleModeEvent('sLocalBattlePataEvent');

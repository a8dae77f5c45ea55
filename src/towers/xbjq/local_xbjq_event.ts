import { battleModeEvent } from '../../battle/battle_mode_event';

/** What the hero's tower tells the game. */
export const sLocalXbjqEvent = {
  /** (floor that was won) */
  currentXbjqChanged: 'sLocalXbjqEvent.currentXbjqChanged',
  /** (floor to fight next) */
  currentPassXbjqChanged: 'sLocalXbjqEvent.currentPassXbjqChanged',
  /** (reward result) */
  collectReward: 'sLocalXbjqEvent.collectReward',
  /** (reward result) */
  collectDoubleReward: 'sLocalXbjqEvent.collectDoubleReward',
  collectBuff: 'sLocalXbjqEvent.collectBuff',
  reset: 'sLocalXbjqEvent.reset',
} as const;

/** With the id of the floor. */
export const sLocalBattleXbjqEvent = battleModeEvent('sLocalBattleXbjqEvent');

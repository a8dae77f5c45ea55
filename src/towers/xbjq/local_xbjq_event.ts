/*
 * Declares the events through which the tower and its battle announce their changes.
 */
import { battleModeEvent } from '../../battle/battle_mode_event';
import type { LocalRewardResult } from '../../economy/local_reward_result';
import { event } from '../../engine/event';

/**
 * `gotoNext` emits the first two together: after a win on floor 7, `currentXbjqChanged` carries 7
 * and `currentPassXbjqChanged` carries 8. On the last floor both carry the same id.
 */
export const sLocalXbjqEvent = {
  currentXbjqChanged: event<[floorID: number]>('sLocalXbjqEvent.currentXbjqChanged'),
  currentPassXbjqChanged: event<[nextFloor: number]>('sLocalXbjqEvent.currentPassXbjqChanged'),
  collectReward: event<[result: LocalRewardResult]>('sLocalXbjqEvent.collectReward'),
  collectDoubleReward: event<[result: LocalRewardResult]>('sLocalXbjqEvent.collectDoubleReward'),
  collectBuff: event('sLocalXbjqEvent.collectBuff'),
  reset: event('sLocalXbjqEvent.reset'),
} as const;

/** The events get the id of the floor. */
export const sLocalBattleXbjqEvent = battleModeEvent('sLocalBattleXbjqEvent');

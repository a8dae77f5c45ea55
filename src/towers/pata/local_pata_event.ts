/*
 * Names the signals that LocalPata sends to the rest of the game; LocalPata re-exports them and
 * binds the two reward events to its payments 1 and 2.
 */
import { battleModeEvent } from '../../battle/battle_mode_event';
import type { LocalRewardResult } from '../../economy/local_reward_result';
import { event } from '../../engine/event';

/**
 * LocalPata.gotoNext sends currentPataChanged with the floor just won, then currentPassPataChanged
 * with the next floor to fight.
 */
export const sLocalPataEvent = {
  currentPataChanged: event<[floorID: number]>('sLocalPataEvent.currentPataChanged'),
  currentPassPataChanged: event<[nextFloor: number]>('sLocalPataEvent.currentPassPataChanged'),
  soldierArrayChanged: event('sLocalPataEvent.soldierArrayChanged'),
  collectReward: event<[result: LocalRewardResult]>('sLocalPataEvent.collectReward'),
  collectDoubleReward: event<[result: LocalRewardResult]>('sLocalPataEvent.collectDoubleReward'),
} as const;

/** The events get the id of the floor. */
export const sLocalBattlePataEvent = battleModeEvent('sLocalBattlePataEvent');

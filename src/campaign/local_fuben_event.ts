import { battleModeEvent } from '../battle/battle_mode_event';
import { event } from '../engine/event';

export const sLocalFubenEvent = {
  currentFubenChanged: event<[track: number, levelID: number, place: number]>(
    'sLocalFubenEvent.currentPataChanged',
  ),
  lastPassedFubenChanged: event<[track: number, levelID: number, place: number]>(
    'sLocalFubenEvent.lastPassedFubenChanged',
  ),
  collectReward: event('sLocalFubenEvent.collectReward'),
  collectDoubleReward: event('sLocalFubenEvent.collectDoubleReward'),
  sweep: event<[track: number]>('sLocalFubenEvent.sweep'),
} as const;

/** `start`, `pause` and `resume` get the level's id. `victory` gets the track. `defeat` gets nothing. */
export const sLocalBattleFubenEvent = battleModeEvent('sLocalBattleFubenEvent');

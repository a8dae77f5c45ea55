import { battleModeEvent } from '../battle/battle_mode_event';
import { event } from '../engine/event';

/** What the dungeons tell the game. */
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

/** `start`, `pause` and `resume` with the id of the level, `victory` with the track. */
export const sLocalBattleFubenEvent = battleModeEvent('sLocalBattleFubenEvent');

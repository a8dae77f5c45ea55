import { battleModeEvent } from '../battle/battle_mode_event';

/** What the dungeons tell the game. */
export const sLocalFubenEvent = {
  /** (track, id of the level to fight, its number in the track) */
  currentFubenChanged: 'sLocalFubenEvent.currentPataChanged',
  /** (track, id of the level won, its number in the track) */
  lastPassedFubenChanged: 'sLocalFubenEvent.lastPassedFubenChanged',
  collectReward: 'sLocalFubenEvent.collectReward',
  collectDoubleReward: 'sLocalFubenEvent.collectDoubleReward',
  /** (track) */
  sweep: 'sLocalFubenEvent.sweep',
} as const;

/** `start`, `pause` and `resume` with the id of the level, `victory` with the track. */
export const sLocalBattleFubenEvent = battleModeEvent('sLocalBattleFubenEvent');

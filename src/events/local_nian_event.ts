import { battleModeEvent } from '../battle/battle_mode_event';

/** `victory` with the damage that the beast has taken. */
export const sLocalBattleNianEvent = battleModeEvent('sLocalBattleNianEvent');

export const sLocalNianEvent = {
  soldierArrayChanged: 'sLocalNianEvent.soldierArrayChanged',
  /** There is one try more. */
  addTimes: 'sLocalNianEvent.addTimes',
  /** The reward of the last battle was paid a second time. */
  collectDoubleReward: 'sLocalNianEvent.collectDoubleReward',
} as const;

export const sLocalQuestNianEvent = {
  /** (reward result) */
  adCollectNianQuest: 'sQuestEvent_adCollectNianQuest',
} as const;

import { battleModeEvent } from '../battle/battle_mode_event';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { event } from '../engine/event';

/** `victory` with the damage that the beast has taken. */
export const sLocalBattleNianEvent = battleModeEvent<[], [damage: number]>('sLocalBattleNianEvent');

export const sLocalNianEvent = {
  soldierArrayChanged: event('sLocalNianEvent.soldierArrayChanged'),
  /** There is one try more. */
  addTimes: event('sLocalNianEvent.addTimes'),
  /** The reward of the last battle was paid a second time. */
  collectDoubleReward: event('sLocalNianEvent.collectDoubleReward'),
} as const;

export const sLocalQuestNianEvent = {
  adCollectNianQuest: event<[result: LocalRewardResult]>('sQuestEvent_adCollectNianQuest'),
} as const;

import { battleModeEvent } from '../battle/battle_mode_event';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { event } from '../engine/event';

/** `victory` gets the damage to the beast. */
export const sLocalBattleNianEvent = battleModeEvent<[], [damage: number]>('sLocalBattleNianEvent');

export const sLocalNianEvent = {
  soldierArrayChanged: event('sLocalNianEvent.soldierArrayChanged'),
  /** A video has given another try. */
  addTimes: event('sLocalNianEvent.addTimes'),
  /** The reward of the last battle was paid a second time. */
  collectDoubleReward: event('sLocalNianEvent.collectDoubleReward'),
} as const;

export const sLocalQuestNianEvent = {
  adCollectNianQuest: event<[result: LocalRewardResult]>('sQuestEvent_adCollectNianQuest'),
} as const;

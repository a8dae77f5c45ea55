import type { LocalRewardResult } from '../economy/local_reward_result';
import { type EventName, event } from '../engine/event';
import type { Quest } from './quest';

/** An event with the reward that was given. */
export type RewardEvent = EventName<[result: LocalRewardResult]>;

export const sQuestEvent = {
  /** The quest's progress has changed. */
  conditionChanged: event<[questID: number]>('sQuestEvent_conditionChanged'),
  commit: event<[result: LocalRewardResult]>('sQuestEvent_commit'),
} as const;

export const sQuestConditionEvent = {
  /** The progress of all conditions of this type is up to date. */
  valueChanged: event<[kind: number]>('sQuestConditionEvent_valueChanged'),
} as const;

export const sQuestStatEvent = {
  valueChanged: event<[kind: number]>('sQuestStatEvent_valueChanged'),
} as const;

export const sQuestMainEvent = {
  /** The quest was claimed, and the next one has started. */
  completed: event<[quest: Quest]>('sQuestMainEvent_completed'),
} as const;

export const sQuestStageEvent = {
  completed: event<[quest: Quest]>('sQuestStageEvent_completed'),
} as const;

export const sDailyQuestEvent = {
  dailyQuestComplete: event('sDailyQuestEvent_dailyQuestComplete'),
  /** A reward of the daily chest was taken. */
  dailyRewardCollect: event('sDailyQuestEvent_dailyRewardCollect'),
} as const;

export const sQuestAchievementEvent = {
  completed: event('sQuestAchievementEvent_completed'),
} as const;

export const sQuestActivityEvent = {
  /** The reward for completing all quests was taken. */
  completed: event('sQuestActivityEvent_completed'),
  questCommited: event('sQuestActivityEvent_questCompleted'),
} as const;

export const sQuestNhoursEvent = {
  commitAgeQuest: event<[result: LocalRewardResult]>('sQuestEvent_commitAgeQuest'),
  adCollectAge: event<[result: LocalRewardResult]>('sQuestEvent_adCollectNhoursAgeQuest'),
  adCollectQuest: event<[result: LocalRewardResult]>('sQuestEvent_adCollectNhoursQuest'),
} as const;

export const sQuestNhours2Event = {
  commitAgeQuest: event<[result: LocalRewardResult]>('sQuestEvent_commitAgeQuest'),
  adCollectAge: event<[result: LocalRewardResult]>('sQuestEvent_adCollectNhours2AgeQuest'),
  adCollectQuest: event<[result: LocalRewardResult]>('sQuestEvent_adCollectNhours2Quest'),
} as const;

/** Events of the sign-up activity. */
export const sSfyyEventType = {
  todayPointChanged: event('sSfyyEventType.todayPointChanged'),
  totalPointChanged: event('sSfyyEventType.totalPointChanged'),
  timeIndexChanged: event('sSfyyEventType.timeIndex'),
  isCommitedChanged: event('sSfyyEventType.isCommitedChanged'),
} as const;

import type { LocalRewardResult } from '../economy/local_reward_result';
import { type EventName, event } from '../engine/event';
import type { Quest } from './quest';

/** Tells what was given. */
export type RewardEvent = EventName<[result: LocalRewardResult]>;
/** What the quests tell the game. */
export const sQuestEvent = {
  /** Its progress has changed. */
  conditionChanged: event<[questID: number]>('sQuestEvent_conditionChanged'),
  commit: event<[result: LocalRewardResult]>('sQuestEvent_commit'),
} as const;

export const sQuestConditionEvent = {
  /** All quests that ask for it have their new progress. */
  valueChanged: event<[kind: number]>('sQuestConditionEvent_valueChanged'),
} as const;

export const sQuestStatEvent = {
  valueChanged: event<[kind: number]>('sQuestStatEvent_valueChanged'),
} as const;

export const sQuestMainEvent = {
  /** It was claimed, and the next one is there. */
  completed: event<[quest: Quest]>('sQuestMainEvent_completed'),
} as const;

export const sQuestStageEvent = {
  completed: event<[quest: Quest]>('sQuestStageEvent_completed'),
} as const;

export const sDailyQuestEvent = {
  dailyQuestComplete: event('sDailyQuestEvent_dailyQuestComplete'),
  /** A step of the day's chest was collected. */
  dailyRewardCollect: event('sDailyQuestEvent_dailyRewardCollect'),
} as const;

export const sQuestAchievementEvent = {
  completed: event('sQuestAchievementEvent_completed'),
} as const;

export const sQuestActivityEvent = {
  /** The reward for all of its quests was taken. */
  completed: event('sQuestActivityEvent_completed'),
  questCommited: event('sQuestActivityEvent_questCompleted'),
} as const;

/** All with a reward result. */
export const sQuestNhoursEvent = {
  commitAgeQuest: event<[result: LocalRewardResult]>('sQuestEvent_commitAgeQuest'),
  adCollectAge: event<[result: LocalRewardResult]>('sQuestEvent_adCollectNhoursAgeQuest'),
  adCollectQuest: event<[result: LocalRewardResult]>('sQuestEvent_adCollectNhoursQuest'),
} as const;

/** All with a reward result. */
export const sQuestNhours2Event = {
  commitAgeQuest: event<[result: LocalRewardResult]>('sQuestEvent_commitAgeQuest'),
  adCollectAge: event<[result: LocalRewardResult]>('sQuestEvent_adCollectNhours2AgeQuest'),
  adCollectQuest: event<[result: LocalRewardResult]>('sQuestEvent_adCollectNhours2Quest'),
} as const;

/** What the sign-up activity tells. */
export const sSfyyEventType = {
  todayPointChanged: event('sSfyyEventType.todayPointChanged'),
  totalPointChanged: event('sSfyyEventType.totalPointChanged'),
  timeIndexChanged: event('sSfyyEventType.timeIndex'),
  isCommitedChanged: event('sSfyyEventType.isCommitedChanged'),
} as const;

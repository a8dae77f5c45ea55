/** What the quests tell the game. */
export const sQuestEvent = {
  /** (quest id): its progress has changed. */
  conditionChanged: 'sQuestEvent_conditionChanged',
  /** (reward result) */
  commit: 'sQuestEvent_commit',
} as const;

export const sQuestConditionEvent = {
  /** (number of the kind of condition): all quests that ask for it have their new progress. */
  valueChanged: 'sQuestConditionEvent_valueChanged',
} as const;

export const sQuestStatEvent = {
  /** (number of the statistic) */
  valueChanged: 'sQuestStatEvent_valueChanged',
} as const;

export const sQuestMainEvent = {
  /** (quest that was claimed): the next one is there. */
  completed: 'sQuestMainEvent_completed',
} as const;

export const sQuestStageEvent = {
  completed: 'sQuestStageEvent_completed',
} as const;

export const sDailyQuestEvent = {
  dailyQuestComplete: 'sDailyQuestEvent_dailyQuestComplete',
  /** A step of the day's chest was collected. */
  dailyRewardCollect: 'sDailyQuestEvent_dailyRewardCollect',
} as const;

export const sQuestAchievementEvent = {
  completed: 'sQuestAchievementEvent_completed',
} as const;

export const sQuestActivityEvent = {
  /** The reward for all of its quests was taken. */
  completed: 'sQuestActivityEvent_completed',
  questCommited: 'sQuestActivityEvent_questCompleted',
} as const;

/** All with a reward result. */
export const sQuestNhoursEvent = {
  commitAgeQuest: 'sQuestEvent_commitAgeQuest',
  adCollectAge: 'sQuestEvent_adCollectNhoursAgeQuest',
  adCollectQuest: 'sQuestEvent_adCollectNhoursQuest',
} as const;

/** All with a reward result. */
export const sQuestNhours2Event = {
  commitAgeQuest: 'sQuestEvent_commitAgeQuest',
  adCollectAge: 'sQuestEvent_adCollectNhours2AgeQuest',
  adCollectQuest: 'sQuestEvent_adCollectNhours2Quest',
} as const;

/** What the sign-up activity tells. */
export const sSfyyEventType = {
  todayPointChanged: 'sSfyyEventType.todayPointChanged',
  totalPointChanged: 'sSfyyEventType.totalPointChanged',
  timeIndexChanged: 'sSfyyEventType.timeIndex',
  isCommitedChanged: 'sSfyyEventType.isCommitedChanged',
} as const;

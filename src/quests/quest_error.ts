/**
 * Return values of the `check…` and `commit…` methods of `QuestRuns`, `QuestChain` and `LocalQuestActivity`. `LocalQuest`
 * and `QuestClaims` return other codes.
 */
const codes = {
  configError: -2,
  systemError: -1,
  noError: 0,
  commitErrorUncomplete: 1,
  commitErrorDone: 2,
} as const;

export const sDailyQuestError = codes;
export const sQuestMainError = codes;
export const sQuestStageError = codes;
export const sQuestActivityError = codes;
export const sQuestNhoursError = codes;
export const sQuestNhours2Error = codes;
export const eQuestAchievementError = { ...codes, exchangeQuestTokenErrorNotEnoughQuestToken: 3 } as const;

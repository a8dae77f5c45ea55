/*
 * Expands a compact list of runs into achievement quests and into the table of id ranges that
 * covers them. Both are built from `runs` with the same `beginOf`, so `questBegin` and `questEnd`
 * match the generated quests.
 */
import type { ConditionType } from './quest_condition_type';
import type { QuestRunRow } from './quest_daily_config';
import { quest, questBox } from './quest_row';
import { table } from './table';

interface Run {
  type: ConditionType;
  steps: number;
  /** Reward of each step, in quest tokens. */
  tokens: number;
  /** Requirement of the first step. */
  first: number;
  /** Increase of the requirement for each further step. */
  more: number;
}

/**
 * The position in this list sets the ids and the description key, so a new run belongs at the end.
 * The first run ends with stage 15 + 5 * 57 = 300.
 */
const runs: Run[] = [
  { type: 'passStage', steps: 58, tokens: 30, first: 15, more: 5 },
  { type: 'statPassStageTimes', steps: 20, tokens: 20, first: 50, more: 50 },
  { type: 'statUpgradeBuildingTimes', steps: 20, tokens: 20, first: 50, more: 50 },
  { type: 'statPullCardTimes', steps: 20, tokens: 20, first: 10, more: 10 },
  { type: 'statUseSkillTimes', steps: 20, tokens: 20, first: 10, more: 10 },
  { type: 'statUnlockCardCount', steps: 7, tokens: 50, first: 10, more: 10 },
  { type: 'statTopFuben0', steps: 28, tokens: 30, first: 1, more: 1 },
  { type: 'statTopFuben1', steps: 27, tokens: 30, first: 1, more: 1 },
  { type: 'statTopPata', steps: 23, tokens: 30, first: 1, more: 5 },
];

/**
 * Ids are 100 apart, so a run can have at most 100 steps before it overlaps the next one.
 */
const beginOf = (run: number) => 40001 + 100 * run;

export const achievementQuests = runs.flatMap(({ type, steps, tokens, first, more }, run) =>
  Array.from({ length: steps }, (_, i) => {
    const id = beginOf(run) + i;
    // Quest 40101 is the first of run 1 and gets `achievement.desc2` and box 101.
    const looks = { desc: `achievement.desc${run + 1}`, icon: questBox(id - 40000) };
    return quest(id, `questToken/${tokens}`, [type, first + more * i], looks);
  }),
);

/** Achievements. Each has several steps, which get harder. */
export const sQuestAchievementConfig = table<QuestRunRow>(
  runs.map(({ steps }, run) => ({
    id: run + 1,
    questBegin: beginOf(run),
    questEnd: beginOf(run) + steps - 1,
  })),
);

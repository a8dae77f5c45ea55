/*
 * Takes everything that a simulated player can get without a battle: `collectGifts` handles
 * chests, daily gifts, air drops, free sweeps and the check-in, and `claimQuests` the quests. Both
 * work directly on the modules of the running game, so a game must have been started. The loops
 * rely on one convention: a falsy result means that the call went through, and a truthy one that
 * it was refused. They repeat a call until it is refused.
 */
import { LocalFuben } from '../src/campaign/local_fuben';
import { LocalStage } from '../src/campaign/local_stage';
import { sConstConfig } from '../src/data/const_config';
import { sDailyGiftConfig } from '../src/data/daily_gift_config';
import { LocalBenefits } from '../src/economy/local_benefits';
import { sGGame } from '../src/framework/g_game';
import { LocalTechPackage } from '../src/home/local_tech_package';
import { LocalDailyQuest } from '../src/quests/local_daily_quest';
import { LocalQuestAchievement } from '../src/quests/local_quest_achievement';
import { LocalQuestMain } from '../src/quests/local_quest_main';
import { LocalQuestNhours } from '../src/quests/local_quest_nhours';
import { LocalQuestNhours2 } from '../src/quests/local_quest_nhours2';
import type { LongActivity } from '../src/quests/long_activity';
import type { QuestRuns } from '../src/quests/quest_runs';
import { LocalCheckinBeginner } from '../src/shop/local_checkin_beginner';

const { localModel } = sGGame;

/** Collects free gifts, without videos. */
export function collectGifts(): void {
  const stages = localModel.getModule(LocalStage);
  while (!stages.checkTakeTreasureChest()) stages.takeTreasureChest();
  const gifts = localModel.getModule(LocalBenefits);
  // Tries every gift once and ignores the result, so a refused gift doesn't stop the others.
  for (const { id } of Object.values(sDailyGiftConfig.config)) gifts.collectReward(id);
  const airDrops = localModel.getModule(LocalTechPackage);
  if (airDrops.hasAirDrop() && airDrops.remainTimeOfAirDrop() >= 0) airDrops.collectAirDrop(false);
  const dungeons = localModel.getModule(LocalFuben);
  // Each sweep's reward is collected before the next sweep is tried. The second track starts when
  // the first one refuses.
  for (const track of [0, 1]) while (!dungeons.freeSweep(track)) dungeons.collectReward();
  if (stages.isSystemIsOpened(sConstConfig.config.checkInPopUnlockStage)) {
    localModel.getModule(LocalCheckinBeginner).checkIn(false);
  }
}

export function claimQuests(): void {
  const main = localModel.getModule(LocalQuestMain);
  // Checks again before each commit, because a commit may change whether the main quests are open.
  while (main.isQuestMainOpen() && !main.commit()) {}
  const achievements = localModel.getModule(LocalQuestAchievement);
  for (const runs of [localModel.getModule(LocalDailyQuest), achievements]) {
    if (runs.isSystemOpen()) claimRuns(runs);
  }
  // Comes after the achievements were claimed above, and runs even if their system isn't open yet.
  while (!achievements.exchangeQuestToken()) {}
  for (const activity of [localModel.getModule(LocalQuestNhours), localModel.getModule(LocalQuestNhours2)]) {
    if (activity.isInActivePeriod()) claimActivity(activity);
  }
}

function claimRuns(runs: QuestRuns): void {
  // Stays on one quest until it is refused, so a quest with several steps ready is claimed
  // completely in one visit.
  for (const { id } of Object.values(runs.runs.config)) while (!runs.commit(id)) {}
}

function claimActivity(activity: LongActivity): void {
  for (const { id } of Object.values(activity.plan.ages.config)) activity.commitAgeQuest(id);
  // `Object.keys` makes its list before the first commit, so the loop isn't disturbed if commits
  // change the records. The keys are texts, but `commitQuest` gets a number.
  for (const id of Object.keys(activity.getActiveQuestRecordDic())) activity.commitQuest(Number(id));
}

/*
 * Tests the quest features together on the real models: daily quests, main quest, achievements,
 * activity, campaign milestones and statistics. A test moves the player forward through the stage,
 * building and card models or emits game events, then compares progress texts and the result codes
 * of claims, where 0 means success. Calling restart() reloads the game from its save, and its
 * optional callback edits the saved data first. The arrays in the expectations often contain
 * several claims, which run from left to right, so their order matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { sLocalBattleEvent } from '../battle/local_battle_event';
import { LocalFuben } from '../campaign/local_fuben';
import { sLocalBattleFubenEvent, sLocalFubenEvent } from '../campaign/local_fuben_event';
import { LocalStage } from '../campaign/local_stage';
import { sLocalBattleStageEvent, sLocalStageEvent } from '../campaign/local_stage_event';
import { sLocalCardEvent } from '../cards/local_card_event';
import { LocalCardPackage } from '../cards/local_card_package';
import { sCurrencyConfig } from '../data/currency_config';
import type { ConditionType } from '../data/quest_condition_type';
import { sQuestConfig } from '../data/quest_config';
import { sQuestMainConfig } from '../data/quest_main_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { RewardList } from '../economy/reward_list';
import { sLocalBattleNianEvent } from '../events/local_nian_event';
import { sGGame } from '../framework/g_game';
import { sLocalBuildingEvent } from '../home/local_building_event';
import { LocalBuildingPackage } from '../home/local_building_package';
import { sLocalPlayerAdEvent } from '../platform/local_player_ad_event';
import { sLocalBattlePataEvent, sLocalPataEvent } from '../towers/pata/local_pata_event';
import { LocalDailyQuest } from './local_daily_quest';
import { LocalQuest } from './local_quest';
import { LocalQuestAchievement } from './local_quest_achievement';
import { LocalQuestActivity } from './local_quest_activity';
import { LocalQuestMain } from './local_quest_main';
import { eQuestStageState, LocalQuestStage } from './local_quest_stage';
import { eQuestStat, LocalQuestStat } from './local_quest_stat';

const { localModel } = sGGame;
const { pullCardPoint } = sCurrencyConfig.config;
const { pass } = useNewGames();
let quests: LocalQuest;
let main: LocalQuestMain;
let stages: LocalStage;
let buildings: LocalBuildingPackage;

beforeEach(() => {
  quests = localModel.getModule(LocalQuest);
  main = localModel.getModule(LocalQuestMain);
  stages = localModel.getModule(LocalStage);
  buildings = localModel.getModule(LocalBuildingPackage);
});

afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * Gives a text such as '3/15', or undefined if the player doesn't have the quest.
 */
const progress = (id: number) => quests.getQuest(id)?.getProgressString();

test('every feature has quests, and each quest has one valid reward', () => {
  const rows = Object.values(sQuestConfig.config);
  // The digits above the last four are the feature: 20001 gives 2 and 10301 gives 1.
  const owners = new Set(rows.map(({ id }) => Math.floor(id / 10000)));
  expect([...owners].sort()).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9]);
  const unpaid = rows.filter(({ reward }) => RewardList.createFromString(reward).length !== 1);
  expect(unpaid.map(({ id }) => id)).toEqual([]);
  const cards = localModel.getModule(LocalCardPackage);
  // A reward that starts with "card/32/" or "cardFragment/32/" yields '32'. Other rewards yield an
  // empty array, which flatMap drops.
  const named = rows.flatMap(({ reward }) => reward.match(/^card(?:Fragment)?\/(\d+)\//)?.[1] ?? []);
  expect(named.filter((id) => !cards.getCard(Number(id)))).toEqual([]);
});

test('a damaged number in the save resets only its own quest', () => {
  sGGame.emit(sLocalBattleEvent.useSkillCard);
  // One use of a skill has moved some quests off zero. A quest at '1/10' is kept here, one at
  // '0/10' is not.
  const begun = Object.keys(localModel.localData.quest).filter(
    (id) => !progress(Number(id))?.startsWith('0/'),
  );
  const [first, second, ...others] = begun.map(Number);
  // Two quests get damaged below, so at least one more is needed to show that its neighbours keep
  // their progress.
  expect(others.length).toBeGreaterThan(0);
  const before = others.map(progress);
  // Three kinds of damage: a blank text, an array where a text belongs, and a blank statistic.
  restart(({ quest, questStat }) => {
    quest[first].conditions = [' '];
    quest[second].conditions = [[]];
    Object.assign(questStat[eQuestStat.statUseSkillTimes], { value: ' ' });
  });
  expect(others.map(progress)).toEqual(before);
  sGGame.emit(sLocalBattleEvent.useSkillCard);
  // The damaged statistic was reset to 0, so the single event after the restart brings it to 1.
  expect(localModel.getModule(LocalQuestStat).getValue('statUseSkillTimes').toNumber()).toBe(1);
});

test('the main quest can be completed from the first step to the last', () => {
  expect(main.getQuestMainID()).toBe(20001);
  let steps = 0;
  while (!main.isQuestMainDone()) {
    const { conditionType, conditionRequirement, conditionParams } = main.getQuestMainEntry()!.conditions[0];
    if (conditionType === 'passStage') {
      stages.currentPassStageID = Number(conditionRequirement);
    } else {
      // The first digit in the parameters is taken as the age that the building needs. Number()
      // accepts the match array, because an array with one element converts like that element.
      const age = Number(conditionParams!.match(/\d/));
      while (buildings.getCurrentAge() < age) {
        // The buildings are upgraded before each change of age, and once more after the loop, so
        // that the buildings of the newly reached age also meet the step.
        buildings.testAllUpgrade();
        expect(buildings.upgradeAge()).toBe(0);
      }
      buildings.testAllUpgrade();
    }
    // The ID is read before commit() moves on to the next step. The IDs have no gaps, so step n,
    // counted from 0, is 20001 + n.
    expect([main.getQuestMainID(), main.commit()]).toEqual([20001 + steps, 0]);
    steps++;
  }
  expect(steps).toBe(Object.keys(sQuestMainConfig.config).length);
  expect([stages.currentPassStageID, buildings.getCurrentAge()]).toEqual([285, 7]);
  // After the last step there is no current quest: the ID is 0, the reward is empty, and a further
  // claim returns 2 instead of 1, the code for a step that isn't reached yet.
  expect([main.getQuestMainID(), main.getQuestMainReward(), main.commit()]).toEqual([0, '', 2]);
  expect(stages.sweepEnabled).toBe(true);
});

test('a step that the player has already reached can be claimed at once, but only once', () => {
  stages.currentPassStageID = 3;
  buildings.testAllUpgrade();
  const before = localModel.getModule(LocalCurrency).get(pullCardPoint);
  // Stage 3 and the upgraded buildings cover the first three steps. The fourth, 20004, is refused
  // with 1, and asking again changes nothing.
  expect([1, 2, 3, 4, 5].map(() => main.commit())).toEqual([0, 0, 0, 1, 1]);
  expect(main.getQuestMainID()).toBe(20004);
  stages.currentPassStageID = 5;
  // Stage 5 is enough for two steps: this call claims 20004, and the next one 20005.
  main.commit();
  expect(main.commit()).toBe(0);
  // The balance was read before the first claim, so 50 is the sum from all five steps.
  expect(localModel.getModule(LocalCurrency).get(pullCardPoint)).toBe(before + 50);
  expect(quests.getQuest(20005)).toBeUndefined();
});

test('a claimed quest gives no second reward, and starts at 0 after a reset', () => {
  quests.addQuest(10301);
  expect([quests.commitQuest(10301), progress(10301)]).toEqual([undefined, '0/5']);
  // Seven pulls are reported for a quest that needs five. The progress stops at the requirement,
  // so the text is '5/5' and not '7/5'.
  quests.localQuestCondition.addNumber('pullCardTimes', 7);
  // Adding a quest that the player already has returns the same object and keeps its progress.
  expect(quests.addQuest(10301)).toBe(quests.getQuest(10301));
  expect(progress(10301)).toBe('5/5');
  const points = () => localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.cardUpgradePoint);
  const before = points();
  expect(quests.commitQuest(10301, true)?.isCommited()).toBe(true);
  expect(quests.commitQuest(10301)).toBeUndefined();
  expect(points()).toBe(before + 200);
  quests.resetQuest(10301);
  // The reset clears both the claim and the count. The seven earlier pulls don't carry over,
  // because this condition counts only new events.
  expect([quests.checkCommitQuest(10301), progress(10301)]).toEqual([2, '0/5']);
});

const noReward = () => localModel.getModule(LocalReward).takeRewardString('');

/** For each condition type, an event that must make progress. Null if no event does. */
const sources: Record<ConditionType, (() => void) | null> = {
  invalid: null,
  passStage: () => sGGame.emit(sLocalStageEvent.currentPassStageChanged, 5),
  unlockBuilding: () => sGGame.emit(sLocalBuildingEvent.unlock, buildings.getBuilding(1001)!),
  // One upgrade event has to reach three condition types: this one, upgradeBuildingTimes and
  // statUpgradeBuildingTimes.
  upgradeBuilding: () => sGGame.emit(sLocalBuildingEvent.upgrade, buildings.getBuilding(1001)!),
  collectBuildingUpgradePointTimes: () =>
    sGGame.emit(sLocalBuildingEvent.collected, buildings.getBuilding(1001)!, 1),
  joinStage: () => sGGame.emit(sLocalBattleStageEvent.start, 5),
  passStageTimes: () => sGGame.emit(sLocalBattleStageEvent.victory, 5),
  upgradeBuildingTimes: () => sGGame.emit(sLocalBuildingEvent.upgrade, buildings.getBuilding(1001)!),
  pullCardTimes: () => sGGame.emit(sLocalCardEvent.pullCard, noReward(), 1),
  useSkillTimes: () => sGGame.emit(sLocalBattleEvent.useSkillCard),
  rewardedVideoAdTimes: () => sGGame.emit(sLocalPlayerAdEvent.rewardedVideoAdTimesChanged, 1),
  passFubenTimes: () => sGGame.emit(sLocalBattleFubenEvent.victory, 1),
  passPataTimes: () => sGGame.emit(sLocalBattlePataEvent.victory, 1),
  statPlayOnlineSeconds: null,
  statPlaySecondsSinceFirstLogin: null,
  statTopStage: () => sGGame.emit(sLocalStageEvent.currentPassStageChanged, 5),
  // This uses a sweep where passStageTimes uses a victory, so both ways to pass a stage are
  // covered.
  statPassStageTimes: () => sGGame.emit(sLocalStageEvent.sweep, 5, 1),
  statUpgradeBuildingTimes: () => sGGame.emit(sLocalBuildingEvent.upgrade, buildings.getBuilding(1001)!),
  statPullCardTimes: () => sGGame.emit(sLocalCardEvent.pullCard, noReward(), 1),
  statUseSkillTimes: () => sGGame.emit(sLocalBattleEvent.useSkillCard),
  statUnlockCardCount: () =>
    sGGame.emit(sLocalCardEvent.unlockCard, localModel.getModule(LocalCardPackage).getCard(1)!),
  statRewardedVideoAdTimes: () => sGGame.emit(sLocalPlayerAdEvent.rewardedVideoAdTimesChanged, 1),
  // The first argument tells the two dungeon statistics apart: 0 leads to statTopFuben0, 1 to
  // statTopFuben1.
  statTopFuben0: () => sGGame.emit(sLocalFubenEvent.lastPassedFubenChanged, 0, 1001, 1),
  statTopFuben1: () => sGGame.emit(sLocalFubenEvent.lastPassedFubenChanged, 1, 2001, 1),
  statTopPata: () => sGGame.emit(sLocalPataEvent.currentPassPataChanged, 9),
  statNianDamage: () => sGGame.emit(sLocalBattleNianEvent.victory, 100),
  statTopPataActivity: () => sGGame.emit(sLocalPataEvent.currentPassPataChanged, 9),
};

// Types with null are left out. The Record type of the table demands an entry for each condition
// type, so a new type doesn't compile until someone decides on its event.
test.each(Object.entries(sources).filter(([, emitEvent]) => emitEvent))(
  'an event makes progress for the condition "%s"',
  (type, emitEvent) => {
    const { localQuestCondition } = quests;
    // The spies still call the real methods. They must be in place before the event is emitted.
    // Both methods are watched, because a condition is either counted up or set to a value.
    const updates = [vi.spyOn(localQuestCondition, 'addNumber'), vi.spyOn(localQuestCondition, 'setNumber')];
    emitEvent!();
    // One event can update several types, so the type only has to be among the names. The amounts
    // aren't checked here.
    expect(updates.flatMap(({ mock }) => mock.calls.map(([name]) => name))).toContain(type);
  },
);

test('daily points unlock the rewards of the daily chest, each once', () => {
  const daily = localModel.getModule(LocalDailyQuest);
  const { actionPoint } = sCurrencyConfig.config;
  const energy = () => localModel.getModule(LocalCurrency).get(actionPoint);
  const before = energy();
  // 29 points are one short of the first requirement of 30, so the claim returns 2 and the energy
  // stays the same.
  daily.addDailyPoint(29);
  expect([daily.collectChest(), energy()]).toEqual([2, before]);
  daily.addDailyPoint(31);
  // 29 + 31 = 60 points. One call claims one reward only, here the first, which gives 10 energy.
  expect([daily.collectChest(), energy()]).toEqual([0, before + 10]);
  restart();
  // The 60 points and the first claim survive the restart. They pay for a second reward, and the
  // next one needs 120.
  expect([daily.collectChest(), daily.collectChest(), daily.getChestRequire()]).toEqual([0, 2, 120]);
  daily.dailyClear();
  expect([daily.collectChest(), daily.getChestRequire()]).toEqual([2, 30]);
});

test('a daily quest is hidden while the player has too few battles or upgrades left for it', () => {
  const daily = localModel.getModule(LocalDailyQuest);
  const dungeons = localModel.getModule(LocalFuben);
  const hidden = () => [1, 2, 3, 4, 5, 6, 7, 8, 9].filter((id) => !daily.isListed(id));
  const [useSkills, upgradeBuildings] = [5, 3];
  stages.currentPassStageID = stages.maxStageID;
  // With the campaign finished, the first kind of dungeon is finished too. The second still offers
  // battles, so the skill quest stays listed until that one is finished as well.
  dungeons.gotoNext(0, dungeons.maxStageIDArray[0]);
  expect(hidden()).toEqual([]);
  dungeons.gotoNext(1, dungeons.maxStageIDArray[1]);
  expect(hidden()).toEqual([useSkills]);

  const finishAge = () => {
    buildings.testAllUpgrade();
    // Clearing the day starts the daily quests again, so one completed by earlier upgrades can't
    // stay listed for that reason.
    daily.dailyClear();
  };
  for (finishAge(); !buildings.isAgeFull(); finishAge()) {
    // Before the last age, the upgrade quest stays listed even when the current age has no
    // upgrades left, because the next age will bring more.
    expect(hidden()).toEqual([useSkills]);
    buildings.upgradeAge();
  }
  expect(hidden()).toEqual([upgradeBuildings, useSkills]);
  const { record } = buildings.getCurrentAgeBuilding(1)!;
  // The record belongs to the model, so lowering its level frees upgrades. 19 are still too few
  // for the quest; the next line but one frees the twentieth, and the quest appears.
  record.level -= 19;
  expect(hidden()).toEqual([upgradeBuildings, useSkills]);
  record.level--;
  expect(hidden()).toEqual([useSkills]);

  // A completed quest stays until the next day.
  localModel.getModule(LocalCurrency).set(sCurrencyConfig.config.buildingUpgradePoint, 1e30);
  // Twenty rounds use up exactly the freed upgrades and also complete the skill quest. Nothing is
  // left to upgrade afterwards, yet both quests remain listed.
  for (let i = 0; i < 20; i++) {
    expect(buildings.upgrade(record.cid)).toBe(0);
    sGGame.emit(sLocalBattleEvent.useSkillCard);
  }
  expect([buildings.getRemainingUpgrades(), hidden()]).toEqual([0, []]);
});

test('events of the game make progress only for quests with a matching condition', () => {
  for (const id of [10101, 10601, 10701, 40101, 40401, 40501, 40601]) quests.addQuest(id);
  // Some events are written as plain texts here, so the test also fails if the value of such an
  // event constant changes.
  sGGame.emit('sLocalStageEvent.sweep', 12, 3);
  sGGame.emit(sLocalBattleFubenEvent.victory, 1);
  sGGame.emit('sLocalFubenEvent.lastPassedFubenChanged', 0, 1001, 1);
  sGGame.emit(sLocalBattleEvent.useSkillCard);
  const cards = localModel.getModule(LocalCardPackage);
  cards.addCard(32);
  cards.addCardFragment(79, 60);
  cards.mergeCard(79);
  // Three sweeps count as three passes, in '3/15' as well as in '3/50'. Quest 10601 matches none
  // of the events and stays at '0/2'.
  expect([10101, 10601, 10701, 40101, 40401, 40501, 40601].map(progress)).toEqual([
    '3/15',
    '0/2',
    '1/2',
    '3/50',
    '1/10',
    '4/10',
    '1/1',
  ]);
});

test('after a restart, progress and statistics are the same, and each event is still counted once', () => {
  quests.addQuest(10401);
  sGGame.emit(sLocalBattleEvent.useSkillCard);
  main.commit();
  // Two restarts in a row would expose listeners that are left over from an earlier run: the next
  // event would then count more than once, and the progress would exceed '2/10'.
  restart();
  restart();
  sGGame.emit(sLocalBattleEvent.useSkillCard);
  expect(progress(10401)).toBe('2/10');
  expect(localModel.getModule(LocalQuestStat).getValue('statUseSkillTimes').toNumber()).toBe(2);
});

test('unknown quests are removed from a save, and missing ones are added', () => {
  restart(({ quest, questStat }) => {
    quest[99999] = { oid: 0, cid: 99999, conditions: ['1'], commited: false };
    // The quest of the current step is missing.
    delete quest[20001];
    // No expectation reads this statistic. The save only has to load in spite of it.
    questStat[7] = { oid: 0, cid: 7, value: 'broken' };
  });
  expect(quests.getQuest(99999)).toBeUndefined();
  expect([main.getQuestMainID(), progress(20001)]).toEqual([20001, '0/1']);
  // The save now says step 3 but still contains the quest of step 1. Loading drops 20001 and adds
  // 20003.
  restart(({ playerQuestMain }) => Object.assign(playerQuestMain, { entryID: 3, questID: 20001 }));
  expect([quests.getQuest(20001), progress(20003)]).toEqual([undefined, '0/3']);
});

test('each achievement of a series starts with the progress of the one before, up to the last one', () => {
  const achievements = localModel.getModule(LocalQuestAchievement);
  expect([achievements.total, achievements.commit(6), achievements.commit(1)]).toEqual([9, 1, 1]);
  stages.currentPassStageID = 40;
  // Stage 40 covers six achievements of the first series, one claim each. The seventh needs stage
  // 45, so it is refused but already shows '40/45'.
  expect([1, 2, 3, 4, 5, 6, 7].map(() => achievements.commit(1))).toEqual([0, 0, 0, 0, 0, 0, 1]);
  expect(progress(40007)).toBe('40/45');
  // The statistic doesn't have this progress, so the next quest can only get it from this one.
  quests.localQuestCondition.addNumber('statPullCardTimes', 15);
  expect([achievements.commit(4), progress(40302)]).toEqual([0, '15/20']);
  stages.currentPassStageID = 300;
  // Claims the rest of the series. The loop ends at the first nonzero result, which comes when no
  // achievement is left.
  while (!achievements.commit(1));
  expect([achievements.count, achievements.commit(1), achievements.getAchievementReward(1)]).toEqual([
    1,
    2,
    '',
  ]);
  // If the last quest of a finished series is missing, it is not added again and gives no second reward.
  restart(({ quest }) => delete quest[40058]);
  expect([achievements.commit(1), quests.getQuest(40058)]).toEqual([2, undefined]);
});

test('the second check-in starts an activity, which has a reward for completing all its quests', () => {
  const activities = localModel.getModule(LocalQuestActivity);
  expect([activities.checkCommit(1), activities.checkCommit(2)]).toEqual([1, -1]);
  stages.currentPassStageID = 50;
  // The second day is reported twice. The repetition must not disturb the activity that has
  // already begun.
  for (const day of [1, 2, 2]) sGGame.emit('sLocalCheckIn7DayEvent_checkIn', day);
  // 259200 seconds are three days. The test then lets one second more pass, so the activity is
  // over.
  expect([activities.isStart(1), activities.getRemainSeconds(1)]).toEqual([true, 259200]);
  pass(259201);
  restart();
  expect([activities.isStart(1), activities.commit(1).errorCode]).toEqual([false, 1]);
  // A completed quest can still be claimed after the end, but only once. Index 1 doesn't exist in
  // this activity and gives -1.
  expect([activities.commitQuest(1, 0), activities.commitQuest(1, 0), activities.commitQuest(1, 1)]).toEqual([
    0, 2, -1,
  ]);
  expect([
    activities.getQuestCompleteCount(1),
    activities.getQuestTotal(1),
    activities.isAnyThingTodo(),
  ]).toEqual([1, 1, true]);
  // The reward for the whole activity was refused with 1 above, while its quest was unclaimed. Now
  // it is paid once.
  expect([activities.commit(1).errorCode, activities.commit(1).errorCode]).toEqual([0, 2]);
  expect([50001, 50002].map((quest) => activities.getActivityID(quest))).toEqual([1, 0]);
});

test('the milestones of the campaign give their rewards one after the other', () => {
  const milestones = localModel.getModule(LocalQuestStage);
  // Looks up the name of the state in the numeric enum, so that a failure shows 'accept' instead
  // of a number.
  const states = () => [1, 2].map((step) => eQuestStageState[milestones.getQuestStageState(step)]);
  stages.currentPassStageID = 30;
  expect([milestones.getRequirement().toNumber(), states()]).toEqual([25, ['accept', 'unaccept']]);
  expect([milestones.commit(), milestones.commit()]).toEqual([0, 1]);
  // The second milestone is 'accept' although stage 30 doesn't reach it. The state marks the
  // current milestone and doesn't say that it can be claimed.
  expect([milestones.getCurrentQuestReward(), states()]).toEqual(['pullCardPoint/25', ['done', 'accept']]);
  stages.currentPassStageID = 50;
  expect([milestones.commit(), milestones.getCurrentQuestStageEntry(), states()]).toEqual([
    0,
    undefined,
    ['done', 'done'],
  ]);
});

import { enumFubenType, LocalFuben } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { sLocalStageEvent } from '../campaign/local_stage_event';
import { sQuestDailyBoxConfig, sQuestDailyConfig } from '../data/quest_daily_config';
import { LocalReward } from '../economy/local_reward';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { sGGame } from '../framework/g_game';
import { SaveTable } from '../framework/save_table';
import { LocalBuildingPackage } from '../home/local_building_package';
import { sDailyQuestError } from './quest_error';
import { sDailyQuestEvent } from './quest_event';
import { QuestRunRecord, QuestRuns } from './quest_runs';

export class LocalPlayerQuestDailyRecord {
  oid = 0;
  dayDailyQuestPoint = 0;
  /** Points of all days. */
  weekDailyQuestPoint = 0;
  /** Number of rewards that were taken from the daily chest today. */
  chestStep = 0;
}

export class LocalQuestDailyRecord extends QuestRunRecord {}

/** The daily quests. They start again at midnight. */
export class LocalDailyQuest extends QuestRuns {
  private readonly player = new SaveTable(this, 'playerQuestDaily', () => new LocalPlayerQuestDailyRecord());

  constructor() {
    super(
      'questDaily',
      sQuestDailyConfig,
      sDailyQuestEvent.dailyQuestComplete,
      () => new LocalQuestDailyRecord(),
    );
  }

  override start(): void {
    this.tryInitDaily();
    sGGame.on(sLocalStageEvent.currentPassStageChanged, this.tryInitDaily, this);
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  /** The player loses rewards that he hasn't claimed. */
  override dailyClear(): void {
    for (const { id, questBegin } of Object.values(this.runs.config)) {
      const record = this.getRecord(id);
      if (!record) continue;
      this.quests.removeQuest(record.questID);
      record.isDone = false;
      this.startQuest(record, questBegin);
    }
    Object.assign(this.player.data, { dayDailyQuestPoint: 0, chestStep: 0 });
    this.player.changed();
  }

  getDailyQuest(id: number): LocalQuestDailyRecord | undefined {
    return this.getRecord(id);
  }

  getDailyQuestReward(id: number): string {
    return this.getReward(id);
  }

  /** Hides a quest that can't be completed any more, because too few battles or upgrades are left. */
  override isListed(id: number): boolean {
    if (this.checkCommit(id) !== sDailyQuestError.commitErrorUncomplete) return true;
    const quest = this.quests.getQuest(this.getRecord(id)!.questID);
    switch (quest?.getConditionEntry()?.conditionType) {
      case 'useSkillTimes':
        return this.hasBattlesWithSkills();
      case 'upgradeBuildingTimes': {
        const upgrades = this.localModel.getModule(LocalBuildingPackage).getRemainingUpgrades();
        return quest.getCondtionNumber().add(upgrades).gte(quest.getCondtionRequirement());
      }
      default:
        return true;
    }
  }

  /** The player uses skills only in the campaign and in the dungeons, and can't fight a won level again. */
  private hasBattlesWithSkills(): boolean {
    const dungeons = this.localModel.getModule(LocalFuben);
    const { fuben1, fuben2 } = enumFubenType;
    return (
      !this.localModel.getModule(LocalStage).isFinished() ||
      [fuben1, fuben2].some((track) => !dungeons.isFinished(track))
    );
  }

  override hasAnyThingTodo(): boolean {
    return super.hasAnyThingTodo() || !this.checkCollectChest();
  }

  private tryInitDaily(): void {
    if (this.isSystemOpen()) this.open();
  }

  // --- the daily chest. It is unused: no screen shows it, and nothing gives points -------------------------

  addDailyPoint(points: number): void {
    this.player.data.dayDailyQuestPoint += points;
    this.player.data.weekDailyQuestPoint += points;
    this.player.changed();
  }

  getChestTotal(): number {
    return Object.keys(sQuestDailyBoxConfig.config).length;
  }

  /** Points that the next reward needs. 0 after the last reward. */
  getChestRequire(): number {
    return this.nextChest?.point ?? 0;
  }

  getChestReward(): RewardList {
    return RewardList.createFromString(this.nextChest?.reward);
  }

  /** Returns 0 if the next reward can be taken, 1 if all were taken today, 2 without enough points. */
  checkCollectChest(): number {
    if (!this.nextChest) return 1;
    return this.player.data.dayDailyQuestPoint < this.nextChest.point ? 2 : 0;
  }

  collectChest(): number {
    const code = this.checkCollectChest();
    if (code) return code;
    const reward = this.getChestReward();
    this.player.data.chestStep++;
    this.player.changed();
    this.localModel.getModule(LocalReward).takeRewardList(reward, 1, eReasonType.questDailyChest);
    sGGame.emit(sDailyQuestEvent.dailyRewardCollect);
    return 0;
  }

  private get nextChest() {
    return sQuestDailyBoxConfig.getEntry(this.player.data.chestStep + 1);
  }
}

import { sConstConfig } from '../data/const_config';
import { type FubenRow, sFubenConfig } from '../data/fuben_config';
import { LocalReward } from '../economy/local_reward';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { LocalStage } from './local_stage';

/** The two tracks of dungeons. */
export enum enumFubenType {
  fuben1 = 0,
  fuben2 = 1,
  max = 2,
}

export class LocalFubenPlayerRecord {
  oid = 0;
  /** By track; 0 is none yet. */
  lastPassedFubenIDArray = [0, 0];
  currentBattleFubenIDArray = [1001, 2001];
  freeSweepTimesArray = [2, 2];
  adSweepTimesArray = [2, 2];
}

/** The player's way through the dungeons. */
export class LocalFuben extends LocalModule {
  /** The track that is being fought. */
  currentBattleFubenType = enumFubenType.fuben1;
  /** What the last victory has won; the player collects it in the dialog. */
  rewardList = new RewardList();
  private readonly table = new SaveTable(this, 'fubenPlayer', () => new LocalFubenPlayerRecord());

  private get stages(): LocalStage {
    return this.localModel.getModule(LocalStage);
  }

  isSystemIsOpened(track = enumFubenType.fuben1): boolean {
    return this.stages.isSystemIsOpened(sConstConfig.config.fubenUnlockStageArray[track]);
  }

  getCurrentBattleFubenID(track = enumFubenType.fuben1): number {
    return this.table.data.currentBattleFubenIDArray[track];
  }

  /** 0, or 1 while the stage that opens the level is not passed. */
  checkStartBattle(track = enumFubenType.fuben1): number {
    const { condition } = sFubenConfig.getEntry(this.getCurrentBattleFubenID(track))!;
    return this.stages.isSystemIsOpened(condition) ? 0 : 1;
  }

  startBattle(track = enumFubenType.fuben1): number {
    const code = this.checkStartBattle(track);
    if (!code) this.currentBattleFubenType = track;
    return code;
  }

  onVictory(): void {
    const track = this.currentBattleFubenType;
    const level = sFubenConfig.getEntry(this.getCurrentBattleFubenID(track))!;
    this.rewardList = this.rollReward(level);
    this.gotoNext(track, level.id);
  }

  /** Records a level as won; the one after it is the next to fight. */
  gotoNext(track: enumFubenType, levelID: number): void {
    const { data } = this.table;
    data.lastPassedFubenIDArray[track] = levelID;
    data.currentBattleFubenIDArray[track] = sFubenConfig.getEntry(levelID + 1)?.id ?? levelID;
    this.table.changed();
  }

  collectReward(): void {
    const reason =
      this.currentBattleFubenType === enumFubenType.fuben1
        ? eReasonType.fuben1Collect
        : eReasonType.fuben2Collect;
    this.localModel.getModule(LocalReward).takeRewardList(this.rewardList, 1, reason);
  }

  private rollReward({ packID, rewardCount, pullCardPoint }: FubenRow): RewardList {
    const list = new RewardList();
    const rewards = this.localModel.getModule(LocalReward);
    if (packID) rewards.addPataPackReward(list, packID, rewardCount);
    else {
      const points = rewards.getBuildingUpgradePointOverTime(rewardCount);
      list.add(eRewardType.buildingUpgradePoint, points);
    }
    if (pullCardPoint) list.add(eRewardType.cardUpgradePoint, pullCardPoint);
    return list;
  }
}

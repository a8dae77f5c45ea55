import { logSpawnerErrors } from '../battle/spawner_errors';
import { sConstConfig } from '../data/const_config';
import { type FubenRow, sFubenConfig } from '../data/fuben_config';
import { sFubenSpawnerConfig } from '../data/fuben_spawner_config';
import { LocalReward } from '../economy/local_reward';
import type { GivenRewards } from '../economy/local_reward_result';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { storedStep } from '../framework/stored_step';
import { sLocalFubenEvent } from './local_fuben_event';
import { LocalStage } from './local_stage';

export { sLocalFubenEvent } from './local_fuben_event';

/** The two tracks of dungeon levels. */
export enum enumFubenType {
  fuben1 = 0,
  fuben2 = 1,
  max = 2,
}

/** Id of the first level, by track. */
const startLevels = [1001, 2001];
const collectReasons = [eReasonType.fuben1Collect, eReasonType.fuben2Collect];
const doubleCollectReasons = [eReasonType.fuben1DoubleCollect, eReasonType.fuben2DoubleCollect];
/** Free sweeps per day on each track. There are as many for videos. */
const dailySweeps = 2;

const levelsOf = (track: enumFubenType): FubenRow[] =>
  Object.values(sFubenConfig.config).filter(({ id }) => Math.floor(id / 1000) === track + 1);

export class LocalFubenPlayerRecord {
  oid = 0;
  /** Id of the last won level, by track. 0 before the first victory. */
  lastPassedFubenIDArray = [0, 0];
  currentBattleFubenIDArray = [...startLevels];
  freeSweepTimesArray = [dailySweeps, dailySweeps];
  adSweepTimesArray = [dailySweeps, dailySweeps];
  /** Reward of a victory that the player hasn't collected yet. */
  uncollected?: { track: enumFubenType; reward: string };
}

/** The player's progress in the dungeons, with rewards and sweeps. */
export class LocalFuben extends LocalModule {
  /** The track of the current battle. */
  currentBattleFubenType = enumFubenType.fuben1;
  /** Reward of the last victory or sweep. */
  rewardList = new RewardList();
  /** Rewards that the player has received last. Not saved. Undefined before the first ones. */
  paid?: GivenRewards;
  readonly fubenStartIDArray = startLevels;
  /** Id of the last level, by track. */
  readonly maxStageIDArray = startLevels.map((_id, track) => levelsOf(track).at(-1)!.id);
  private isCollected = false;
  private readonly table = new SaveTable(this, 'fubenPlayer', () => new LocalFubenPlayerRecord());

  private get stages(): LocalStage {
    return this.localModel.getModule(LocalStage);
  }

  private get rewards(): LocalReward {
    return this.localModel.getModule(LocalReward);
  }

  override init(): void {
    logSpawnerErrors('副本出兵配置错误', Object.values(sFubenSpawnerConfig.config).flat());
  }

  override load(): void {
    const { data } = this.table;
    const { lastPassedFubenIDArray: passed, currentBattleFubenIDArray: current, uncollected } = data;
    // A save of another version may contain levels that don't exist here.
    for (const track of startLevels.keys()) {
      if (passed[track]) passed[track] = nearestLevel(track, passed[track]);
      current[track] = nearestLevel(track, current[track]);
      for (const sweeps of [data.freeSweepTimesArray, data.adSweepTimesArray]) {
        sweeps[track] = storedStep(sweeps[track], dailySweeps);
      }
    }
    // Another window may have won the level, or collected the reward that this one still shows.
    this.isCollected = !uncollected;
  }

  /** Pays the reward of a victory if the game was closed before the player collected it. */
  override afterStart(): void {
    const { uncollected } = this.table.data;
    if (!uncollected) return;
    this.rewardList = RewardList.createFromString(uncollected.reward);
    this.grant(1, collectReasons[uncollected.track]);
  }

  override dailyClear(): void {
    this.table.data.freeSweepTimesArray.fill(dailySweeps);
    this.table.data.adSweepTimesArray.fill(dailySweeps);
    this.table.changed();
  }

  // --- progress ---------------------------------------------------------------------------------------------

  isSystemIsOpened(track = enumFubenType.fuben1): boolean {
    return this.stages.isSystemIsOpened(sConstConfig.config.fubenUnlockStageArray[track]);
  }

  getCurrentBattleFubenID(track = enumFubenType.fuben1): number {
    return this.table.data.currentBattleFubenIDArray[track];
  }

  /** 0 before the first victory. */
  getLastPassedFubenID(track = enumFubenType.fuben1): number {
    return this.table.data.lastPassedFubenIDArray[track];
  }

  isFinished(track = enumFubenType.fuben1): boolean {
    return this.getLastPassedFubenID(track) >= this.maxStageIDArray[track];
  }

  /** Returns 0 if the next level can be fought, 1 if the stage that unlocks it isn't passed. */
  checkStartBattle(track = enumFubenType.fuben1): number {
    const { condition } = sFubenConfig.getEntry(this.getCurrentBattleFubenID(track))!;
    return this.stages.isSystemIsOpened(condition) ? 0 : 1;
  }

  startBattle(track = enumFubenType.fuben1): number {
    const code = this.checkStartBattle(track);
    if (!code) this.currentBattleFubenType = track;
    return code;
  }

  /** Saves the reward until the player collects it, and continues with the next level. */
  onVictory(): void {
    const track = this.currentBattleFubenType;
    const id = this.getCurrentBattleFubenID(track);
    this._randomReward(id);
    this.table.data.uncollected = { track, reward: this.rewardList.toString() };
    this.gotoNext(track, id);
  }

  /** Marks a level as won. The level after it becomes the current one. */
  gotoNext(track: enumFubenType, levelID: number): void {
    const passed = sFubenConfig.getEntry(levelID)!;
    const next = sFubenConfig.getEntry(levelID + 1) ?? passed;
    const { data } = this.table;
    data.currentBattleFubenIDArray[track] = next.id;
    data.lastPassedFubenIDArray[track] = passed.id;
    this.table.changed();
    sGGame.emit(sLocalFubenEvent.currentFubenChanged, track, next.id, next.sortID);
    sGGame.emit(sLocalFubenEvent.lastPassedFubenChanged, track, passed.id, passed.sortID);
  }

  // --- rewards ----------------------------------------------------------------------------------------------

  getRewardList(): RewardList {
    return this.rewardList;
  }

  _randomReward(levelID: number): void {
    const { packID, rewardCount, pullCardPoint } = sFubenConfig.getEntry(levelID)!;
    const list = new RewardList();
    if (packID) this.rewards.addPataPackReward(list, packID, rewardCount);
    else {
      const points = this.rewards.getBuildingUpgradePointOverTime(rewardCount);
      list.add(eRewardType.buildingUpgradePoint, points);
    }
    if (pullCardPoint) list.add(eRewardType.cardUpgradePoint, pullCardPoint);
    this.rewardList = list;
    this.isCollected = false;
  }

  /** Only the first call of this function or `collectDoubleReward` pays. */
  collectReward(): void {
    this.grant(1, collectReasons[this.currentBattleFubenType]);
  }

  collectDoubleReward(): void {
    this.grant(2, doubleCollectReasons[this.currentBattleFubenType]);
  }

  private grant(multiplier: 1 | 2, reason: eReasonType): void {
    if (this.isCollected) return;
    this.isCollected = true;
    delete this.table.data.uncollected;
    this.table.changed();
    this.paid = this.rewards.takeRewardList(this.rewardList, multiplier, reason).rewardList;
    sGGame.emit(multiplier === 2 ? sLocalFubenEvent.collectDoubleReward : sLocalFubenEvent.collectReward);
  }

  // --- sweeping: pays the last won level again, without a battle --------------------------------------------

  getFreeSweepTimes(track = enumFubenType.fuben1): number {
    return this.table.data.freeSweepTimesArray[track];
  }

  /** Remaining sweeps for videos today. */
  getADSweepTimes(track = enumFubenType.fuben1): number {
    return this.table.data.adSweepTimesArray[track];
  }

  /** Returns 0 if a free sweep is possible, 1 if none is left today, and 2 before the first victory. */
  checkFreeSweep(track = enumFubenType.fuben1): number {
    return this.checkSweep(track, this.getFreeSweepTimes(track));
  }

  checkADSweep(track = enumFubenType.fuben1): number {
    return this.checkSweep(track, this.getADSweepTimes(track));
  }

  freeSweep(track = enumFubenType.fuben1): number {
    return this.checkFreeSweep(track) || this.sweep(track, this.table.data.freeSweepTimesArray);
  }

  /** Call it after the video. */
  adSweep(track = enumFubenType.fuben1): number {
    return this.checkADSweep(track) || this.sweep(track, this.table.data.adSweepTimesArray);
  }

  private checkSweep(track: enumFubenType, times: number): number {
    if (times <= 0) return 1;
    return this.getLastPassedFubenID(track) ? 0 : 2;
  }

  private sweep(track: enumFubenType, times: number[]): 0 {
    this._randomReward(this.getLastPassedFubenID(track));
    this.grant(1, collectReasons[track]);
    times[track]--;
    this.table.changed();
    sGGame.emit(sLocalFubenEvent.sweep, track);
    return 0;
  }
}

function nearestLevel(track: enumFubenType, id: number): number {
  const levels = levelsOf(track);
  return Math.min(levels.at(-1)!.id, Math.max(levels[0].id, Number(id) || 0));
}

/*
 * Collects points from victories, sweeps and building upgrades, and exchanges a full score for a
 * sign-up with a reward. The listeners set up in `start` lead to `addPoint`, which applies the
 * limits of the day and the round. `updateTimeIndex` follows the clock from `start` and `update1`,
 * and clears the score when the round changes. `commit` relies on `checkCommit` for permission.
 * The whole state is in one save record, so each change is followed by `table.changed()`.
 */
import { LocalStage } from '../campaign/local_stage';
import { sLocalBattleStageEvent, sLocalStageEvent } from '../campaign/local_stage_event';
import { sEventConfig } from '../data/event_config';
import { sSfyyConfig } from '../data/sfyy_config';
import { LocalReward } from '../economy/local_reward';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { sGDevice } from '../framework/g_device';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { sLocalBuildingEvent } from '../home/local_building_event';
import { LocalHomeManPackage } from '../home/local_home_man_package';
import { sClientConfig } from '../platform/client_config';
import { sGAnalytics } from '../platform/ganalytics';
import { sSfyyEventType } from './quest_event';

export enum eSfyyError {
  /**
   * Has to stay 0, because `commit` treats a code that isn't zero as a refusal.
   */
  ok = 0,
  notEnoughPoint = 1,
  isCommited = 2,
  notOpen = 3,
}

export class LocalPlayerSfyyRecord {
  oid = 0;
  /** True when the activity is unlocked. It stays unlocked. */
  isOpen = false;
  /**
   * Points gained since the last daily reset or change of round, at most `maxPointPerday`.
   */
  todayPoint = 0;
  /** Points of the current round. */
  totalPoint = 0;
  /** Index of the current or next round. Equal to the number of rounds when all are over. */
  timeIndex = 0;
  /** True when the player has signed up in this round. */
  isCommited = false;
  /**
   * The name and number from the last sign-up. A new round doesn't clear them.
   */
  playerName = '';
  phoneNumber = '';
}

const { config } = sSfyyConfig;
/**
 * Each text has the form "start;end". The rounds must be listed in order of time, because
 * `updateTimeIndex` takes the first one that hasn't ended.
 */
const rounds = config.timeArray.map((text) => {
  const [start, end] = text.split(';').map((time) => sGTime.fromString(time));
  return { start, end };
});

/** The sign-up activity: a player with enough points can sign up for a prize draw, once in each round. */
export class LocalSfyy extends LocalModule {
  private readonly table = new SaveTable(this, 'playerSfyy', () => new LocalPlayerSfyyRecord());

  get record(): LocalPlayerSfyyRecord {
    return this.table.data;
  }

  override start(): void {
    const { pointRewardWhenPassStage: stage, pointRewardWhenUpgradeBuilding: building } = config;
    sGGame.on(sLocalBattleStageEvent.victory, () => this.addPoint(stage), this);
    // A sweep counts as that many victories, but arrives as one amount: with 10 points for a
    // stage, 5 sweeps offer 50 points, which `addPoint` then cuts to the rest of the day.
    sGGame.on(sLocalStageEvent.sweep, (_id: number, times: number) => this.addPoint(stage * times), this);
    sGGame.on(sLocalBuildingEvent.upgrade, () => this.addPoint(building), this);
    sGGame.on(sLocalStageEvent.currentPassStageChanged, this.checkSystemOpen, this);
    // The saved stage may already be high enough, and the event above comes only with the next
    // change.
    this.checkSystemOpen();
    this.updateTimeIndex();
  }

  override stop(): void {
    // The listeners in `start` are arrow functions that nobody keeps, so they are registered with
    // `this` as their target to be removable here.
    sGGame.targetOff(this);
  }

  override update1(): void {
    this.updateTimeIndex();
  }

  override dailyClear(): void {
    // `totalPoint` stays, so a player can collect the points for a round over several days.
    this.record.todayPoint = 0;
    this.table.changed();
    sGGame.emit(sSfyyEventType.todayPointChanged);
  }

  isSystemOpen(): boolean {
    return this.record.isOpen;
  }

  /** True while a round is running. */
  isTimeStart(): boolean {
    // Undefined after the last round, which gives false. The start belongs to the round, the end
    // doesn't.
    const round = rounds[this.record.timeIndex];
    const now = sGTime.timestamp();
    return !!round && round.start <= now && now < round.end;
  }

  /**
   * The order of the checks decides which code is returned if several apply: a closed activity
   * comes first, then an earlier sign-up, then missing points.
   */
  checkCommit(): eSfyyError {
    const { isOpen, isCommited, totalPoint } = this.record;
    if (!isOpen) return eSfyyError.notOpen;
    if (isCommited) return eSfyyError.isCommited;
    return totalPoint < config.pointCondition ? eSfyyError.notEnoughPoint : eSfyyError.ok;
  }

  hasAnyThingTodo(): boolean {
    return this.checkCommit() === eSfyyError.ok;
  }

  /** For developers: gives all points of a day at once. */
  test(): void {
    // The usual limits apply: this fills up what is left of today, and does nothing outside a
    // round.
    this.addPoint(config.maxPointPerday);
  }

  /** Signs the player up. Saves his name and phone number, and reports them only with `mirawen_sfyy_signup`. */
  commit(
    playerName: string,
    phoneNumber: string,
  ): { errorCode: eSfyyError; rewardResult?: LocalRewardResult } {
    const errorCode = this.checkCommit();
    if (errorCode) return { errorCode };
    // The reward is chosen before it is paid, because paying can make the guardian active and so
    // change the choice.
    const rewardResult = this.localModel.getModule(LocalReward).takeRewardList(this.getReward());
    // From here on `checkCommit` refuses a second sign-up, until the next round resets the flag.
    Object.assign(this.record, { isCommited: true, playerName, phoneNumber });
    this.table.changed();
    sGGame.emit(sSfyyEventType.isCommitedChanged);
    sGAnalytics.reportAnalytics(sEventConfig.config.mirawen_sfyy_signup, {
      phone_number: phoneNumber,
      player_name: playerName,
      device_id: sGDevice.getLocalUuid(),
    });
    return { errorCode, rewardResult };
  }

  private getReward(): RewardList {
    const list = new RewardList();
    const guardians = this.localModel.getModule(LocalHomeManPackage).getHomeManDic();
    // A guardian without an entry counts as not active. A player who already has him gets card
    // points instead.
    if (guardians[config.homeManID]?.active) list.add(eRewardType.pullCardPoint, config.pullCardPoint);
    else list.add(eRewardType.homeMan, config.homeManID, 1);
    return list;
  }

  private checkSystemOpen(): void {
    const stage = this.localModel.getModule(LocalStage).getCurrentPassStageID();
    const canOpen = sClientConfig.config.sfyyEnabled && stage >= config.showStageCondition;
    // Once open, the activity ignores both conditions, so switching off the client setting doesn't
    // close it again.
    if (this.record.isOpen || !canOpen) return;
    this.record.isOpen = true;
    this.table.changed();
  }

  /** When a round ends, the points are reset, and the player can sign up for the next round. */
  private updateTimeIndex(): void {
    const now = sGTime.timestamp();
    // The first round that hasn't ended, even if it hasn't begun. With rounds 10 to 20 and 30 to
    // 40, time 25 gives index 1 while `isTimeStart` is still false, and time 45 gives -1, which
    // becomes 2.
    const running = rounds.findIndex(({ end }) => now < end);
    const timeIndex = running < 0 ? rounds.length : running;
    // This runs with every update. Without the return, the points would be cleared each time.
    if (timeIndex === this.record.timeIndex) return;
    Object.assign(this.record, { timeIndex, isCommited: false, totalPoint: 0, todayPoint: 0 });
    this.table.changed();
    sGGame.emit(sSfyyEventType.timeIndexChanged);
  }

  private addPoint(amount: number): void {
    const { record } = this;
    // With a daily limit of 100 and 90 points today, an amount of 20 gives 10. On a full day the
    // result is 0 and the next line returns.
    const gained = Math.min(amount, config.maxPointPerday - record.todayPoint);
    if (gained <= 0 || !record.isOpen || !this.isTimeStart()) return;
    record.todayPoint += gained;
    // The total stops at the required number, but the day still counts the full gain: with 300
    // required, 295 plus 10 gives 300, and today grows by 10.
    record.totalPoint = Math.min(config.pointCondition, record.totalPoint + gained);
    this.table.changed();
    sGGame.emit(sSfyyEventType.todayPointChanged);
    sGGame.emit(sSfyyEventType.totalPointChanged);
  }
}

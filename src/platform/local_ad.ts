import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { sLocalPlayerAdEvent } from './local_player_ad_event';
import { sThirdPlatformUtil } from './third_platform_util';

export class LocalPlayerAdRecord {
  oid = 0;
  /** Number of rewards for videos today. Videos that the setting `skipAd` leaves out count too. */
  rewardedVideoAdTimes = 0;
  /** Number of videos watched to the end. */
  totalTimes = 0;
  /** Number of videos watched to the end today. */
  todayAdTimes = 0;
}

const dailyLimit = 50000;

/** Counts the rewarded videos. */
export class LocalAd extends LocalModule {
  private readonly table = new SaveTable(this, 'playerAd', () => new LocalPlayerAdRecord());

  override stop(): void {
    sGGame.targetOff(this);
  }

  override dailyClear(): void {
    this.table.data.rewardedVideoAdTimes = 0;
    this.table.data.todayAdTimes = 0;
    this.table.changed();
  }

  get totalTimes(): number {
    return this.table.data.totalTimes;
  }

  get todayAdTimes(): number {
    return this.table.data.todayAdTimes;
  }

  canShowRewardedVideoAd(): boolean {
    return this.table.data.rewardedVideoAdTimes < dailyLimit && sThirdPlatformUtil.canShowRewardedVideoAd();
  }

  isRewardedVideoAdReady(): boolean {
    return this.canShowRewardedVideoAd() && sThirdPlatformUtil.isRewardedVideoAdReady();
  }

  addRewardedVideoAdShownCount(): void {
    this.table.data.rewardedVideoAdTimes++;
    this.table.changed();
    sGGame.emit(sLocalPlayerAdEvent.rewardedVideoAdTimesChanged, this.table.data.rewardedVideoAdTimes);
  }

  /** Counts a video that was watched to its end. Returns the total number. */
  onAdFinish(): number {
    this.table.data.totalTimes++;
    this.table.data.todayAdTimes++;
    this.table.changed();
    return this.table.data.totalTimes;
  }

  /** Reports how long a video was visible. */
  fixAdTime(seconds: number): void {
    sGGame.emit('fixAdTime', seconds);
  }
}

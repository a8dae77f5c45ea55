import { sEventConfig } from '../data/event_config';
import { director } from '../engine/director';
import { firstAnswer } from '../engine/first_answer';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGTime } from '../framework/g_time';
import { sGAudio } from '../ui/g_audio';
import { sGUI } from '../ui/g_ui';
import { ADManager } from './ad_manager';
import { sClientConfig } from './client_config';
import { FakeAdUI } from './fake_ad_ui';
import { sGAnalytics } from './ganalytics';
import { LocalAd } from './local_ad';
import { PlayDays } from './owners';
import { SkipAdUI } from './skip_ad_ui';
import { sThirdPlatformUtil } from './third_platform_util';
import { eShowRewardedVideoAdError } from './thirdplatform';
import { sVMAdEventType } from './vm_ad_event_type';

const busyKey = 'showRewardedVideoAd';
/** Seconds to wait until the host shows a video or reports an error. */
const patience = 20;
/** Larger counts are reported as this value. */
const largestReportedTimes = 200;

/** Plays rewarded videos, one at a time. The game and its sounds are paused during a video. */
export class VMAd extends GModule {
  /** Time when the video appeared, in milliseconds of the game clock. */
  private enterTime = 0;

  /** Loads a video before the player requests it. */
  preShowRewardedVideoAd(adUnit: string | undefined, comment: string): void {
    sThirdPlatformUtil.preShowRewardedVideoAd(adUnit);
    sGGame.emit(sVMAdEventType.preShowRewardedVideoAd, adUnit, comment);
  }

  /** `done` gets 0 if the player has earned the reward, or else an `eShowRewardedVideoAdError`. */
  showRewardedVideoAd(adUnit: string | undefined, comment: string, done: (code: number) => void): void {
    ADManager.ShouVideo(() => this.play(adUnit, comment, done));
  }

  private play(adUnit: string | undefined, comment: string, done: (code: number) => void): void {
    const localAd = sGGame.localModel.getModule(LocalAd);
    if (sClientConfig.config.skipAd) {
      localAd.addRewardedVideoAdShownCount();
      done(0);
      return;
    }
    this.report('adStart');
    // The host may never answer, and the player can't tap anything while waiting. A later video still gives its reward.
    const failed = firstAnswer(patience, eShowRewardedVideoAdError.notReady, (code) => {
      if (isShown) return;
      sGUI.closeLoading(busyKey);
      this.report('adFailed');
      done(code);
    });
    let isShown = false;
    const entered = () => {
      isShown = true;
      this.enter(adUnit, comment);
    };
    const left = (ended: boolean) => {
      this.leave(adUnit, comment, ended);
      if (!ended) {
        this.report('adNotFinished');
        done(eShowRewardedVideoAdError.notFinished);
        return;
      }
      const times = Math.min(localAd.onAdFinish(), largestReportedTimes);
      this.report('adFinished', { totalTimes: String(times) });
      localAd.addRewardedVideoAdShownCount();
      done(0);
    };
    sGUI.openLoading(busyKey, () => sThirdPlatformUtil.showRewardedVideoAd(adUnit, failed, entered, left));
  }

  private enter(adUnit: string | undefined, comment: string): void {
    director.pause();
    sGAudio.pause();
    this.enterTime = sGTime.timestamp();
    this.report('adLoaded');
    sGGame.emit(sVMAdEventType.startShowRewardedVideoAd, adUnit, comment);
  }

  private leave(adUnit: string | undefined, comment: string, ended: boolean): void {
    sGGame.localModel.getModule(LocalAd).fixAdTime((sGTime.timestamp() - this.enterTime) / 1000);
    director.resume();
    sGAudio.resume();
    sGUI.closeLoading(busyKey);
    sGGame.emit(sVMAdEventType.endShowRewardedVideoAd, adUnit, comment, ended);
  }

  private report(
    event: 'adStart' | 'adLoaded' | 'adFailed' | 'adFinished' | 'adNotFinished',
    params?: Record<string, string>,
  ): void {
    const days = sGGame.localModel.getModule(PlayDays).getPlayDayCountForReport();
    sGAnalytics.reportAnalytics(sEventConfig.config[event], { days, ...params });
  }

  /** Offers an alternative when no video is available. `done` gets whether the player has shared the game. */
  showSkipRewardedVideoAd(done: (ok: boolean) => void): void {
    sGUI.openDialogUI('prefabs/ui/jump_advertisement_message_box', (node) => {
      node?.getComponent(SkipAdUI)?.reset(done);
    });
  }

  /** Shows the game's own advertisement. */
  openFakeAdUI(closed?: () => void): void {
    sGUI.openDialogUI('prefabs/ui/fake_ad_ui', (node) => node?.getComponent(FakeAdUI)?.init(closed));
  }
}

import { director } from '../engine/director';
import { sGLog } from '../framework/g_log';
import { sGNode } from '../ui/g_node';
import { hostRuntimes } from './hosts/host_runtimes';
import { QuickGameAds } from './hosts/quick_game_ads';

/** The Android host calls `CallBack` after a rewarded video was watched. */
const hostGlobal = globalThis as { CallBack?: () => void };

/** Ads and pages of hosts that have their own. They don't go through `sThirdPlatformUtil`. */
class AdManager extends QuickGameAds {
  /**
   * Called before every rewarded video. Quick games and Android first play a video of their own. Other hosts call `watched`
   * at once.
   */
  ShouVideo(watched: () => void): void {
    if (hostRuntimes.androidActivity) {
      this.showVideoAd(watched);
      return;
    }
    switch (hostRuntimes.quickGame?.kind) {
      case 'oppo':
        this.oppoVideo(watched);
        break;
      case 'vivo':
        this.vivoVideo(watched);
        break;
      case 'huawei':
        this.createVideoAd(watched);
        break;
      default:
        watched();
    }
  }

  /** Shows an ad when the player changes the page of the main view. */
  ShouNative(): void {
    if (hostRuntimes.androidActivity) {
      this.ShowGG();
      return;
    }
    switch (hostRuntimes.quickGame?.kind) {
      case 'oppo':
        this.oppoNative();
        break;
      case 'vivo':
        this.vivoNative();
        break;
      case 'huawei':
        this.nativeLoad();
        break;
    }
  }

  ShowPrivacy(): void {
    if (hostRuntimes.androidActivity) hostRuntimes.androidActivity('Privacy');
    else this.openPrivacyPage();
  }

  ShowMoreGame(): void {
    hostRuntimes.androidActivity?.('MoreGame');
  }

  /** Opens the customer service. */
  KeFu(): void {
    hostRuntimes.androidActivity?.('KeFu');
  }

  ShowGG(): void {
    hostRuntimes.androidActivity?.('ShowChping');
  }

  ShouBanner(): void {}

  /** Plays a video of the Android host. */
  showVideoAd(watched: () => void): void {
    // Set before the request, because the host may answer at once. Only the first answer counts.
    hostGlobal.CallBack = () => {
      hostGlobal.CallBack = () => {};
      watched();
    };
    hostRuntimes.androidActivity?.('PlayVideo');
  }

  private openPrivacyPage(): void {
    sGNode.createNodeWithBundle('resources', 'Bg', (page) => {
      if (!page) {
        sGLog.error('the privacy page cannot be loaded');
        return;
      }
      const { scene } = director;
      // The launch screen also opens this page, before "main" exists.
      const main = scene?.getChildByName('main') ?? scene?.find('Canvas/main') ?? scene;
      // Above all open dialogs, because the settings dialog also opens this page.
      if (main) main.addChild(page, main.children.at(-1)?.zIndex);
      else page.destroy();
    });
  }
}

export const ADManager = new AdManager();

import { director } from '../engine/director';
import { sGLog } from '../framework/g_log';
import { sGNode } from '../ui/g_node';
import { hostRuntimes } from './hosts/host_runtimes';
import { QuickGameAds } from './hosts/quick_game_ads';

/** What the Android host calls once a rewarded video was watched. */
const hostGlobal = globalThis as { CallBack?: () => void };

/** The ads and pages of hosts that have their own, past the platform's facade. */
class AdManager extends QuickGameAds {
  /**
   * The gate before every rewarded video: quick games and Android play one of their own first. Everywhere else the
   * request passes straight on.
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

  /** An ad between two pages of the main screen. */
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

  /** Customer service. */
  KeFu(): void {
    hostRuntimes.androidActivity?.('KeFu');
  }

  ShowGG(): void {
    hostRuntimes.androidActivity?.('ShowChping');
  }

  ShouBanner(): void {}

  /** The video of the Android host. */
  showVideoAd(watched: () => void): void {
    // Ready before the request, for a host that answers at once; and spent by its first answer.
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
      // At the launch there is no main screen yet, but its policy leads here as well.
      const main = scene?.getChildByName('main') ?? scene?.find('Canvas/main') ?? scene;
      // Above all that stands there now: the settings, a dialog of the main screen, open this page as well.
      if (main) main.addChild(page, main.children.at(-1)?.zIndex);
      else page.destroy();
    });
  }
}

export const ADManager = new AdManager();

import { Component } from '../engine/component';
import { Animation } from '../engine/components/animation';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Sprite } from '../engine/components/sprite';
import { director } from '../engine/director';
import { firstAnswer } from '../engine/first_answer';
import type { Node } from '../engine/node';
import { sGViewModel } from '../framework/g_view_model';
import { sClientConfig } from '../platform/client_config';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { VMSplashAd } from '../platform/vm_splash_ad';
import { sGNode } from '../ui/g_node';
import { sGTask } from '../ui/g_task';
import { i18n } from '../ui/i18n';
import { LaunchUpdate } from './launch_update';
import { picturesShown } from './pictures_shown';
import { VMApp } from './vm_app';

/** Emitted by the director when the splash picture or, without one, the loading screen is ready. */
export const firstPictureReady = 'firstPictureReady';

/** Seconds in which the displayed progress grows automatically. */
const creepTime = 10;
/** Seconds after which the launch continues without the splash picture. */
const splashPatience = 5;
/** Seconds after which the launch continues without an ad. A visible ad is not cut off, because it pauses the game. */
const adPatience = 10;

/**
 * Shows the splash picture and the loading progress, and then opens the login view. That waits for the splash, the loading,
 * the privacy policy, the permissions and the splash ad.
 */
export class LaunchLoadingUI extends Component {
  /** Its child "Land23" has the full length of the bar. */
  loadingProcessBar!: ProgressBar;
  splash?: Sprite;
  /** Parent of the splash picture. Its clip shows and hides it. */
  splashRoot!: Node;
  phaseNameLabel!: Label;
  /** Set in builds that update their own files. See `LaunchUpdate`. */
  manifestUrl = '';

  splashHided = false;
  isPreloadCompleted = false;
  privatePolicyCompleted = false;
  permissionObtained = false;
  splashAdFinished = false;
  exited = false;
  /** Resolves when the splash picture or, without one, the loading screen is ready. */
  private firstPicture?: Promise<void>;
  private fileUpdate?: LaunchUpdate;

  override onEnable(): void {
    this.phaseNameLabel.text = '';
    this.loadingProcessBar.node.active = false;
    this.fileUpdate = LaunchUpdate.create(this.manifestUrl, this, () => this.startPreload());
    this.showSplash();
    if (!this.fileUpdate) this.startPreload();
    this.loadingProcessBar.node.active = true;
    const fullBar = this.loadingProcessBar.node.getChildByName('Land23');
    if (fullBar) {
      sGNode.updateWidgetImmediately(fullBar);
      this.loadingProcessBar.totalLength = fullBar.width;
    }
    this.loadingProcessBar.progress = 0;
  }

  override update(): void {
    const ready =
      this.splashHided &&
      this.isPreloadCompleted &&
      this.splashAdFinished &&
      this.privatePolicyCompleted &&
      this.permissionObtained;
    if (!ready || this.exited) return;
    this.exited = true;
    sThirdPlatformUtil.checkAppUpdate();
    sGViewModel.init();
    sGViewModel.getModule(VMApp).openLoginUI();
    sGNode.destoryNode(this.node);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  showPhase(text: string, progress: number): void {
    this.phaseNameLabel.text = text;
    this.loadingProcessBar.progress = progress;
  }

  /** While the splash is visible, loading continues, but the displayed progress and the end wait. */
  private showSplash(): void {
    const path = sClientConfig.config.splashIconPath;
    const animation = this.splashRoot.getComponent(Animation);
    const hasSplash = animation && this.splash && path && path !== 'null';
    this.splashRoot.active = !!hasSplash;
    if (!hasSplash) {
      this.splashEnded();
      this.firstPicture = picturesShown();
    } else {
      sGTask.progressDisplayPause = true;
      this.firstPicture = new Promise((ready) => {
        const begin = firstAnswer<Sprite | null>(splashPatience, null, (shown) => {
          ready();
          if (shown) void this.playSplash();
          else this.splashEnded();
        });
        sGNode.setSprite(this.splash!, path, begin, this);
      });
    }
    void this.firstPicture.then(() => director.emit(firstPictureReady));
  }

  /** The splash fades out when the pictures behind it are loaded. */
  private async playSplash(): Promise<void> {
    const grown = new Promise<void>((done) => sGNode.playAnimation(this.splashRoot, 0, done));
    await Promise.all([grown, picturesShown()]);
    if (this.isValid) sGNode.playAnimation(this.splashRoot, 1, () => this.splashEnded());
  }

  private splashEnded(): void {
    this.splashHided = true;
    this.splashRoot.active = false;
    sGTask.progressDisplayPause = false;
    this.fileUpdate?.checkApp();
  }

  private startPreload(): void {
    this.showPhase(i18n.t('loading.loginLoading'), 0);
    const app = sGViewModel.getModule(VMApp);
    // Loads the first visible picture before everything else.
    sGTask.addTask(() => this.firstPicture);
    sGTask.addWaitTask();
    app.appPreload(
      (part) => {
        this.loadingProcessBar.progress = part;
      },
      () => {
        this.isPreloadCompleted = true;
        app.openPrivatePolicyUI(() => {
          this.privatePolicyCompleted = true;
        });
      },
      creepTime,
    );
    sThirdPlatformUtil.requestPermission(() => {
      this.permissionObtained = true;
      const splashAd = sGViewModel.getModule(VMSplashAd);
      splashAd.init();
      const finished = firstAnswer(adPatience, false, () => {
        this.splashAdFinished = true;
      });
      splashAd.showSplashAd(finished);
    });
  }
}

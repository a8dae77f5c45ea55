import { sTipsConfig } from '../data/tips_config';
import { Component } from '../engine/component';
import type { Animation } from '../engine/components/animation';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Figure } from '../engine/figure/figure';
import type { Node } from '../engine/node';
import { tween } from '../engine/tween';
import { pickRandom } from '../framework/pick_random';
import type { PlaceAhead } from '../platform/owners';
import { sGNode } from '../ui/g_node';
import { type LoadTask, sGTask } from '../ui/g_task';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { picturesShown } from './pictures_shown';

/** Runs behind the cover. Returns tasks that must end before the cover closes. */
export type TaskSource = () => LoadTask[];

const enterClip = 'scene_loading_enter_anim';
const leaveClip = 'scene_loading_leave_anim';
const defaultMinTime = 3;
/** Distance of the character above the middle of the screen. */
export const runnerHeight = 60;
const roomForLand = 170;
/** Seconds in which the displayed progress grows automatically. */
const creepTime = 10;

/** The loading screen between two scenes, with a character, a tip and a progress bar. */
export class SceneLoadingUI extends Component {
  loadingProcessBar?: ProgressBar;
  /** Has the clips that open and close the cover. */
  animation?: Animation;
  tipLabel?: Label;
  skeleton?: Figure;
  /** One of these animations of the character is played. */
  skeletonAnimationArray: string[] = [];
  /** Parents of the background, and of everything in front of it. */
  backdrop?: Node;
  front?: Node;

  private passTime = 0;
  private keepMinTime = 0;
  private tasksWaiting = false;
  private taskDone = false;
  /** True while the pictures below the cover are still loading. */
  private isBlank = false;
  private isPlaceReady?: PlaceAhead['isReady'];
  private playLeaveAnim = false;
  private taskSource?: TaskSource;
  private completeCallback?: () => void;

  /** `minSeconds` is the minimum time that the screen is visible. 0 means 3 seconds. */
  init(taskSource?: TaskSource, onComplete?: () => void, minSeconds = 0): void {
    this.taskSource = taskSource;
    this.completeCallback = onComplete;
    this.keepMinTime = minSeconds || defaultMinTime;
    if (!this.animation) {
      this.startTasks();
      return;
    }
    this.animation.node.targetOff(this);
    this.animation.node.on('finished', this.clipFinished, this);
    // `init` may be called after the opening clip has ended.
    if (this.animation.current?.isOver) this.startTasks();
  }

  /** Shows the next place as background. Call it before the cover is added to the scene. */
  showAhead({ land, runner, isReady }: PlaceAhead): void {
    this.isPlaceReady = isReady;
    this.backdrop?.destroyAllChildren();
    this.backdrop?.addChild(land);
    // Moves the character down, to show more of the land.
    this.front!.y = -roomForLand;
    land.y = runnerHeight - roomForLand;
    if (runner) this.skeleton?.setData(runner);
    this.skeletonAnimationArray = [runner ? 'move' : 'walk'];
  }

  override onEnable(): void {
    if (this.loadingProcessBar) this.loadingProcessBar.progress = 0;
    this.animation?.play(enterClip);
    if (this.tipLabel) this.tipLabel.text = this.randomTip();
    if (this.skeletonAnimationArray.length) {
      this.skeleton?.setAnimation(0, pickRandom(this.skeletonAnimationArray)!, true);
    }
    sGUI.addCustomLoadingRef('sceneLoading');
  }

  override onDisable(): void {
    sGUI.subCustomLoadingRef('sceneLoading');
  }

  override update(dt: number): void {
    this.passTime += dt;
    if (this.tasksWaiting) this.startTasks();
    if (!this.taskDone || this.isBlank || this.playLeaveAnim || this.passTime <= this.keepMinTime) return;
    if (this.isPlaceReady?.() === false) return;
    this.playLeaveAnim = true;
    if (!this.animation?.play(leaveClip)) this.end();
  }

  private clipFinished(clip: string): void {
    if (clip === enterClip) this.startTasks();
    else if (clip === leaveClip) this.end();
  }

  private startTasks(): void {
    sGTask.progressDisplayPause = false;
    // The batch of a previous scene change may still be running.
    this.tasksWaiting = sGTask.isRunning;
    if (this.tasksWaiting) return;
    this.passTime = 0;
    const tasks = this.taskSource?.() ?? [];
    this.awaitPictures();
    const showProgress = (part: number) => {
      if (this.isValid && this.loadingProcessBar) this.loadingProcessBar.progress = part;
    };
    sGTask.startTask(
      tasks,
      showProgress,
      () => {
        this.taskDone = true;
      },
      creepTime,
    );
  }

  /** Waits until the pictures of the new scene are visible. */
  private awaitPictures(): void {
    this.isBlank = true;
    void picturesShown().then(() => {
      this.isBlank = false;
    });
  }

  private end(): void {
    const finish = () => {
      this.completeCallback?.();
      sGNode.destoryNode(this.node);
    };
    if (this.animation) finish();
    else tween(this.node).delay(1).fadeTo(0.2, 0).call(finish).start();
  }

  private randomTip(): string {
    return i18n.t(pickRandom(Object.values(sTipsConfig.getAll()))!.name);
  }
}

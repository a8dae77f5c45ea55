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

/** Does the work behind the cover, and answers what else must be loaded before the cover goes. */
export type TaskSource = () => LoadTask[];

const enterClip = 'scene_loading_enter_anim';
const leaveClip = 'scene_loading_leave_anim';
const defaultMinTime = 3;
/** How far above the middle of the screen the character stands. */
export const runnerHeight = 60;
const roomForLand = 170;
/** Seconds in which the shown progress creeps up. */
const creepTime = 10;

/** The cover over a change of scene: a character, a tip and a progress bar. */
export class SceneLoadingUI extends Component {
  loadingProcessBar?: ProgressBar;
  /** With the clips that bring the cover in and take it away. */
  animation?: Animation;
  tipLabel?: Label;
  skeleton?: Figure;
  /** The animations of the character to choose from. */
  skeletonAnimationArray: string[] = [];
  /** What is seen behind the character, and all before it. */
  backdrop?: Node;
  front?: Node;

  private passTime = 0;
  private keepMinTime = 0;
  private tasksWaiting = false;
  private taskDone = false;
  /** What lies below the cover has not all been drawn yet. */
  private isBlank = false;
  private playLeaveAnim = false;
  private taskSource?: TaskSource;
  private completeCallback?: () => void;

  /** `minSeconds` is how long the screen stays at least; 0 means 3 seconds. */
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
    // The tasks may arrive after the screen has come in.
    if (this.animation.current?.isOver) this.startTasks();
  }

  /** Shows the place that the player is going to. Call it before the cover enters the scene. */
  showAhead({ land, runner }: PlaceAhead): void {
    this.backdrop?.destroyAllChildren();
    this.backdrop?.addChild(land);
    // The farther down one walks, the more is seen of the land.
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
    this.playLeaveAnim = true;
    if (!this.animation?.play(leaveClip)) this.end();
  }

  private clipFinished(clip: string): void {
    if (clip === enterClip) this.startTasks();
    else if (clip === leaveClip) this.end();
  }

  private startTasks(): void {
    sGTask.progressDisplayPause = false;
    // The batch of an earlier scene change may still be running.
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

  /** A player should not enter a world that is still blank. */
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

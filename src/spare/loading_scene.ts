/*
 * Brings together two things that can come in either order: the opened loading screen and the
 * tasks to run on it. Both the callback of the opened screen and `startLoad` store their part and
 * call `tryStart`, which does nothing until both parts are there.
 */
import { Component } from '../engine/component';
import { SceneLoadingUI, type TaskSource } from '../shell/scene_loading_ui';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';

/** Opens the loading screen. `startLoad` can be called before or after it has opened. */
export class LoadingScene extends Component {
  private loadingUI?: SceneLoadingUI;
  private taskSource?: TaskSource;
  private completeCallback?: () => void;
  private minSeconds = 0;

  override onEnable(): void {
    sGUI.openStackUIWithBundle(
      'login',
      'prefabs/common/scene_loading',
      (node) => {
        // If the screen couldn't be opened, this stays undefined and the tasks don't start.
        this.loadingUI = node?.getComponent(SceneLoadingUI) ?? undefined;
        this.tryStart();
      },
      this,
    );
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  startLoad(taskSource: TaskSource, onComplete?: () => void, minSeconds = 0): void {
    // Stored because the screen may open later; `tryStart` then reads all three values.
    this.taskSource = taskSource;
    this.completeCallback = onComplete;
    this.minSeconds = minSeconds;
    this.tryStart();
  }

  private tryStart(): void {
    if (this.taskSource) this.loadingUI?.init(this.taskSource, this.completeCallback, this.minSeconds);
  }
}

import type { Prefab } from '../engine/assets';
import { Component } from '../engine/component';
import { sGHotUpdate } from '../framework/g_hot_update';
import { sGUI } from '../ui/g_ui';

/** Opens the launch loading screen over an animated background. */
export class LaunchScene extends Component {
  // These two are used until the bundle "game" is loaded.
  loadingPrefab!: Prefab;
  messageboxPrefab!: Prefab;
  launchAnimPrefab?: Prefab;

  override onEnable(): void {
    sGUI.resetPrefab(this.loadingPrefab, this.messageboxPrefab);
    const kind = sGHotUpdate.hotUpdateEnabled() ? 'with' : 'without';
    // The bundle is named, because after a return to this scene the default bundle is "game".
    sGUI.openStackUIWithBundleAndCompleteCallback(
      'resources',
      `prefabs/common/launch_loading_${kind}_hotupdate`,
      undefined,
      () => {
        if (this.launchAnimPrefab) sGUI.openSceneUI(this.launchAnimPrefab);
      },
      this,
    );
  }
}

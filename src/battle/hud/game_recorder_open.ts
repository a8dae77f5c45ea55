import { Component } from '../../engine/component';
import { enumPlatformType, sThirdPlatformUtil } from '../../platform/third_platform_util';
import { sGNode } from '../../ui/g_node';

/** Puts the button that records the screen into a battle, where the platform really can. A browser only says so. */
export class GameRecorderOpen extends Component {
  override onLoad(): void {
    const canRecord =
      sThirdPlatformUtil.platform === enumPlatformType.tt && sThirdPlatformUtil.hasGameRecorder();
    if (canRecord) sGNode.createNode('prefabs/ui/game_recorder', this.node, this);
  }
}

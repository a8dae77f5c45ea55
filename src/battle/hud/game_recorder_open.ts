import { Component } from '../../engine/component';
import { enumPlatformType, sThirdPlatformUtil } from '../../platform/third_platform_util';
import { sGNode } from '../../ui/g_node';

/** Adds the button that records the screen, but only on the "tt" platform. In a browser, `hasGameRecorder` is true without a recorder. */
export class GameRecorderOpen extends Component {
  override onLoad(): void {
    const canRecord =
      sThirdPlatformUtil.platform === enumPlatformType.tt && sThirdPlatformUtil.hasGameRecorder();
    if (canRecord) sGNode.createNode('prefabs/ui/game_recorder', this.node, this);
  }
}

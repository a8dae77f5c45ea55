import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { enumChannelType } from './common_channel_config';
import { sThirdPlatformUtil } from './third_platform_util';

/** Shows only the node that belongs to the channel of this build. */
export class ChannelNode extends Component {
  /** The channel of each node in `nodeArray`. */
  channelTypeArray: enumChannelType[] = [];
  nodeArray: Node[] = [];

  private readonly nodes = new Map<number, Node>();

  override onLoad(): void {
    this.channelTypeArray.forEach((channel, index) => {
      if (this.nodeArray[index]) this.nodes.set(channel, this.nodeArray[index]);
    });
  }

  override onEnable(): void {
    const shown = this.nodes.get(sThirdPlatformUtil.channelType) ?? this.nodes.get(enumChannelType.default);
    for (const node of this.nodes.values()) node.active = node === shown;
  }
}

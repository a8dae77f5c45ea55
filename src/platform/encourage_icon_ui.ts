import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { eEncourageType } from './encourage_type';

/** The icon that shows how an offer is paid: by a video or by sharing. Hidden for a free offer. */
export class EncourageIconUI extends Component {
  videoNode!: Node;
  shareNode!: Node;

  setEncourageType(type?: eEncourageType): void {
    this.videoNode.active = type === eEncourageType.rewardedVideoAd;
    this.shareNode.active = type === eEncourageType.share;
    this.node.active = this.videoNode.active || this.shareNode.active;
  }
}

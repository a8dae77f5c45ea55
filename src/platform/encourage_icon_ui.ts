import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { eEncourageType } from './encourage_type';

/** Shows how an offer is paid: a film for a video, an arrow for sharing, nothing for what is free. */
export class EncourageIconUI extends Component {
  videoNode!: Node;
  shareNode!: Node;

  setEncourageType(type?: eEncourageType): void {
    this.videoNode.active = type === eEncourageType.rewardedVideoAd;
    this.shareNode.active = type === eEncourageType.share;
    this.node.active = this.videoNode.active || this.shareNode.active;
  }
}

/*
 * Ends its node in one of two ways: with `anim` set, the clip's `finished` event does it and
 * `update` stays idle; otherwise `update` adds up time until it exceeds `timeout`.
 */
import { Component } from '../../engine/component';
import type { Animation } from '../../engine/components/animation';
import { sGNode } from '../g_node';

/** Destroys its node after a time, or when its animation ends. */
export class TimeOutDestory extends Component {
  anim: Animation | null = null;
  /** Seconds. Ignored if there is an animation. */
  timeout = 1;
  private passTime = 0;

  init(seconds: number): void {
    this.timeout = seconds;
    // If the node isn't active yet, `onEnable` starts the clip later.
    if (this.enabledInHierarchy) this.playClip();
  }

  override onEnable(): void {
    this.playClip();
  }

  override update(dt: number): void {
    if (this.anim) return;
    this.passTime += dt;
    if (this.passTime <= this.timeout) return;
    this.passTime = 0;
    this.end();
  }

  private playClip(): void {
    if (!this.anim) return;
    // Both `init` and `onEnable` can get here, so the old listener is removed first to keep a
    // single one.
    this.anim.node.off('finished', this.end, this);
    this.anim.node.on('finished', this.end, this);
    this.anim.play();
  }

  private end(): void {
    sGNode.destoryNode(this.node);
  }
}

import { Component } from '../engine/component';
import type { Animation } from '../engine/components/animation';
import { reportError } from '../engine/emitter';
import type { Node } from '../engine/node';
import { sGNode } from './g_node';

/** Covers the screen while the game is busy. The spinner appears after `waitingTime`. */
export class LoadingUI extends Component {
  /** Seconds until the spinner appears. */
  waitingTime = 1;
  /** Plays "load_anim". */
  anim: Animation | null = null;

  /** Replaces `waitingTime` until the cover closes. */
  private thisWait?: number;
  private waited = 0;
  private playing = false;
  private group: Node | null = null;
  private readyCallbacks: (() => void)[] = [];

  /** `callback` runs in the cover's next `update`. */
  addReadyCallback(callback: () => void): void {
    this.readyCallbacks.push(callback);
  }

  /** Sets the seconds until the spinner appears, for this time only. */
  waitFor(seconds: number): void {
    this.thisWait = seconds;
  }

  override onLoad(): void {
    this.group = this.node.getChildByName('group');
    this.showGroup(false);
    sGNode.updateWidgetImmediately(this.node);
  }

  override onEnable(): void {
    this.showGroup(false);
  }

  override update(dt: number): void {
    const callbacks = this.readyCallbacks;
    this.readyCallbacks = [];
    for (const callback of callbacks) {
      try {
        callback();
      } catch (error) {
        reportError('callback of the loading cover', error);
      }
    }
    if (this.playing) return;
    this.waited += dt;
    if (this.waited < (this.thisWait ?? this.waitingTime)) return;
    this.playing = true;
    this.showGroup(true);
    this.anim?.play('load_anim');
  }

  override onDisable(): void {
    this.waited = 0;
    this.playing = false;
    this.thisWait = undefined;
    this.readyCallbacks = [];
    this.showGroup(false);
  }

  private showGroup(visible: boolean): void {
    if (this.group) this.group.active = visible;
  }
}

/*
 * Shows a loading animation only after a delay. Enabling hides the child "group", then `update`
 * adds up the time until `waitingTime` is reached, shows the group and plays "load" once. The
 * first update after `setReadyCallback` also runs the callback, whether or not the animation has
 * started.
 */
import { Component } from '../engine/component';
import { Animation } from '../engine/components/animation';
import type { Node } from '../engine/node';
import { sGLog } from '../framework/g_log';
import { sGNode } from '../ui/g_node';

/** The old loading animation. The game uses `LoadingUI`. */
export class WaitingUI extends Component {
  private static current: Node | null = null;

  /**
   * Delay before the animation, in the unit of `dt`.
   */
  waitingTime = 1;
  private waited = 0;
  private playing = false;
  private group: Node | null = null;
  private ready: (() => void) | null = null;

  static open(): boolean {
    return false;
  }

  static close(): void {
    if (WaitingUI.current) sGNode.destoryNode(WaitingUI.current);
    WaitingUI.current = null;
  }

  setReadyCallback(callback: () => void): void {
    this.ready = callback;
  }

  override onEnable(): void {
    sGLog.debug('loading ui start!');
    this.group = this.node.getChildByName('group');
    if (this.group) this.group.active = false;
  }

  override update(dt: number): void {
    const { ready } = this;
    // Cleared before the call, so the callback runs once, and one that it registers itself is kept
    // for the next update.
    this.ready = null;
    ready?.();
    if (this.playing) return;
    this.waited += dt;
    if (this.waited < this.waitingTime) return;
    this.playing = true;
    sGLog.debug('loading ui play animation!');
    if (this.group) this.group.active = true;
    this.node.getComponent(Animation)?.play('load');
  }
}

import { Component } from '../../engine/component';
import { Animation } from '../../engine/components/animation';
import { sGNode } from '../g_node';

/** Plays clips one after another and then calls its callbacks. The clips must not loop. */
export class AnimPlayer extends Component {
  /** Null means the animation on the component's own node. */
  anim: Animation | null = null;
  /** Indexes in the animation's array of clips. If empty, the default clip is played. */
  animIndexArray: number[] = [];
  playOnLoad = false;
  autoDestroy = false;
  /** Called at the end of every sequence. */
  finishEvents: (() => void)[] = [];

  private nextAnimIndex = 0;
  private doneCallback?: () => void;

  init(doneCallback?: (() => void) | null, animIndexArray: number[] = [], playOnLoad = true): void {
    this.doneCallback = doneCallback ?? undefined;
    this.animIndexArray = animIndexArray;
    this.playOnLoad = playOnLoad;
  }

  /** The first argument is unused, so that this can be a click handler. `start` is an index of `animIndexArray`. */
  play(_event?: unknown, start: number | string = 0): void {
    this.anim ??= this.node.getComponent(Animation);
    this.nextAnimIndex = Number.parseInt(String(start), 10) || 0;
    this.step();
  }

  override onEnable(): void {
    this.anim ??= this.node.getComponent(Animation);
    if (this.playOnLoad) this.play();
  }

  override onDisable(): void {
    this.stopListening();
  }

  private step(): void {
    this.stopListening();
    const { anim } = this;
    const clip = this.nextClip();
    if (clip === undefined) {
      this.finish();
      return;
    }
    this.nextAnimIndex++;
    // If a clip is missing, the sequence must still end, because a battle may be waiting for it.
    if (!anim?.play(clip)) {
      this.step();
      return;
    }
    anim.node.once('finished', this.step, this);
  }

  /** Name of the next clip. Undefined at the end. */
  private nextClip(): string | undefined {
    const { animIndexArray, nextAnimIndex } = this;
    if (!animIndexArray.length) return nextAnimIndex ? undefined : this.anim?.defaultClip;
    if (nextAnimIndex >= animIndexArray.length) return undefined;
    const clips = this.anim?.clips ?? [];
    return (clips[animIndexArray[nextAnimIndex]] ?? clips[0])?.name ?? '';
  }

  private finish(): void {
    for (const event of this.finishEvents) event();
    const done = this.doneCallback;
    this.doneCallback = undefined;
    done?.();
    if (this.autoDestroy && this.node.isValid) sGNode.destoryNode(this.node);
  }

  private stopListening(): void {
    this.anim?.node.off('finished', this.step, this);
  }
}

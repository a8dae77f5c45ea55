import { Component } from '../../engine/component';
import { Animation } from '../../engine/components/animation';
import { sGNode } from '../g_node';

/** Plays clips one after another, then tells that it is done. Its clips must not repeat themselves. */
export class AnimPlayer extends Component {
  /** The animation of its own node when left out. */
  anim: Animation | null = null;
  /** Places in the animation's list of clips; when empty, its default clip is played. */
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

  /** The first argument is there for click handlers; the second is the place in the sequence to begin at. */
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
    // Without anything to play the sequence must still come to its end: a battle may be waiting for it.
    if (!anim?.play(clip)) {
      this.step();
      return;
    }
    anim.node.once('finished', this.step, this);
  }

  /** Name of the clip of this step, "" for the default one, nothing at the end. */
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

/*
 * Steps through a list of animation names, driven by the figure's complete listener. `init` only
 * stores the settings; `play`, called directly or from `onEnable` when `playOnLoad` is set, starts
 * at the first name. With `a` and `b`, both play once, then `b` loops and the callback runs.
 */
import { Component } from '../../engine/component';
import { Figure } from '../../engine/figure/figure';
import { sGNode } from '../g_node';

/** Plays animations of a figure one after another, and repeats the last one. */
export class SpinePlayer extends Component {
  animNameArray: string[] = [];
  /** Null means the figure on the component's own node. */
  skeleton: Figure | null = null;
  playOnLoad = false;

  private spinePath = '';
  private timeScale = 1;
  private doneCallback?: () => void;
  private nextAnimIndex = 0;
  private isLoading = false;

  /** If `spinePath` isn't empty, the figure is loaded first. */
  init(
    spinePath: string,
    animNameArray: string[],
    timeScale = 1,
    doneCallback?: (() => void) | null,
    playOnLoad = false,
  ): void {
    this.spinePath = spinePath;
    this.animNameArray = animNameArray;
    this.timeScale = timeScale;
    this.doneCallback = doneCallback ?? undefined;
    this.playOnLoad = playOnLoad;
  }

  play(): void {
    this.skeleton ??= this.node.getComponent(Figure);
    const { skeleton } = this;
    if (!skeleton) {
      this.finish();
      return;
    }
    this.nextAnimIndex = 0;
    skeleton.timeScale = this.timeScale;
    if (!this.spinePath) {
      this.begin();
      return;
    }
    // Loading disables and enables the figure's node, which may be this component's node.
    this.isLoading = true;
    sGNode.setSpine(skeleton, this.spinePath, undefined, undefined, (loaded) => {
      this.isLoading = false;
      // The component may have been destroyed while the figure was loading.
      if (!this.isValid) return;
      if (loaded) this.begin();
      else this.finish();
    });
  }

  override onEnable(): void {
    // Enabling that is caused by the load itself must not start another load.
    if (this.playOnLoad && !this.isLoading) this.play();
  }

  override onDisable(): void {
    // The disabling during a load is temporary, so the figure's listener and the pending load are
    // kept.
    if (this.isLoading && this.isValid) return;
    this.skeleton?.setCompleteListener(null);
    sGNode.targetOff(this);
  }

  private begin(): void {
    this.skeleton!.setCompleteListener(() => this.step());
    this.step();
  }

  private step(): void {
    const name = this.animNameArray[this.nextAnimIndex];
    // An empty name ends the sequence just like the end of the list.
    if (name) {
      this.nextAnimIndex++;
      this.skeleton!.setAnimation(0, name, false);
      return;
    }
    const last = this.animNameArray.at(-1);
    if (last) this.skeleton!.setAnimation(0, last, true);
    this.finish();
  }

  private finish(): void {
    this.skeleton?.setCompleteListener(null);
    const done = this.doneCallback;
    // Cleared before the call, so it runs once per `init`, and the callback may itself call `init`
    // with a new one.
    this.doneCallback = undefined;
    done?.();
  }
}

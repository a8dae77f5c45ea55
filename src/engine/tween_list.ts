import { reportError } from './emitter';

/** The part of a tween that the list uses. */
interface Running {
  target: object;
  /** True while the tween is in the list. Only `TweenList` sets it. */
  listed: boolean;
  stop(): void;
  /** Advances the tween. Returns false when it is over. */
  step(dt: number): boolean;
}

/** The running tweens, in the order in which they were started. */
export class TweenList {
  private list: Running[] = [];

  add(tween: Running): void {
    if (tween.listed) return;
    tween.listed = true;
    this.list.push(tween);
  }

  stopAll(target: object): void {
    for (const tween of this.list) if (tween.target === target) tween.stop();
  }

  /** Tweens that start during this call wait for the next frame. */
  step(dt: number): void {
    const count = this.list.length;
    let kept = 0;
    for (let i = 0; i < this.list.length; i++) {
      const tween = this.list[i];
      if (i >= count || this.advance(tween, dt)) this.list[kept++] = tween;
      else tween.listed = false;
    }
    this.list.length = kept;
  }

  /** A tween that throws is reported, and ends. */
  private advance(tween: Running, dt: number): boolean {
    try {
      return tween.step(dt);
    } catch (error) {
      reportError('tween', error);
      tween.stop();
      return false;
    }
  }
}

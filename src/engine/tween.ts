import { director } from './director';
import { type Easing, type EasingName, easingOf } from './easing';
import type { Vec2 } from './math';
import { Call, Chain, Curve, Delay, Move, Together, TweenRun, type TweenStep } from './tween_steps';

/** New values for the number fields of a target. */
export type TweenProps<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

/**
 * Changes a node, a component or any object over time:
 *
 *     tween(node).to(0.3, { scale: 1.2 }, 'backOut').delay(1).fadeTo(0.2, 0).call(done).start();
 *
 * A tween of a node or component pauses while that is inactive, and ends when it is destroyed.
 */
export class Tween<T extends object> {
  /** Functions that create the steps for each run, so that several tweens can share them. */
  private readonly steps: (() => TweenStep)[] = [];
  private run: TweenRun | null = null;
  private chain = chain([], 1);
  private ease: EasingName | Easing = 'linear';

  constructor(readonly target: T) {}

  /** Default easing of the steps that are added after this call. */
  easing(easing: EasingName | Easing): this {
    this.ease = easing;
    return this;
  }

  to(time: number, props: TweenProps<T>, easing?: EasingName | Easing): this {
    return this.move(time, props, false, easing);
  }

  /** Like `to`, but relative to the values at the start of the step. */
  by(time: number, props: TweenProps<T>, easing?: EasingName | Easing): this {
    return this.move(time, props, true, easing);
  }

  moveTo(time: number, x: number, y: number, easing?: EasingName | Easing): this {
    return this.to(time, { x, y } as unknown as TweenProps<T>, easing);
  }

  scaleTo(time: number, x: number, y = x, easing?: EasingName | Easing): this {
    return this.to(time, { scaleX: x, scaleY: y } as unknown as TweenProps<T>, easing);
  }

  fadeTo(time: number, opacity: number, easing?: EasingName | Easing): this {
    return this.to(time, { opacity } as unknown as TweenProps<T>, easing);
  }

  /** Moves along a cubic Bézier curve. `c1` and `c2` are its control points. */
  bezier(time: number, c1: Vec2, c2: Vec2, to: Vec2, easing?: EasingName | Easing): this {
    const ease = easingOf(easing ?? this.ease);
    return this.add(() => new Curve(time, c1, c2, to, ease));
  }

  delay(time: number): this {
    return this.add(() => new Delay(time));
  }

  call(callback: (target: T) => void): this {
    return this.add(() => new Call(callback));
  }

  /** Adds the steps of other tweens, one tween after the other. */
  sequence(...others: Tween<T>[]): this {
    for (const other of others) this.steps.push(...other.steps);
    return this;
  }

  /** Adds a step that runs other tweens at the same time. */
  parallel(...others: Tween<T>[]): this {
    const lists = others.map((other) => other.steps.slice());
    return this.add(() => new Together(lists.map((steps) => chain(steps, 1))));
  }

  /** Runs all steps so far, or those of another tween, this many times. */
  repeat(times: number, other?: Tween<T>): this {
    const steps = other ? other.steps.slice() : this.steps.splice(0);
    return this.add(() => chain(steps, times));
  }

  repeatForever(other?: Tween<T>): this {
    return this.repeat(Infinity, other);
  }

  get isRunning(): boolean {
    return this.run !== null;
  }

  /** Starts from the first step. This call changes nothing yet: the director updates all tweens once per frame. */
  start(): this {
    this.stop();
    this.run = new TweenRun(this.target);
    this.chain = chain(this.steps, 1);
    director.tweens.add(this);
    return this;
  }

  stop(): this {
    if (this.run) this.run.stopped = true;
    this.run = null;
    return this;
  }

  /** @internal True while the tween is in the list. Only `TweenList` sets it. */
  listed = false;

  /** @internal Returns false when the tween is over. */
  step(dt: number): boolean {
    const { run } = this;
    if (!run) return false;
    if (run.isHalted) {
      if (run.isOver) this.run = null;
      return !run.isOver;
    }
    run.passed += dt;
    const rest = this.chain.advance(run, run.passed);
    // A callback may have restarted the tween.
    if (this.run === run && (rest >= 0 || run.isOver)) this.run = null;
    return this.run !== null;
  }

  private move(time: number, props: TweenProps<T>, relative: boolean, easing?: EasingName | Easing): this {
    const ease = easingOf(easing ?? this.ease);
    return this.add(() => new Move(time, props as Record<string, number>, relative, ease));
  }

  private add(step: () => TweenStep): this {
    this.steps.push(step);
    return this;
  }
}

const chain = (steps: (() => TweenStep)[], rounds: number): Chain =>
  new Chain(
    steps.map((make) => make()),
    rounds,
  );

export function tween<T extends object>(target: T): Tween<T> {
  return new Tween(target);
}

/** Ends all tweens of a node, a component or another object. */
export function stopTweensOf(target: object): void {
  director.tweens.stopAll(target);
}

import { Component } from './component';
import { director } from './director';
import { type Easing, type EasingName, easingOf } from './easing';
import { reportError } from './emitter';
import type { Vec2 } from './math';
import { Node } from './node';

/** The fields of a target that are numbers, as a tween may move them. */
export type TweenProps<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

/**
 * One step of a tween. `advance` gets the seconds since the step began and answers the seconds that it did not
 * need (0 and more when it is done, negative while it runs), so that no time is lost between steps.
 */
interface Step {
  begin(target: any): void;
  advance(target: any, passed: number): number;
}

/** Follows numbers from where they are to where they shall be. */
class Move implements Step {
  private from: number[] = [];
  private to: number[] = [];
  private readonly names: string[];

  constructor(
    private readonly time: number,
    private readonly goals: Record<string, number>,
    private readonly relative: boolean,
    private readonly ease: Easing,
  ) {
    this.names = Object.keys(goals).filter((name) => goals[name] !== undefined);
  }

  begin(target: any): void {
    this.from = this.names.map((name) => target[name]);
    this.to = this.names.map((name, i) => this.goals[name] + (this.relative ? this.from[i] : 0));
  }

  advance(target: any, passed: number): number {
    const t = this.time > 0 ? Math.min(1, passed / this.time) : 1;
    const part = t === 1 ? 1 : this.ease(t);
    for (let i = 0; i < this.names.length; i++) {
      target[this.names[i]] = t === 1 ? this.to[i] : this.from[i] + (this.to[i] - this.from[i]) * part;
    }
    return passed - this.time;
  }
}

/** Moves a node along a cubic Bézier curve. */
class Curve implements Step {
  private from: Vec2 = { x: 0, y: 0 };

  constructor(
    private readonly time: number,
    private readonly c1: Vec2,
    private readonly c2: Vec2,
    private readonly to: Vec2,
    private readonly relative: boolean,
    private readonly ease: Easing,
  ) {}

  begin(target: Node): void {
    this.from = target.position;
  }

  advance(target: Node, passed: number): number {
    const t = this.ease(this.time > 0 ? Math.min(1, passed / this.time) : 1);
    const u = 1 - t;
    const { x, y } = this.from;
    const [ox, oy] = this.relative ? [x, y] : [0, 0];
    const at = (p0: number, p1: number, p2: number, p3: number): number =>
      u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    target.setPosition(
      at(x, this.c1.x + ox, this.c2.x + ox, this.to.x + ox),
      at(y, this.c1.y + oy, this.c2.y + oy, this.to.y + oy),
    );
    return passed - this.time;
  }
}

class Delay implements Step {
  constructor(private readonly time: number) {}
  begin(): void {}
  advance(_target: unknown, passed: number): number {
    return passed - this.time;
  }
}

class Call implements Step {
  constructor(private readonly callback: (target: any) => void) {}
  begin(): void {}
  advance(target: unknown, passed: number): number {
    try {
      this.callback(target);
    } catch (error) {
      reportError('call of a tween', error);
    }
    return passed;
  }
}

/** Set while a tween is stopped or started anew by one of its own calls. */
let halted = false;
let stepping: object | null = null;

/** Other steps one after another, once or several times. */
class Chain implements Step {
  private index = 0;
  private round = 0;
  private begun = false;
  private used = 0;

  constructor(
    private readonly steps: readonly Step[],
    private readonly rounds: number,
  ) {}

  begin(): void {
    this.index = 0;
    this.round = 0;
    this.begun = false;
    this.used = 0;
  }

  advance(target: unknown, passed: number): number {
    let idle = this.used;
    while (this.round < this.rounds) {
      while (this.index < this.steps.length) {
        const step = this.steps[this.index];
        if (!this.begun) step.begin(target);
        this.begun = true;
        const rest = step.advance(target, passed - this.used);
        if (halted) return -1;
        if (rest < -1e-9) return rest;
        this.used = passed - Math.max(0, rest);
        this.index++;
        this.begun = false;
      }
      this.index = 0;
      this.round++;
      // Steps without length would repeat for ever within one frame.
      if (this.rounds === Infinity && this.used === idle) return -1;
      idle = this.used;
    }
    return passed - this.used;
  }
}

/** All at the same time; done with the longest. */
class Together implements Step {
  private rests: number[] = [];

  constructor(private readonly steps: readonly Step[]) {}

  begin(target: unknown): void {
    this.rests = this.steps.map(() => -1);
    for (const step of this.steps) step.begin(target);
  }

  advance(target: unknown, passed: number): number {
    let rest = passed;
    this.steps.forEach((step, i) => {
      if (this.rests[i] < 0) {
        const left = step.advance(target, passed);
        if (left >= 0) this.rests[i] = passed - left;
        rest = Math.min(rest, left);
      } else rest = Math.min(rest, passed - this.rests[i]);
    });
    return rest;
  }
}

/**
 * Changes a node, a component or any object over time:
 *
 *     tween(node).to(0.3, { scale: 1.2 }, 'backOut').delay(1).fadeTo(0.2, 0).call(done).start();
 *
 * The tween of a node or component stands still while that is not active and ends when it is destroyed.
 */
export class Tween<T extends object> {
  private readonly steps: Step[] = [];
  private chain: Chain | null = null;
  private passed = 0;
  private ease: EasingName | Easing = 'linear';

  constructor(readonly target: T) {}

  /** Easing of the steps that are added after this one and name none. */
  easing(easing: EasingName | Easing): this {
    this.ease = easing;
    return this;
  }

  to(time: number, props: TweenProps<T>, easing?: EasingName | Easing): this {
    return this.add(new Move(time, props as Record<string, number>, false, easingOf(easing ?? this.ease)));
  }

  /** Like `to`, measured from where the target stands when the step begins. */
  by(time: number, props: TweenProps<T>, easing?: EasingName | Easing): this {
    return this.add(new Move(time, props as Record<string, number>, true, easingOf(easing ?? this.ease)));
  }

  moveTo(time: number, x: number, y: number, easing?: EasingName | Easing): this {
    return this.to(time, { x, y } as unknown as TweenProps<T>, easing);
  }

  moveBy(time: number, x: number, y: number, easing?: EasingName | Easing): this {
    return this.by(time, { x, y } as unknown as TweenProps<T>, easing);
  }

  scaleTo(time: number, x: number, y = x, easing?: EasingName | Easing): this {
    return this.to(time, { scaleX: x, scaleY: y } as unknown as TweenProps<T>, easing);
  }

  fadeTo(time: number, opacity: number, easing?: EasingName | Easing): this {
    return this.to(time, { opacity } as unknown as TweenProps<T>, easing);
  }

  /** Along a cubic Bézier curve with two control points. */
  bezier(time: number, c1: Vec2, c2: Vec2, to: Vec2, easing?: EasingName | Easing): this {
    return this.add(new Curve(time, c1, c2, to, false, easingOf(easing ?? this.ease)));
  }

  /** Like `bezier`, with all points measured from where the node stands when the step begins. */
  bezierBy(time: number, c1: Vec2, c2: Vec2, to: Vec2, easing?: EasingName | Easing): this {
    return this.add(new Curve(time, c1, c2, to, true, easingOf(easing ?? this.ease)));
  }

  delay(time: number): this {
    return this.add(new Delay(time));
  }

  call(callback: (target: T) => void): this {
    return this.add(new Call(callback));
  }

  /** The steps of other tweens, one tween after another. */
  sequence(...others: Tween<T>[]): this {
    for (const other of others) this.add(new Chain(other.steps.slice(), 1));
    return this;
  }

  /** The steps of other tweens, all tweens at once. */
  parallel(...others: Tween<T>[]): this {
    return this.add(new Together(others.map((other) => new Chain(other.steps.slice(), 1))));
  }

  /** Runs all steps so far, or those of another tween, this many times. */
  repeat(times: number, other?: Tween<T>): this {
    const steps = other ? other.steps.slice() : this.steps.splice(0);
    return this.add(new Chain(steps, times));
  }

  repeatForever(other?: Tween<T>): this {
    return this.repeat(Infinity, other);
  }

  get isRunning(): boolean {
    return this.chain !== null;
  }

  /** Runs from the first step. The first change is seen in the next frame. */
  start(): this {
    this.stop();
    this.chain = new Chain(this.steps, 1);
    this.chain.begin();
    this.passed = 0;
    director.tweens.add(this);
    return this;
  }

  stop(): this {
    this.chain = null;
    if (stepping === this) halted = true;
    return this;
  }

  /** @internal Stands in the director's list. */
  listed = false;

  /** @internal False when it is over. */
  step(dt: number): boolean {
    const chain = this.chain;
    if (!chain) return false;
    const owner = this.target instanceof Component ? this.target.node : this.target;
    if (owner instanceof Node) {
      if (!owner.isValid || !(this.target as unknown as Node).isValid) {
        this.chain = null;
        return false;
      }
      if (!owner.activeInHierarchy) return true;
    }
    this.passed += dt;
    stepping = this;
    halted = false;
    const rest = chain.advance(this.target, this.passed);
    stepping = null;
    if (rest >= 0 && this.chain === chain) this.chain = null;
    return this.chain !== null;
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }
}

export function tween<T extends object>(target: T): Tween<T> {
  return new Tween(target);
}

/** Ends all tweens of a node, a component or another object. */
export function stopTweensOf(target: object): void {
  director.tweens.stopAll(target);
}

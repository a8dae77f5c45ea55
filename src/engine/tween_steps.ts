import { Component } from './component';
import type { Easing } from './easing';
import { reportError } from './emitter';
import type { Vec2 } from './math';
import { Node } from './node';

/** One run of a tween, from its start to its end. */
export class TweenRun {
  /** Seconds since the start. */
  passed = 0;
  stopped = false;
  /** The target's node. Null for other objects. */
  private readonly node: Node | null;

  constructor(readonly target: any) {
    this.node = target instanceof Component ? target.node : target instanceof Node ? target : null;
  }

  get isOver(): boolean {
    return this.stopped || (this.node !== null && !(this.node.isValid && this.target.isValid));
  }

  /** True if the run is over, or paused because its node is hidden. */
  get isHalted(): boolean {
    return this.isOver || (this.node !== null && !this.node.activeInHierarchy);
  }
}

/**
 * One step of a tween. `advance` gets the seconds since the step began. It returns the seconds that are left over (0 or more) when
 * the step is done, so that the next step can use them. While the step runs, it returns a negative number.
 */
export interface TweenStep {
  begin(run: TweenRun): void;
  advance(run: TweenRun, passed: number): number;
}

/** Moves number fields from their current values to new ones. */
export class Move implements TweenStep {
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

  begin({ target }: TweenRun): void {
    this.from = this.names.map((name) => target[name]);
    this.to = this.names.map((name, i) => this.goals[name] + (this.relative ? this.from[i] : 0));
  }

  advance({ target }: TweenRun, passed: number): number {
    const t = this.time > 0 ? Math.min(1, passed / this.time) : 1;
    const part = t === 1 ? 1 : this.ease(t);
    for (let i = 0; i < this.names.length; i++) {
      target[this.names[i]] = t === 1 ? this.to[i] : this.from[i] + (this.to[i] - this.from[i]) * part;
    }
    return passed - this.time;
  }
}

/** Moves a node along a cubic Bézier curve. */
export class Curve implements TweenStep {
  private from: Vec2 = { x: 0, y: 0 };

  constructor(
    private readonly time: number,
    private readonly c1: Vec2,
    private readonly c2: Vec2,
    private readonly to: Vec2,
    private readonly ease: Easing,
  ) {}

  begin({ target }: TweenRun): void {
    this.from = target.position;
  }

  advance({ target }: TweenRun, passed: number): number {
    const t = this.ease(this.time > 0 ? Math.min(1, passed / this.time) : 1);
    const u = 1 - t;
    const { x, y } = this.from;
    const at = (p0: number, p1: number, p2: number, p3: number): number =>
      u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    const { c1, c2, to } = this;
    target.setPosition(at(x, c1.x, c2.x, to.x), at(y, c1.y, c2.y, to.y));
    return passed - this.time;
  }
}

export class Delay implements TweenStep {
  constructor(private readonly time: number) {}
  begin(): void {}
  advance(_run: TweenRun, passed: number): number {
    return passed - this.time;
  }
}

export class Call implements TweenStep {
  constructor(private readonly callback: (target: any) => void) {}
  begin(): void {}
  advance({ target }: TweenRun, passed: number): number {
    try {
      this.callback(target);
    } catch (error) {
      reportError('call of a tween', error);
    }
    return passed;
  }
}

/** Runs steps one after the other, once or several times. */
export class Chain implements TweenStep {
  private index = 0;
  private round = 0;
  private begun = false;
  private used = 0;

  constructor(
    private readonly steps: readonly TweenStep[],
    private readonly rounds: number,
  ) {}

  begin(): void {
    this.index = 0;
    this.round = 0;
    this.begun = false;
    this.used = 0;
  }

  advance(run: TweenRun, passed: number): number {
    let idle = this.used;
    while (this.round < this.rounds) {
      while (this.index < this.steps.length) {
        // A step may have called code that ends the tween or hides its node.
        if (run.isHalted) return -1;
        const step = this.steps[this.index];
        if (!this.begun) step.begin(run);
        this.begun = true;
        const rest = step.advance(run, passed - this.used);
        if (rest < -1e-9) return rest;
        this.used = passed - Math.max(0, rest);
        this.index++;
        this.begun = false;
      }
      this.index = 0;
      this.round++;
      // Steps of 0 seconds would repeat for ever within one frame.
      if (this.rounds === Infinity && this.used === idle) return -1;
      idle = this.used;
    }
    return passed - this.used;
  }
}

/** Runs steps at the same time. Done when the longest is done. */
export class Together implements TweenStep {
  private rests: number[] = [];

  constructor(private readonly steps: readonly TweenStep[]) {}

  begin(run: TweenRun): void {
    this.rests = this.steps.map(() => -1);
    for (const step of this.steps) step.begin(run);
  }

  advance(run: TweenRun, passed: number): number {
    let rest = passed;
    this.steps.forEach((step, i) => {
      if (this.rests[i] < 0) {
        const left = step.advance(run, passed);
        if (left >= 0) this.rests[i] = passed - left;
        rest = Math.min(rest, left);
      } else rest = Math.min(rest, passed - this.rests[i]);
    });
    return rest;
  }
}

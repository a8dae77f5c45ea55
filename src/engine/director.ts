import { Change } from './change';
import type { Component } from './component';
import { Emitter, reportError } from './emitter';
import { event } from './event';
import { host } from './host';
import type { Node } from './node';
import { PhaseList } from './phase_list';
import { type ScreenFit, screen } from './screen';
import { TweenList } from './tween_list';

/** The director's own events; the game adds others by name. */
export const directorEvent = {
  beforeSceneLoading: event<[scene: string]>('director_beforeSceneLoading'),
  beforeSceneLaunch: event<[scene: string]>('director_beforeSceneLaunch'),
  afterSceneLaunch: event<[scene: string]>('director_afterSceneLaunch'),
  beforeUpdate: event<[dt: number]>('director_beforeUpdate'),
  afterUpdate: event<[dt: number]>('director_afterUpdate'),
  /** A finger goes down, wherever it is; comes before the nodes hear of it. */
  fingerDown: event('director_fingerDown'),
} as const;

type Phase = 'update' | 'animate' | 'lateUpdate' | 'settle';

/** Makes the root node of a scene. */
export type SceneMaker = () => Node;
/** Finds a scene by name, now or later; nothing when there is none. */
export type SceneLoader = (name: string, done: (make: SceneMaker | null) => void) => void;

/** Milliseconds of work in a frame after which what can wait should: a finger must not wait for it. */
const LONG_FRAME = 25;

/** Runs the scene and its frames, and carries the events that belong to nobody else. */
export class Director extends Emitter {
  scene: Node | null = null;
  sceneName = '';
  /** Frames a second that the host should aim at: 30 or 60. */
  frameRate = 60;
  /** Seconds of all frames so far. */
  totalTime = 0;
  frames = 0;
  /** Draw calls of the last picture; the host counts them. */
  drawCalls = 0;
  /** @internal Nodes whose look has changed; only kept while a picture follows them. */
  changedNodes: Node[] | null = null;
  /** Whether there is a picture at all: without one nobody needs what only pleases the eye. */
  get isWatched(): boolean {
    return this.changedNodes !== null;
  }
  /** What is still seen though it has been switched off, see `linger`. */
  lingering: Node | null = null;
  /** @internal Tells the picture that a node is gone for good. */
  onForget: ((node: Node) => void) | null = null;
  /** @internal */
  readonly tweens = new TweenList();
  /** How scenes are found by name. */
  sceneLoader: SceneLoader = (_name, done) => done(null);
  /** Called when the game ends itself. */
  onEnd: (() => void) | null = null;
  /** Runs first in every frame: touches that have not been heard yet. */
  beforeFrame: (() => void) | null = null;
  /** Runs last in every frame: the picture. */
  render: (() => void) | null = null;

  private phases: Record<Phase, PhaseList> = {
    update: new PhaseList(),
    animate: new PhaseList(),
    lateUpdate: new PhaseList(),
    settle: new PhaseList(),
  };
  private leftovers: (() => void)[] = [];
  private pauses = false;
  private ended = false;
  private loading = false;
  private frameStart = 0;
  /** A long frame leaves its picture to the next one. */
  private owesPicture = false;
  /** Seconds of frames that only drew, or changed the scene: the next update brings them. */
  private unspent = 0;
  /** Whether this frame has done something of what could wait. */
  private hasGivenTurn = false;
  private launching = false;
  private nextLaunch: { name: string; run: () => void } | null = null;
  /** The old scene is gone, the new one not there yet. */
  private isBetweenScenes = false;
  /** No frame of the scene has run yet. */
  private hasNewScene = false;

  // --- scenes -----------------------------------------------------------------------------------------------

  /** Loads and runs a scene. Refused (false) while another one is being loaded. */
  loadScene(name: string, launched?: () => void): boolean {
    this.finishChange();
    if (this.loading || this.nextLaunch || this.ended) return false;
    this.loading = true;
    this.emit(directorEvent.beforeSceneLoading, name);
    this.sceneLoader(name, (make) => {
      this.loading = false;
      if (!make) {
        reportError(`scene "${name}"`, new Error('there is no such scene'));
        return;
      }
      const run = (): void => {
        this.runScene(make, name);
        launched?.();
      };
      // Asked for by a scene that is still starting: that one starts completely first. And what a finger has set off
      // is over before the scene changes: all at once would take too long for a slow phone.
      if (this.launching || this.isWatched) this.nextLaunch = { name, run };
      else run();
    });
    return true;
  }

  preloadScene(name: string, done?: (ok: boolean) => void): void {
    this.sceneLoader(name, (make) => done?.(!!make));
  }

  /** Destroys the running scene completely, then starts the new one. */
  runScene(make: SceneMaker, name = ''): void {
    this.launching = true;
    try {
      if (!this.isBetweenScenes) this.takeDown(name);
      this.sweep();
      this.isBetweenScenes = false;
      const next = make();
      this.scene = next;
      this.sceneName = name || next.name;
      screen.place(next);
      next.changed(Change.children);
      next.setInScene(true);
      this.emit(directorEvent.afterSceneLaunch, name);
    } finally {
      this.launching = false;
    }
    this.launchNext();
  }

  private takeDown(nextName: string): void {
    this.isBetweenScenes = true;
    this.emit(directorEvent.beforeSceneLaunch, nextName);
    const old = this.scene;
    this.scene = null;
    this.lingering = null;
    old?.destroy();
  }

  /** One step on the way to the next scene. The last picture stays until that stands. */
  private changeScene({ name }: { name: string }): void {
    if (!this.scene && !this.leftovers.length) {
      this.launchNext();
      return;
    }
    this.launching = true;
    try {
      if (this.scene) this.takeDown(name);
      else this.sweep();
    } finally {
      this.launching = false;
    }
  }

  /** For who needs the next scene now, such as an answer of the network that comes between two frames. */
  finishChange(): void {
    if (!this.launching) this.launchNext();
  }

  private launchNext(): void {
    const launch = this.nextLaunch;
    this.nextLaunch = null;
    launch?.run();
  }

  /** Lays the design on the window, and the scene with it. Emits "screen-resized". */
  fitScreen(fit: ScreenFit): void {
    screen.fit(fit);
    if (this.scene) screen.place(this.scene);
    this.emit('screen-resized');
  }

  // --- the loop ---------------------------------------------------------------------------------------------

  /** Frames stand still; promises and wall-clock timers go on. */
  pause(): void {
    this.pauses = true;
  }

  resume(): void {
    this.pauses = false;
  }

  get isPaused(): boolean {
    return this.pauses;
  }

  end(): void {
    if (this.ended) return;
    this.ended = true;
    this.onEnd?.();
  }

  get isEnded(): boolean {
    return this.ended;
  }

  /** One frame of `dt` seconds. The host never counts time spent hidden or paused. */
  step(dt: number): void {
    if (this.pauses || this.ended) return;
    this.startClock();
    this.unspent += dt;
    if (this.owesPicture) {
      this.draw();
      return;
    }
    if (this.nextLaunch) {
      this.changeScene(this.nextLaunch);
      this.hasNewScene = !this.nextLaunch;
      return;
    }
    // However long a scene was in the making, it begins now: else a cover's entrance would be over, and what it is to
    // hide there, before anybody has seen it.
    const seconds = this.hasNewScene ? Math.min(dt, 1 / this.frameRate) : this.unspent;
    this.hasNewScene = false;
    this.unspent = 0;
    this.advance(seconds);
    if (this.isLate) this.owesPicture = true;
    else this.draw();
  }

  /** @internal Begins work between two frames; refused while there is no scene that could do it. */
  beginTurn(): boolean {
    if (this.pauses || this.ended || this.launching || this.nextLaunch) return false;
    this.startClock();
    return true;
  }

  private startClock(): void {
    this.frameStart = host.ticks();
    this.hasGivenTurn = false;
  }

  private draw(): void {
    this.owesPicture = false;
    this.render?.();
  }

  private advance(dt: number): void {
    this.frames++;
    this.totalTime += dt;
    this.beforeFrame?.();
    this.emit(directorEvent.beforeUpdate, dt);
    this.run('update', (c) => {
      if (!c.started) {
        c.started = true;
        c.start?.();
      }
      if (c.live) c.stepTimers(dt);
      if (c.live) c.update?.(dt);
    });
    this.run('animate', (c) => c.animate!(dt));
    this.tweens.step(dt);
    this.run('lateUpdate', (c) => {
      // What came during this frame's updates starts in the next one.
      if (c.started || !c.start) c.lateUpdate!(dt);
    });
    this.emit(directorEvent.afterUpdate, dt);
    this.sweep();
    this.settle();
  }

  /** Alignment and layouts depend on each other, so what has moved others is looked at again. */
  private settle(): void {
    for (let round = 0; round < 3; round++) {
      let moved = false;
      this.run('settle', (c) => {
        if (c.settle!() === true) moved = true;
      });
      if (!moved) return;
    }
  }

  private run(phase: Phase, visit: (component: Component) => void): void {
    this.phases[phase].run((component) => {
      try {
        visit(component);
      } catch (error) {
        reportError(`${component.constructor.name}.${phase}`, error);
      }
    });
  }

  /** This frame has taken long already: whoever builds many things leaves the rest to the next one. */
  get isLate(): boolean {
    return host.ticks() - this.frameStart > LONG_FRAME;
  }

  /** @internal Whether something that could wait has its turn: in each frame one thing has, however late it is. */
  takeTurn(): boolean {
    if (this.hasGivenTurn && this.isLate) return false;
    this.hasGivenTurn = true;
    return true;
  }

  /** How many components are updated in a frame. */
  get componentCount(): number {
    return this.phases.update.size;
  }

  /**
   * Goes on showing a node that has just been switched off, as it was and behind its neighbours, until what takes its
   * place is there. Another node, or null, ends that.
   */
  linger(node: Node | null): void {
    if (node === this.lingering) return;
    this.lingering?.parent?.changed(Change.children);
    node?.parent?.changed(Change.children);
    this.lingering = node;
  }

  /** @internal Work for the end of the frame. */
  afterFrame(work: () => void): void {
    this.leftovers.push(work);
  }

  private sweep(): void {
    while (this.leftovers.length) {
      const work = this.leftovers;
      this.leftovers = [];
      for (const each of work) each();
    }
  }

  /** @internal For a component that has got its first timer. */
  addToUpdate(component: Component): void {
    this.phases.update.add(component);
  }

  /** @internal */
  addComponent(component: Component): void {
    if (component.update || component.hasTimers || (component.start && !component.started)) {
      this.phases.update.add(component);
    }
    if (component.animate) this.phases.animate.add(component);
    if (component.lateUpdate) this.phases.lateUpdate.add(component);
    if (component.settle) this.phases.settle.add(component);
  }

  /** @internal */
  removeComponent(component: Component): void {
    this.phases.update.remove(component);
    if (component.animate) this.phases.animate.remove(component);
    if (component.lateUpdate) this.phases.lateUpdate.remove(component);
    if (component.settle) this.phases.settle.remove(component);
  }

  /** @internal */
  forget(node: Node): void {
    this.onForget?.(node);
  }
}

export const director = new Director();

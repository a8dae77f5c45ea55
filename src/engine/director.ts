import { Change } from './change';
import type { Component } from './component';
import { Emitter, reportError } from './emitter';
import { event } from './event';
import { host } from './host';
import type { Node } from './node';
import { PhaseList } from './phase_list';
import { type ScreenFit, screen } from './screen';
import { TweenList } from './tween_list';

/** Events of the engine, emitted on the director. */
export const directorEvent = {
  beforeSceneLoading: event<[scene: string]>('director_beforeSceneLoading'),
  beforeSceneLaunch: event<[scene: string]>('director_beforeSceneLaunch'),
  afterSceneLaunch: event<[scene: string]>('director_afterSceneLaunch'),
  beforeUpdate: event<[dt: number]>('director_beforeUpdate'),
  afterUpdate: event<[dt: number]>('director_afterUpdate'),
  /** A touch has started anywhere. Emitted before the nodes get the touch. */
  fingerDown: event('director_fingerDown'),
} as const;

type Phase = 'update' | 'animate' | 'lateUpdate' | 'settle';

/** Creates the root node of a scene. */
export type SceneMaker = () => Node;
/** Finds a scene by name, and passes null if there is none. */
export type SceneLoader = (name: string, done: (make: SceneMaker | null) => void) => void;

/** Milliseconds. After a longer frame, drawing and delayed callbacks wait for the next one, so that touches aren't late. */
const LONG_FRAME = 25;

/** Runs the scene and its frames, and emits the events of the engine and the application. */
export class Director extends Emitter {
  scene: Node | null = null;
  sceneName = '';
  /** Frames per second, 30 or 60. The host follows it. */
  frameRate = 60;
  /** Sum of the seconds of all frames. */
  totalTime = 0;
  frames = 0;
  /** Draw calls of the last frame. Set by the host. */
  drawCalls = 0;
  /** @internal Nodes that must be drawn again. Null if nothing is drawn, as in most tests. */
  changedNodes: Node[] | null = null;
  /** False if nothing is drawn, as in most tests. Then pure decoration can be left out. */
  get isWatched(): boolean {
    return this.changedNodes !== null;
  }
  /** A node that is still drawn although it is inactive. See `linger`. */
  lingering: Node | null = null;
  /** @internal Called when a node is destroyed. */
  onForget: ((node: Node) => void) | null = null;
  /** @internal */
  readonly tweens = new TweenList();
  sceneLoader: SceneLoader = (_name, done) => done(null);
  /** Called when `end()` ends the game. */
  onEnd: (() => void) | null = null;
  /** Runs at the start of each frame, for waiting touches. */
  beforeFrame: (() => void) | null = null;
  /** Draws the scene at the end of a frame. */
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
  /** True after a long frame, whose picture is drawn in the next frame. */
  private owesPicture = false;
  /** Seconds of frames without an update. The next update gets them as well. */
  private unspent = 0;
  /** True if `takeTurn` has already returned true in this frame. */
  private hasGivenTurn = false;
  private launching = false;
  private nextLaunch: { name: string; run: () => void } | null = null;
  /** True after the old scene was removed, until the new one is created. */
  private isBetweenScenes = false;
  /** True until the first frame of a scene. */
  private hasNewScene = false;

  // --- scenes -----------------------------------------------------------------------------------------------

  /** Loads and runs a scene. Returns false, and does nothing, while another one is loading. */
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
      // A scene that is still starting must finish first. With a picture, the change waits for the next frame, because
      // the touch that caused it has already used this one.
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

  /**
   * One step of a change of scene. The first frame removes the old scene, the second runs its `onDestroy` handlers, and the third
   * creates the new one. The last picture stays in between.
   */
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

  /** Finishes a change of scene immediately, for example for a network answer between two frames. */
  finishChange(): void {
    if (!this.launching) this.launchNext();
  }

  private launchNext(): void {
    const launch = this.nextLaunch;
    this.nextLaunch = null;
    launch?.run();
  }

  /** Fits the screen and the scene into the window. Emits "screen-resized". */
  fitScreen(fit: ScreenFit): void {
    screen.fit(fit);
    if (this.scene) screen.place(this.scene);
    this.emit('screen-resized');
  }

  // --- the loop ---------------------------------------------------------------------------------------------

  /** Stops the frames. Promises and the host's timers still run. */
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

  /** Runs a frame. `dt` is the seconds since the last one, without the time in which the game was hidden or paused. */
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
    // The first frame of a scene doesn't get the time that the scene needed to start. Otherwise its entrance animation
    // would be over before it is seen.
    const seconds = this.hasNewScene ? Math.min(dt, 1 / this.frameRate) : this.unspent;
    this.hasNewScene = false;
    this.unspent = 0;
    this.advance(seconds);
    if (this.isLate) this.owesPicture = true;
    else this.draw();
  }

  /** @internal Call this before work between two frames. Returns false if paused or ended, or while the scene changes. */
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
      // Components that were added during this frame start in the next one.
      if (c.started || !c.start) c.lateUpdate!(dt);
    });
    this.emit(directorEvent.afterUpdate, dt);
    this.sweep();
    this.settle();
  }

  /** Runs up to three times, because alignment and layouts depend on each other. */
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

  /** True if this frame has already taken long. Code that creates many nodes should then continue in the next frame. */
  get isLate(): boolean {
    return host.ticks() - this.frameStart > LONG_FRAME;
  }

  /** @internal Returns true if a delayed callback can run now. In a late frame, only the first call returns true. */
  takeTurn(): boolean {
    if (this.hasGivenTurn && this.isLate) return false;
    this.hasGivenTurn = true;
    return true;
  }

  get componentCount(): number {
    return this.phases.update.size;
  }

  /**
   * Still draws a node that was just made inactive, behind its siblings, until its replacement is ready. Another node, or
   * null, ends it.
   */
  linger(node: Node | null): void {
    if (node === this.lingering) return;
    this.lingering?.parent?.changed(Change.children);
    node?.parent?.changed(Change.children);
    this.lingering = node;
  }

  /** True if the node and its active descendants are drawn. After a late frame, some wait for the next one. */
  hasDrawn(node: Node): boolean {
    if (!this.isWatched) return true;
    return !!node.view && node.children.every((child) => !child.active || this.hasDrawn(child));
  }

  /** @internal Runs `work` at the end of the frame. */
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

  /** @internal Called when an active component gets a timer. */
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

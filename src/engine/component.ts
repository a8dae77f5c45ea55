import { director } from './director';
import type { Node } from './node';
import { type Timer, Timers } from './timers';

/**
 * Behaviour of a node. Subclasses implement the handlers that they need. Set the fields before the node enters the scene,
 * because no handler runs before that.
 */
export abstract class Component {
  node!: Node;
  /** False after the component or its node was destroyed. */
  isValid = true;

  /** Runs once, when the node is first active in the running scene, even if the component is disabled. */
  onLoad?(): void;
  /** Runs each time the component becomes active in the scene. */
  onEnable?(): void;
  /** Runs once, before the first update. */
  start?(): void;
  /** Runs every frame. */
  update?(dt: number): void;
  /** Runs after all updates. Figures, clips and tweens move here. */
  animate?(dt: number): void;
  /** Runs after all animations have moved. */
  lateUpdate?(dt: number): void;
  /**
   * Runs at the end of the frame, for alignment and layouts. Return true if sizes or positions have changed. Then all `settle`
   * handlers run again, but at most three times in a frame.
   */
  settle?(): unknown;
  /** Runs each time the component stops being active in the scene. */
  onDisable?(): void;
  /** Runs once at the end of the frame in which it was destroyed. Skipped if `onLoad` never ran. */
  onDestroy?(): void;

  /** @internal Runs when the component is added to a node, also outside the scene. */
  attached?(): void;
  /** @internal Runs when the node's size has changed. */
  resized?(): void;

  /** @internal */ loaded = false;
  /** @internal */ live = false;
  /** @internal */ started = false;
  private isEnabled = true;
  private timers?: Timers;

  get enabled(): boolean {
    return this.isEnabled;
  }

  set enabled(value: boolean) {
    if (this.isEnabled === value) return;
    this.isEnabled = value;
    if (this.node) this.node.refreshComponent(this);
  }

  /** True if the component is enabled and its node is active in the scene. */
  get enabledInHierarchy(): boolean {
    return this.live;
  }

  getComponent<T extends Component>(type: ComponentClass<T>): T | null {
    return this.node.getComponent(type);
  }

  /** Calls back every `interval` seconds, `repeat` more times after the first call. Pauses while disabled. */
  schedule(callback: (dt: number) => void, interval = 0, repeat = Infinity, delay = interval): void {
    this.timers ??= new Timers(this);
    this.timers.add(callback, interval, repeat, delay);
    if (this.live) director.addToUpdate(this);
  }

  scheduleOnce(callback: (dt: number) => void, delay = 0): void {
    this.schedule(callback, 0, 0, delay);
  }

  /**
   * Runs the callback immediately. If this frame has already taken long, runs it in a later frame instead. Replaces an
   * earlier call with the same callback that is still waiting.
   */
  scheduleSoon(callback: () => void): void {
    this.unschedule(callback);
    if (!director.isLate) {
      callback.call(this);
      return;
    }
    this.scheduleOnce(callback);
    const { frames } = director;
    this.timers!.putOff(callback, () => director.frames > frames && director.takeTurn());
  }

  /** True while a callback of `scheduleSoon` still waits. */
  get isBehind(): boolean {
    return this.live && !!this.timers?.hasPutOff;
  }

  unschedule(callback: Timer['callback']): void {
    this.timers?.remove(callback);
  }

  unscheduleAllCallbacks(): void {
    this.timers?.clear();
  }

  /** @internal */
  get hasTimers(): boolean {
    return this.timers !== undefined;
  }

  /** @internal */
  stepTimers(dt: number): void {
    this.timers?.step(dt);
  }

  /** Removes the component from its node. */
  destroy(): void {
    if (this.isValid) this.node.removeComponent(this);
  }
}

export type ComponentClass<T extends Component = Component> = abstract new (...args: any[]) => T;
export type ConcreteComponentClass<T extends Component = Component> = new () => T;

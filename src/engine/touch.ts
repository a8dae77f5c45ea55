import { BlockInput } from './components/block_input';
import { Mask } from './components/mask';
import { director, directorEvent } from './director';
import { host } from './host';
import type { Vec2 } from './math';
import type { Node } from './node';
import { screen } from './screen';

/**
 * Touch events of nodes, with a `TouchEvent` as argument. Each event first goes from the scene's root down to the touched node
 * as "capture-touch-start" and so on, then up again as "touch-start" and so on.
 */
export const touchEvent = {
  start: 'touch-start',
  move: 'touch-move',
  end: 'touch-end',
  cancel: 'touch-cancel',
} as const;

/** Milliseconds. A second tap on the same spot within this time is a double tap. */
const doubleTap = 400;
/** Largest distance between the two taps of a double tap, in units. */
const doubleTapReach = 50;
/** Largest distance between two quick taps on one place, in units. */
const placeReach = 80;

const names = Object.values(touchEvent);
const heard = [...names, ...names.map((name) => `capture-${name}`), 'click', 'mouse-wheel'];

/** One finger or mouse button, from its start to its end. All events of a touch share one object. */
export class TouchEvent {
  /** Positions are on the screen, in units. */
  readonly start: Vec2;
  readonly position: Vec2;
  /** Position at the event before this one. */
  readonly previous: Vec2;
  private stopped = false;
  private taker: Node | null = null;

  constructor(
    readonly id: number,
    /** The node on which the touch started. */
    readonly target: Node,
    position: Vec2,
    /** The nodes from the scene's root to the target, when the touch started. */
    private readonly path: readonly Node[],
  ) {
    this.start = { ...position };
    this.position = { ...position };
    this.previous = { ...position };
  }

  get scene(): Node {
    return this.path[0];
  }

  /** The dialog in which the touch started, or the scene. */
  get layer(): Node {
    return this.path.find(blockerOf) ?? this.scene;
  }

  /** Distance from the event before this one. */
  get movement(): Vec2 {
    return { x: this.position.x - this.previous.x, y: this.position.y - this.previous.y };
  }

  /** Stops this event: no other node gets it. */
  stop(): void {
    this.stopped = true;
  }

  /** From now on only `node` gets the events of this touch, as "capture-" events. The others get "touch-cancel". */
  takeOver(node: Node): void {
    const former = this.taker;
    if (former === node) return;
    this.taker = node;
    this.stopped = true;
    const losers = former ? [former] : [...this.path].reverse();
    for (const each of losers) {
      if (each === node) continue;
      tell(each, `capture-${touchEvent.cancel}`, this);
      if (!former) tell(each, touchEvent.cancel, this);
    }
  }

  /** @internal */
  moveTo(x: number, y: number): void {
    this.previous.x = this.position.x;
    this.previous.y = this.position.y;
    this.position.x = x;
    this.position.y = y;
  }

  /** @internal */
  dispatch(name: string): void {
    this.stopped = false;
    if (this.taker) {
      tell(this.taker, `capture-${name}`, this);
      return;
    }
    for (const node of this.path) {
      tell(node, `capture-${name}`, this);
      if (this.stopped) return;
    }
    for (let i = this.path.length - 1; i >= 0; i--) {
      const node = this.path[i];
      tell(node, name, this);
      if (this.stopped || blockerOf(node)) return;
    }
  }
}

/** A turn of the mouse wheel: units to the right and down. Goes from the node below the pointer up to the root. */
export interface WheelEvent {
  dx: number;
  dy: number;
  position: Vec2;
  stop(): void;
}

/**
 * Gets the touches from the host, in units, and delivers them to the nodes at the start of the next frame. The end of a touch, with
 * all events before it, is delivered immediately, because browsers open a keyboard or another page only during that event.
 */
class Touches {
  private fingers = new Map<number, TouchEvent>();
  private waiting: (() => void)[] = [];
  private lastTap?: { finger: TouchEvent; layer: Node; time: number };
  /** The last series of quick taps, also of those that hit no node. Times in milliseconds. */
  private readonly run = { taps: [] as (Vec2 & { time: number })[], heard: -Infinity, stamp: -Infinity };

  /**
   * When the current series of quick taps first hit the button of the last tap, or a place near that tap. A value of
   * `host.ticks()`. The current time if there is no series.
   */
  get tappingSince(): number {
    const now = host.ticks();
    const finger = this.lastTap?.finger;
    if (!finger || now - this.run.heard > doubleTap) return now;
    const { start, target } = finger;
    const first = this.run.taps.find(
      (tap) => Math.hypot(tap.x - start.x, tap.y - start.y) <= placeReach || target.hits(tap),
    );
    return first?.time ?? now;
  }

  /** `stamp` is the real time of the touch in milliseconds, of any clock. A busy page gets the event late. */
  begin(id: number, x: number, y: number, stamp = host.ticks()): void {
    const time = host.ticks();
    if (stamp - this.run.stamp > doubleTap) this.run.taps = [];
    this.run.taps.push({ x, y, time });
    if (!director.isPaused) this.waiting.push(() => this.start(id, x, y, time));
  }

  move(id: number, x: number, y: number): void {
    this.waiting.push(() => {
      const finger = this.fingers.get(id);
      if (!finger || (finger.position.x === x && finger.position.y === y)) return;
      finger.moveTo(x, y);
      finger.dispatch(touchEvent.move);
    });
  }

  end(id: number, x: number, y: number, stamp = host.ticks()): void {
    const time = host.ticks();
    this.run.heard = time;
    this.run.stamp = stamp;
    this.waiting.push(() => {
      const finger = this.fingers.get(id);
      if (!finger) return;
      this.fingers.delete(id);
      finger.moveTo(x, y);
      this.lastTap = { finger, layer: finger.layer, time };
      finger.dispatch(touchEvent.end);
    });
    if (director.beginTurn()) this.deliver();
  }

  /** Ends a touch without a tap, for example when a phone call comes in. */
  cancel(id: number): void {
    this.waiting.push(() => this.lose(id));
  }

  /** Also cancels touches that wait for the next frame. */
  cancelAll(): void {
    this.waiting.push(() => {
      for (const id of this.fingers.keys()) this.lose(id);
    });
  }

  wheel(x: number, y: number, dx: number, dy: number): void {
    this.waiting.push(() => {
      let stopped = false;
      const stop = (): void => {
        stopped = true;
      };
      let node = nodeAt({ x, y });
      for (; node && !stopped; node = node.parent)
        tell(node, 'mouse-wheel', { dx, dy, position: { x, y }, stop });
    });
  }

  /** @internal */
  deliver = (): void => {
    const now = this.waiting;
    if (!now.length) return;
    this.waiting = [];
    for (const each of now) each();
  };

  private start(id: number, x: number, y: number, time: number): void {
    director.emit(directorEvent.fingerDown);
    // The end of an earlier touch with this id never came, or its scene is gone.
    this.lose(id);
    if (!screen.multiTouch && [...this.fingers.values()].some((f) => f.target.activeInHierarchy)) return;
    const target = nodeAt({ x, y });
    if (!target) return;
    const path: Node[] = [];
    for (let node: Node | null = target; node; node = node.parent) path.unshift(node);
    const finger = new TouchEvent(id, target, { x, y }, path);
    if (this.isMeantForAnother(finger, time)) return;
    this.fingers.set(id, finger);
    finger.dispatch(touchEvent.start);
  }

  private lose(id: number): void {
    const finger = this.fingers.get(id);
    this.fingers.delete(id);
    finger?.dispatch(touchEvent.cancel);
  }

  /** True for the second tap of a double tap, if the first one has opened or closed a dialog, or removed a button there. */
  private isMeantForAnother({ scene, layer, start, target }: TouchEvent, time: number): boolean {
    const { lastTap: last } = this;
    if (last?.finger.scene !== scene || time - last.time > doubleTap) return false;
    const { position, target: before } = last.finger;
    if (Math.hypot(start.x - position.x, start.y - position.y) >= doubleTapReach) return false;
    // A list may have created its buttons again. They have the same names.
    return last.layer !== layer || (!before.activeInHierarchy && before.name !== target.name);
  }
}

export const touches = new Touches();
director.beforeFrame = touches.deliver;

/** The topmost node at a point of the screen that listens to touches or blocks them. */
export function nodeAt(point: Vec2, root: Node | null = director.scene): Node | null {
  if (!root?.active) return null;
  // The visible page is already inactive, and the new one is not visible yet.
  if (director.lingering && root === director.lingering.parent) return null;
  const mask = root.getComponent(Mask);
  if (mask?.enabled && !mask.inverted && !root.hits(point)) return null;
  for (let i = root.children.length - 1; i >= 0; i--) {
    const found = nodeAt(point, root.children[i]);
    if (found) return found;
  }
  const blocker = blockerOf(root);
  if (!blocker && !heard.some((name) => root.hasListener(name))) return null;
  return root.hits(point) && !blocker?.hole?.hits(point) ? root : null;
}

function blockerOf(node: Node): BlockInput | null {
  const blocker = node.getComponent(BlockInput);
  return blocker?.enabled ? blocker : null;
}

function tell(node: Node, name: string, event: unknown): void {
  if (node.activeInHierarchy) node.emit(name, event);
}

import { BlockInput } from './components/block_input';
import { Mask } from './components/mask';
import { director, directorEvent } from './director';
import { host } from './host';
import type { Vec2 } from './math';
import type { Node } from './node';
import { screen } from './screen';

/**
 * What a finger tells nodes, with a `TouchEvent` as argument. Each event first goes down from the scene's root to
 * the touched node as "capture-touch-start" and so on, then up from there as "touch-start" and so on.
 */
export const touchEvent = {
  start: 'touch-start',
  move: 'touch-move',
  end: 'touch-end',
  cancel: 'touch-cancel',
} as const;

/** Milliseconds in which a second tap on the same spot belongs to the first one … */
const doubleTap = 400;
/** … and how far apart the two may be. */
const doubleTapReach = 50;

const names = Object.values(touchEvent);
const heard = [...names, ...names.map((name) => `capture-${name}`), 'click', 'mouse-wheel'];

/** One finger (or mouse button) on the screen, from its start to its end: the same object in all its events. */
export class TouchEvent {
  /** Places are on the screen, in the world's units. */
  readonly start: Vec2;
  readonly position: Vec2;
  /** Where the finger was at the event before this one. */
  readonly previous: Vec2;
  private stopped = false;
  private taker: Node | null = null;

  constructor(
    readonly id: number,
    /** The node that the finger went down on. */
    readonly target: Node,
    position: Vec2,
    /** From the scene's root to the target, as it was at the start. */
    private readonly path: readonly Node[],
  ) {
    this.start = { ...position };
    this.position = { ...position };
    this.previous = { ...position };
  }

  get scene(): Node {
    return this.path[0];
  }

  /** The dialog that the finger went down in, or else the scene. */
  get layer(): Node {
    return this.path.find(blockerOf) ?? this.scene;
  }

  /** Movement since the event before this one. */
  get movement(): Vec2 {
    return { x: this.position.x - this.previous.x, y: this.position.y - this.previous.y };
  }

  /** No further node hears of this one event. */
  stop(): void {
    this.stopped = true;
  }

  /** From now on only `node` hears of this finger, in "capture-" events; the others get "touch-cancel". */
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

/** A turn of the mouse wheel, in units right and down; goes up from the node below the pointer. */
export interface WheelEvent {
  dx: number;
  dy: number;
  position: Vec2;
  stop(): void;
}

/**
 * Fingers come in here, in units of the world, and reach the nodes at the beginning of the next frame. Only the end of
 * a touch, and what came before it, does so at once: a browser opens its keyboard, or another page, for nothing else.
 */
class Touches {
  private fingers = new Map<number, TouchEvent>();
  private waiting: (() => void)[] = [];
  private lastTap?: { finger: TouchEvent; layer: Node; time: number };
  /** The last run of quick taps, with those that reached nobody: its beginning, and when a finger last left. */
  private readonly run = { began: 0, heard: -Infinity, stamp: -Infinity };

  /** Since when the player has been tapping without a pause, in the host's ticks; now, if he is not. */
  get tappingSince(): number {
    const now = host.ticks();
    return now - this.run.heard > doubleTap ? now : this.run.began;
  }

  /** `stamp` tells when the finger really came, in milliseconds of any clock: a busy page hears of it late. */
  begin(id: number, x: number, y: number, stamp = host.ticks()): void {
    const time = host.ticks();
    if (stamp - this.run.stamp > doubleTap) this.run.began = time;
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

  /** The finger was lost: a call came in, or it left the window. */
  cancel(id: number): void {
    this.waiting.push(() => {
      const finger = this.fingers.get(id);
      this.fingers.delete(id);
      finger?.dispatch(touchEvent.cancel);
    });
  }

  cancelAll(): void {
    for (const id of this.fingers.keys()) this.cancel(id);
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
    // Its end was never told, or it went down in a scene that is gone.
    this.fingers.get(id)?.dispatch(touchEvent.cancel);
    this.fingers.delete(id);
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

  /** The second half of a double tap whose first half has changed what lies there: a dialog, or a button. */
  private isMeantForAnother({ scene, layer, start, target }: TouchEvent, time: number): boolean {
    const { lastTap: last } = this;
    if (last?.finger.scene !== scene || time - last.time > doubleTap) return false;
    const { position, target: before } = last.finger;
    if (Math.hypot(start.x - position.x, start.y - position.y) >= doubleTapReach) return false;
    // A list may make its buttons anew: those have the same names.
    return last.layer !== layer || (!before.activeInHierarchy && before.name !== target.name);
  }
}

export const touches = new Touches();
director.beforeFrame = touches.deliver;

/** The topmost node at a place of the screen that listens to touches or blocks them. */
export function nodeAt(point: Vec2, root: Node | null = director.scene): Node | null {
  if (!root?.active) return null;
  // What is seen there is gone, and what takes its place cannot be seen yet.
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

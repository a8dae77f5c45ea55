import { Component } from '../component';
import { clamp, type Vec2 } from '../math';
import type { Node } from '../node';
import type { TouchEvent, WheelEvent } from '../touch';
import { ScrollArea } from './scroll_area';

export const scrollEvent = {
  /** A touch starts to move the content. */
  began: 'scroll-began',
  scrolling: 'scrolling',
  /** The content has stopped. */
  ended: 'scroll-ended',
} as const;

/** Units that a touch must move before it scrolls. */
const threshold = 7;
const bounceTime = 0.35;

type Axis = 'x' | 'y';

interface Journey {
  from: Vec2;
  to: Vec2;
  time: number;
  passed: number;
  eased: boolean;
}

/**
 * Scrolls its content within the view, which is the content's parent. It also takes over a drag that starts on a button inside.
 * Emits `scrollEvent`s on its node, with itself as argument.
 */
export class ScrollView extends Component {
  content!: Node;
  horizontal = false;
  vertical = true;
  /** The content can be dragged beyond its ends, and springs back. */
  elastic = true;
  /** After a quick drag, the content keeps moving and slows down. */
  inertia = true;
  /** 0 to 1. Larger values stop the content sooner. */
  brake = 0.5;
  /** Called when a touch starts or moves. Return true to ignore the event. */
  ignores: ((event: TouchEvent) => boolean) | null = null;

  private readonly area = new ScrollArea(this);
  private finger: TouchEvent | null = null;
  private dragging = false;
  private speed: Vec2 = { x: 0, y: 0 };
  private dragged: Vec2 = { x: 0, y: 0 };
  private journey: Journey | null = null;
  /** The view's upper left corner before its size changes. */
  private corner: Vec2 = { x: 0, y: 0 };

  /** The node through which the content is seen. */
  get view(): Node {
    return this.content?.parent ?? this.node;
  }

  get isScrolling(): boolean {
    return this.dragging || this.journey !== null || this.speed.x !== 0 || this.speed.y !== 0;
  }

  /** Distances by which the content is scrolled to the right and down. */
  get scrollOffset(): Vec2 {
    return this.area.offsetAt(this.content.position);
  }

  get maxScrollOffset(): Vec2 {
    return this.area.maxOffset;
  }

  scrollToOffset(offset: Vec2, time = 0, eased = true): void {
    const max = this.maxScrollOffset;
    const at = this.scrollOffset;
    const to = this.area.positionAt({
      x: this.horizontal ? clamp(offset.x, 0, max.x) : at.x,
      y: this.vertical ? clamp(offset.y, 0, max.y) : at.y,
    });
    this.travel(to, time, eased);
  }

  scrollToTop(time = 0): void {
    this.scrollToOffset({ ...this.scrollOffset, y: 0 }, time);
  }
  scrollToBottom(time = 0): void {
    this.scrollToOffset({ ...this.scrollOffset, y: Infinity }, time);
  }
  scrollToLeft(time = 0): void {
    this.scrollToOffset({ ...this.scrollOffset, x: 0 }, time);
  }
  scrollToRight(time = 0): void {
    this.scrollToOffset({ ...this.scrollOffset, x: Infinity }, time);
  }

  /** Stops the content at its current position. */
  stop(): void {
    const moved = this.journey !== null || this.speed.x !== 0 || this.speed.y !== 0;
    this.journey = null;
    this.speed = { x: 0, y: 0 };
    if (moved && !this.dragging) this.node.emit(scrollEvent.ended, this);
  }

  /** Starts to drag with a touch from its current position. */
  beginDrag(event: TouchEvent): void {
    if (this.dragging) return;
    this.finger = event;
    this.dragging = true;
    this.journey = null;
    this.speed = { x: 0, y: 0 };
    event.takeOver(this.node);
    this.node.emit(scrollEvent.began, this);
  }

  /** Ends the drag, as if the finger had been lifted. */
  endDrag(): void {
    this.finger = null;
    if (!this.dragging) return;
    this.dragging = false;
    this.letGo(this.speed);
  }

  override onLoad(): void {
    this.node.on('capture-touch-start', this.touched, this);
    this.node.on('capture-touch-move', this.moved, this);
    this.node.on('capture-touch-end', this.lifted, this);
    this.node.on('capture-touch-cancel', this.lifted, this);
    this.node.on('mouse-wheel', this.wheeled, this);
    this.corner = this.area.corner;
    this.view.on('size-changed', this.viewResized, this);
    this.content.on('size-changed', this.keepInside, this);
  }

  override onDisable(): void {
    this.finger = null;
    this.dragging = false;
    this.journey = null;
    this.speed = { x: 0, y: 0 };
  }

  override update(dt: number): void {
    if (this.dragging) this.measureSpeed(dt);
    else if (this.journey) this.follow(this.journey, dt);
    else if (this.speed.x || this.speed.y) this.glide(dt);
  }

  /** Called after a drag. The content springs back, keeps moving or stops. */
  protected letGo(speed: Vec2): void {
    const home = this.area.within(this.content.position);
    if (home.x !== this.content.x || home.y !== this.content.y) this.travel(home, bounceTime, true);
    else if (this.inertia && Math.hypot(speed.x, speed.y) > 60) this.speed = speed;
    else {
      this.speed = { x: 0, y: 0 };
      this.node.emit(scrollEvent.ended, this);
    }
  }

  /** Moves the content to a position, in `time` seconds. */
  protected travel(to: Vec2, time: number, eased: boolean): void {
    this.speed = { x: 0, y: 0 };
    this.journey = null;
    if (time > 0) {
      this.journey = { from: this.content.position, to, time, passed: 0, eased };
      return;
    }
    this.put(to);
    this.node.emit(scrollEvent.ended, this);
  }

  // --- fingers ----------------------------------------------------------------------------------------------

  private touched(event: TouchEvent): void {
    if (!this.live || this.finger || this.ignores?.(event)) return;
    this.finger = event;
    // A touch stops the moving content.
    if (this.journey || this.speed.x || this.speed.y) this.stop();
  }

  private moved(event: TouchEvent): void {
    if (!this.live || event !== this.finger || this.ignores?.(event)) return;
    if (!this.dragging) {
      const x = event.position.x - event.start.x;
      const y = event.position.y - event.start.y;
      if (Math.hypot(x, y) <= threshold || !this.owns(event, Math.abs(x) > Math.abs(y) ? 'x' : 'y')) return;
      this.beginDrag(event);
      this.dragged = { x: 0, y: 0 };
      return;
    }
    this.drag(event);
  }

  private lifted(event: TouchEvent): void {
    if (event === this.finger) this.endDrag();
  }

  private wheeled(event: WheelEvent): void {
    if (!this.scrolls('x') && !this.scrolls('y')) return;
    event.stop();
    this.turnWheel(event.dx, event.dy);
  }

  /** Scrolls by units to the right and down. */
  protected turnWheel(dx: number, dy: number): void {
    const { x, y } = this.scrollOffset;
    this.scrollToOffset(this.vertical ? { x, y: y + dy } : { x: x + dx + dy, y });
  }

  private scrolls(axis: Axis): boolean {
    return this.live && (axis === 'x' ? this.horizontal : this.vertical) && this.maxScrollOffset[axis] > 0;
  }

  /** True if this is the innermost scroll view below the touch that scrolls along the axis. */
  private owns(event: TouchEvent, axis: Axis): boolean {
    if (!this.scrolls(axis)) return false;
    for (let node: Node | null = event.target; node && node !== this.node; node = node.parent) {
      if (node.getComponent(ScrollView)?.scrolls(axis)) return false;
    }
    return true;
  }

  private drag(event: TouchEvent): void {
    const now = this.view.screenToLocal(event.position);
    const last = this.view.screenToLocal(event.previous);
    const to = this.content.position;
    for (const axis of axes) {
      if (!this.scrolls(axis)) continue;
      const step = now[axis] - last[axis];
      const outside = this.area.within(to)[axis] !== to[axis];
      to[axis] += outside ? step / 2 : step;
      this.dragged[axis] += step;
    }
    this.put(this.elastic ? to : this.area.within(to));
  }

  private measureSpeed(dt: number): void {
    if (dt <= 0) return;
    for (const axis of axes) {
      this.speed[axis] = this.speed[axis] * 0.4 + (this.dragged[axis] / dt) * 0.6;
      this.dragged[axis] = 0;
    }
  }

  // --- movement ---------------------------------------------------------------------------------------------

  private follow(journey: Journey, dt: number): void {
    journey.passed += dt;
    const t = Math.min(1, journey.passed / journey.time);
    const part = journey.eased ? 1 - (1 - t) ** 3 : t;
    this.put({
      x: journey.from.x + (journey.to.x - journey.from.x) * part,
      y: journey.from.y + (journey.to.y - journey.from.y) * part,
    });
    // A listener may have stopped the movement or started another one.
    if (t < 1 || this.journey !== journey) return;
    this.journey = null;
    this.node.emit(scrollEvent.ended, this);
  }

  /** Moves the content after a quick drag. Beyond an end it slows down quickly, and then springs back. */
  private glide(dt: number): void {
    const to = this.content.position;
    to.x += this.speed.x * dt;
    to.y += this.speed.y * dt;
    const home = this.area.within(to);
    const outside = home.x !== to.x || home.y !== to.y;
    const kept = Math.exp(-dt * (outside ? 25 : 1 + this.brake * 6));
    this.speed.x *= kept;
    this.speed.y *= kept;
    this.put(this.elastic ? to : home);
    // A listener may have stopped the movement.
    if (!this.speed.x && !this.speed.y) return;
    const slow = outside ? 200 : 20;
    if ((outside && !this.elastic) || Math.hypot(this.speed.x, this.speed.y) < slow) {
      this.letGo({ x: 0, y: 0 });
    }
  }

  private put(to: Vec2): void {
    if (to.x === this.content.x && to.y === this.content.y) return;
    this.content.setPosition(to.x, to.y);
    this.node.emit(scrollEvent.scrolling, this);
  }

  /** Keeps the same part of the content in the upper left corner. */
  private viewResized(): void {
    const former = this.corner;
    this.corner = this.area.corner;
    const { x, y } = this.content;
    this.content.setPosition(
      this.horizontal ? x + this.corner.x - former.x : x,
      this.vertical ? y + this.corner.y - former.y : y,
    );
    this.keepInside();
  }

  /** Scrolls back if the content has become shorter. */
  private keepInside(): void {
    if (!this.isScrolling) this.put(this.area.within(this.content.position));
  }
}

const axes: Axis[] = ['x', 'y'];

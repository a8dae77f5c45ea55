import { Component } from '../component';
import { clamp, type Vec2 } from '../math';
import type { Node } from '../node';
import type { TouchEvent, WheelEvent } from '../touch';
import { ScrollArea } from './scroll_area';

export const scrollEvent = {
  /** A finger has begun to move the content. */
  began: 'scroll-began',
  scrolling: 'scrolling',
  /** All movement is over. */
  ended: 'scroll-ended',
} as const;

/** A finger must move this far before it scrolls. */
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
 * Lets a finger move its content within the view (the content's parent). It takes over a drag that began on a
 * button inside. Emits `scrollEvent`s on its node, with itself as argument.
 */
export class ScrollView extends Component {
  content!: Node;
  horizontal = false;
  vertical = true;
  /** The content gives way beyond its ends and springs back. */
  elastic = true;
  /** The content runs on after a quick drag. */
  inertia = true;
  /** How soon it comes to rest, 0 to 1. */
  brake = 0.5;
  /** Asked at the start and at each movement of a finger; true leaves the event to others. */
  ignores: ((event: TouchEvent) => boolean) | null = null;

  private readonly area = new ScrollArea(this);
  private finger: TouchEvent | null = null;
  private dragging = false;
  private speed: Vec2 = { x: 0, y: 0 };
  private dragged: Vec2 = { x: 0, y: 0 };
  private journey: Journey | null = null;
  /** Upper left corner of the view, in its own space, as the content last knew it. */
  private corner: Vec2 = { x: 0, y: 0 };

  /** The node whose rectangle shows the content. */
  get view(): Node {
    return this.content?.parent ?? this.node;
  }

  get isScrolling(): boolean {
    return this.dragging || this.journey !== null || this.speed.x !== 0 || this.speed.y !== 0;
  }

  /** How far the content is scrolled, measured right and down from its upper left corner. */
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

  /** Halts every movement of the content where it is. */
  stop(): void {
    const moved = this.journey !== null || this.speed.x !== 0 || this.speed.y !== 0;
    this.journey = null;
    this.speed = { x: 0, y: 0 };
    if (moved && !this.dragging) this.node.emit(scrollEvent.ended, this);
  }

  /** Takes over a finger from where it is now. */
  beginDrag(event: TouchEvent): void {
    if (this.dragging) return;
    this.finger = event;
    this.dragging = true;
    this.journey = null;
    this.speed = { x: 0, y: 0 };
    event.takeOver(this.node);
    this.node.emit(scrollEvent.began, this);
  }

  /** Ends the finger's hold on the content, as if it had been lifted. */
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

  /** What happens once the finger is gone: run on, or spring back. */
  protected letGo(speed: Vec2): void {
    const home = this.area.within(this.content.position);
    if (home.x !== this.content.x || home.y !== this.content.y) this.travel(home, bounceTime, true);
    else if (this.inertia && Math.hypot(speed.x, speed.y) > 60) this.speed = speed;
    else {
      this.speed = { x: 0, y: 0 };
      this.node.emit(scrollEvent.ended, this);
    }
  }

  /** Moves the content to a position of its own, at once or in a time. */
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
    // A finger on running content holds it.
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

  /** The wheel was turned by some units to the right and down. */
  protected turnWheel(dx: number, dy: number): void {
    const { x, y } = this.scrollOffset;
    this.scrollToOffset(this.vertical ? { x, y: y + dy } : { x: x + dx + dy, y });
  }

  private scrolls(axis: Axis): boolean {
    return this.live && (axis === 'x' ? this.horizontal : this.vertical) && this.maxScrollOffset[axis] > 0;
  }

  /** Whether this is the innermost scroll view below the finger that moves along the axis. */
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
    // A listener may have stopped it or sent it elsewhere.
    if (t < 1 || this.journey !== journey) return;
    this.journey = null;
    this.node.emit(scrollEvent.ended, this);
  }

  /** Runs on after a quick drag; beyond an end it is soon slow enough to spring back. */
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
    // A listener may have stopped it.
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

  /** What stood at the upper left corner stands there again. */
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

  /** A list that has become shorter leaves no empty view. */
  private keepInside(): void {
    if (!this.isScrolling) this.put(this.area.within(this.content.position));
  }
}

const axes: Axis[] = ['x', 'y'];

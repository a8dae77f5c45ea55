import { Component } from '../../engine/component';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { type TouchEvent, touchEvent } from '../../engine/touch';
import { sGGame } from '../../framework/g_game';
import { sGTime } from '../../framework/g_time';
import { sGViewModel } from '../../framework/g_view_model';
import { VMGuide } from '../../guide/vm_guide';
import type { MapCamera } from './map_camera';
import { sMapScrollViewEvent } from './map_event';

/** A touch that moves less than this is a tap. */
const tapRadius = 10;
/** Distance that the map continues to move if the duration of the drag is 0. */
const shortGlide = 100;

/** Lets the player drag the map. */
export class MapScrollView extends Component {
  camera!: MapCamera;
  /** The node that receives the touches. */
  nodeTouch!: Node;
  isLocked = false;
  /** Last position of the finger. Null without a touch. */
  private lastTouchPos: Vec2 | null = null;
  private touchBeginTick = 0;
  private isMoving = false;
  /** Distance that the map still moves after the drag. */
  private fadeSpeed: Vec2 | null = null;
  private onTap?: (point: Vec2) => void;

  /** `onTap` gets the position of a tap in world coordinates. */
  init(onTap: (point: Vec2) => void): void {
    this.onTap = onTap;
  }

  override onLoad(): void {
    this.nodeTouch.on(touchEvent.start, this.touchStart, this);
    this.nodeTouch.on(touchEvent.move, this.touchMove, this);
    this.nodeTouch.on(touchEvent.end, this.touchEnd, this);
    this.nodeTouch.on(touchEvent.cancel, this.touchCancel, this);
  }

  private get held(): boolean {
    return this.isLocked || sGViewModel.getModule(VMGuide).isGuideLockScrollView();
  }

  private touchStart({ position }: TouchEvent): void {
    if (this.held) return;
    this.isMoving = false;
    this.lastTouchPos = { ...position };
    this.touchBeginTick = sGTime.timestamp();
    sGGame.emit(sMapScrollViewEvent.touchStart);
  }

  private touchMove({ position, movement }: TouchEvent): void {
    const last = this.lastTouchPos;
    if (!last || this.held) return;
    const way = { x: position.x - last.x, y: position.y - last.y };
    this.isMoving ||= Math.hypot(way.x, way.y) > tapRadius;
    if (!this.isMoving) return;
    const seconds = (sGTime.timestamp() - this.touchBeginTick) / 1000;
    const length = Math.hypot(movement.x, movement.y);
    this.fadeSpeed = this.onMap(movement, seconds > 0 ? 1 / seconds : shortGlide / (length || 1));
    this.lastTouchPos = { ...position };
    this.camera.lockDeltaPos(this.onMap(way));
  }

  private touchEnd(event: TouchEvent): void {
    if (!this.isMoving) this.onTap?.(this.camera.camera.screenToWorld(event.position));
    this.touchCancel();
  }

  private touchCancel(): void {
    if (!this.lastTouchPos) return;
    if (this.fadeSpeed) this.camera.lockDeltaPos(this.fadeSpeed, true);
    this.fadeSpeed = null;
    this.lastTouchPos = null;
    this.isMoving = false;
    sGGame.emit(sMapScrollViewEvent.touchEnd);
  }

  /** Converts a movement of the finger into one of the camera: in the opposite direction, divided by the zoom. */
  private onMap({ x, y }: Vec2, factor = 1): Vec2 {
    const scale = -factor / this.camera.camera.zoom;
    return { x: x * scale, y: y * scale };
  }
}

import { Component } from '../../engine/component';
import type { Camera } from '../../engine/components/camera';
import { director } from '../../engine/director';
import { host } from '../../engine/host';
import type { Rect, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { type Tween, tween } from '../../engine/tween';
import { sGNode } from '../../ui/g_node';
import { sMapEvent } from './map_event';

/** Within this distance of the target, the camera moves at a constant speed, or it would never arrive. */
const near = 10;
/** Seconds between two steps of a shake. */
const shakeInterval = 0.01;

/** Moves the camera towards a node or a point, within the visible zone of the map. */
export class MapCamera extends Component {
  /** The node that moves. */
  cameraRoot!: Node;
  /** On a child node of `cameraRoot`, so that a shake doesn't disturb the movement. */
  camera!: Camera;
  /** Marks the place on the screen where a followed target appears. */
  defaultTargetOffsetNode: Node | null = null;
  /** If false, the camera jumps to its target. */
  smooth = false;
  /** The camera doesn't move while it is within this distance of its target. */
  fixedRadius = 100;
  /** Largest distance from the target. */
  smoothRadius = 200;
  /** Part of the remaining distance that it moves per second. */
  smoothSpeed = 2;

  lockTargetNode: Node | null = null;
  /** Relative to the parent of `cameraRoot`. */
  readonly lockTargetPos: Vec2 = { x: 0, y: 0 };
  private readonly targetOffset: Vec2 = { x: 0, y: 0 };
  private readonly cameraOriginalOffset: Vec2 = { x: 0, y: 0 };
  private mapLockZone: Rect | null = null;
  /** Allowed positions of `cameraRoot`. */
  private mapCameraLockZone: Rect | null = null;
  private moves = false;

  override onLoad(): void {
    this.readOffset();
  }

  override onEnable(): void {
    sGNode.updateWidgetImmediately(this.cameraRoot);
    this.readOffset();
    const mark = this.defaultTargetOffsetNode;
    if (mark) {
      const [from, to] = [mark.toWorld(), this.cameraRoot.toWorld()];
      Object.assign(this.targetOffset, { x: to.x - from.x, y: to.y - from.y });
      mark.active = false;
    }
    this.fitZone();
    if (this.lockTargetNode) this.aimAt(this.lockTargetNode.x, this.lockTargetNode.y);
    this.jump();
    this.moves = true;
    director.on(sMapEvent.afterUpdate, this.follow, this);
  }

  override onDisable(): void {
    this.moves = false;
    director.targetOff(this);
  }

  /** Follows the node. Jumps to it at once unless `noSnap` is true. */
  lockTarget(target: Node | null, noSnap = false): void {
    this.lockTargetNode = target;
    if (!target || noSnap || !this.moves) return;
    this.aimAt(target.x, target.y);
    this.jump();
  }

  /** Moves to a point in world coordinates. Has no lasting effect while a node is followed. */
  lockPos(point: Vec2, noSnap = false): void {
    const { x, y } = this.cameraRoot.parent!.toLocal(point);
    this.lookAt(x, y, noSnap);
  }

  /** Moves by `delta` from the current position. */
  lockDeltaPos(delta: Vec2, noSnap = false): void {
    this.lookAt(this.cameraRoot.x + delta.x, this.cameraRoot.y + delta.y, noSnap);
  }

  /** Sets the allowed positions of `cameraRoot`, for a camera whose node has no size. */
  setMapLockZone(zone: Rect): void {
    this.mapLockZone = zone;
    this.fitZone();
  }

  /** Moves the camera `steps` times to a random offset of up to `amplitude`. */
  shake(amplitude = 5, steps = 15): void {
    const { node } = this.camera;
    const { x, y } = this.cameraOriginalOffset;
    const away = () => (host.random() * 2 - 1) * amplitude;
    const step: Tween<Node> = tween(node)
      .call(() => node.setPosition(x + away(), y + away()))
      .delay(shakeInterval);
    tween(node)
      .repeat(Math.ceil(steps), step)
      .call(() => node.setPosition(x, y))
      .start();
  }

  private readOffset(): void {
    Object.assign(this.cameraOriginalOffset, this.camera.node.position);
  }

  private fitZone(): void {
    const zone = this.mapLockZone;
    if (!zone) return;
    const { node } = this.camera;
    const [width, height] = [node.width * node.scaleX, node.height * node.scaleY];
    this.mapCameraLockZone = {
      x: zone.x + width / 2 - this.cameraOriginalOffset.x,
      y: zone.y + height / 2 - this.cameraOriginalOffset.y,
      width: Math.max(0, zone.width - width / 2),
      height: Math.max(0, zone.height - height / 2),
    };
  }

  private lookAt(x: number, y: number, noSnap: boolean): void {
    this.aimAt(x, y);
    if (noSnap || !this.moves) return;
    this.jump();
  }

  private aimAt(x: number, y: number): void {
    this.lockTargetPos.x = x;
    this.lockTargetPos.y = y;
  }

  private jump(): void {
    this.clampTarget();
    this.cameraRoot.setPosition(this.lockTargetPos.x, this.lockTargetPos.y);
  }

  private clampTarget(): void {
    const zone = this.mapCameraLockZone;
    if (!zone) return;
    const { x, y } = this.lockTargetPos;
    this.aimAt(
      Math.max(zone.x, Math.min(zone.x + zone.width, x)),
      Math.max(zone.y, Math.min(zone.y + zone.height, y)),
    );
  }

  private follow(dt: number): void {
    const node = this.lockTargetNode;
    const { x, y } = node ?? this.lockTargetPos;
    this.aimAt(x + this.targetOffset.x, y + this.targetOffset.y);
    this.clampTarget();
    if (this.smooth) this.approach(dt);
    else this.cameraRoot.setPosition(this.lockTargetPos.x, this.lockTargetPos.y);
  }

  private approach(dt: number): void {
    const { cameraRoot, lockTargetPos: target, fixedRadius, smoothRadius } = this;
    const wayX = target.x - cameraRoot.x;
    const wayY = target.y - cameraRoot.y;
    const distance = Math.hypot(wayX, wayY);
    if (distance <= fixedRadius) return;
    const speed = distance < near ? near : (distance - fixedRadius) * this.smoothSpeed;
    let left = distance - speed * dt;
    if (distance > smoothRadius) left = smoothRadius;
    else if (left < 0) left = fixedRadius;
    cameraRoot.setPosition(target.x - (wayX / distance) * left, target.y - (wayY / distance) * left);
  }
}

import { Component } from '../../engine/component';
import type { Camera } from '../../engine/components/camera';
import { director } from '../../engine/director';
import { host } from '../../engine/host';
import type { Rect, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { type Tween, tween } from '../../engine/tween';
import { sGNode } from '../../ui/g_node';
import { sMapEvent } from './map_event';

/** So near to a target without a radius, the camera would never arrive: it goes on at as many units a second. */
const near = 10;
/** Seconds between two places of a shaken camera. */
const shakeInterval = 0.01;

/** Moves the view over the map: toward a node or a point, within the part of the map that may be seen. */
export class MapCamera extends Component {
  /** The node that moves. */
  cameraRoot!: Node;
  /** Stands on a child of it, so that a shake does not disturb the way. */
  camera!: Camera;
  /** Marks where on the screen a followed target shall appear. */
  defaultTargetOffsetNode: Node | null = null;
  /** Without it the camera is always right on its target. */
  smooth = false;
  /** Nearer than this to its target, the camera rests. */
  fixedRadius = 100;
  /** It is never farther from its target. */
  smoothRadius = 200;
  /** The share of the way that it makes in a second. */
  smoothSpeed = 2;

  lockTargetNode: Node | null = null;
  /** In the space of the root's parent. */
  readonly lockTargetPos: Vec2 = { x: 0, y: 0 };
  private readonly targetOffset: Vec2 = { x: 0, y: 0 };
  private readonly cameraOriginalOffset: Vec2 = { x: 0, y: 0 };
  private mapLockZone: Rect | null = null;
  /** Where the root may stand. */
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

  /** Follows the node from now on, and jumps to it unless told otherwise. */
  lockTarget(target: Node | null, noSnap = false): void {
    this.lockTargetNode = target;
    if (!target || noSnap || !this.moves) return;
    this.aimAt(target.x, target.y);
    this.jump();
  }

  /** Looks at a point of the world. A followed node comes before it. */
  lockPos(point: Vec2, noSnap = false): void {
    const { x, y } = this.cameraRoot.parent!.toLocal(point);
    this.lookAt(x, y, noSnap);
  }

  /** Looks so far away from where the camera stands now. */
  lockDeltaPos(delta: Vec2, noSnap = false): void {
    this.lookAt(this.cameraRoot.x + delta.x, this.cameraRoot.y + delta.y, noSnap);
  }

  /** The camera stays where the view shows nothing beyond this rectangle. */
  setMapLockZone(zone: Rect): void {
    this.mapLockZone = zone;
    this.fitZone();
  }

  /** Sets the camera beside its place so many times, up to `amplitude` away. */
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

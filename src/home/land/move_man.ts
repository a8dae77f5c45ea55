/*
 * Moves a person between stops beside a path and keeps a random skin on them. `update` either
 * waits in `idle` or advances in `walk`. After the wait, `tryTrip` fills `route`, `startLeg` takes
 * one target at a time from it, and `walk` returns to idle when it is empty. The animation state
 * is kept apart from the skin, so a skin that arrives late still shows the right clip. `pathRoot`
 * must be set before the component is first enabled.
 */
import { Component } from '../../engine/component';
import { Animation } from '../../engine/components/animation';
import { host } from '../../engine/host';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { pickRandom } from '../../framework/pick_random';
import { sGNode } from '../../ui/g_node';
import { sLocalHomeManEvent } from '../local_home_man_event';
import { LocalHomeManPackage } from '../local_home_man_package';
import { depthOf } from './depth';

export enum eMoveManAIState {
  idle = 0,
  pathMove = 1,
}

/** The digit is a direction of `getDir4`. */
export enum eMoveManAnimState {
  /**
   * The value before the first `setAnimState`. It differs from all real states, so the first call
   * isn't skipped as unchanged.
   */
  invalid = 0,
  /**
   * Both groups of four must stay consecutive, because a direction is added to `animStand0` or
   * `animRun0`. Walking left is 5 + 2 = 7, `animRun2`.
   */
  animStand0 = 1,
  animStand1 = 2,
  animStand2 = 3,
  animStand3 = 4,
  animRun0 = 5,
  animRun1 = 6,
  animRun2 = 7,
  animRun3 = 8,
}

/** Clip and horizontal scale of each `eMoveManAnimState`. The scale -1 mirrors the clip. */
export const sAnimationNames = [
  ...['animation0', 'animation0', 'animation0', 'animation0', 'animation0'],
  ...['animation2', 'animation3', 'animation2', 'animation1'],
];
/**
 * Only the two states to the right, 1 and 5, are mirrored. Walking right thus shares `animation2`
 * with walking left.
 */
export const sAnimationScales = [1, -1, 1, 1, 1, -1, 1, 1, 1];

/** A position where a person can stop, beside a point of the path. */
export interface MoveManKeyPoint {
  /**
   * Counts from 0, so "point1" has the index 0.
   */
  pathIndex: number;
  position: Vec2;
}

/** A person on the home map. Stands for some seconds, then walks along the path to another stop. */
export class MoveMan extends Component {
  /** Units per second. Each trip adds a random value from 0 to 20. */
  moveSpeed = 30;
  /** Contains "point1", "point2" …, which contain their stops "key1", "key2" …. Its parents can be scaled. */
  pathRoot!: Node;

  /**
   * In the coordinates of this node's parent, like the stops and the route.
   */
  private points: Vec2[] = [];
  private keyPoints: MoveManKeyPoint[] = [];
  private aiState = eMoveManAIState.idle;
  private animState = eMoveManAnimState.invalid;
  /**
   * The point of the current stop. During a trip it is already the point of the destination.
   */
  private pathIndex = 0;
  private idleTime = 0;
  /**
   * Starts at 0, so the first trip is tried without a wait.
   */
  private idleKeepTime = 0;
  private route: Vec2[] = [];
  private start2D: Vec2 = { x: 0, y: 0 };
  private target: Vec2 = { x: 0, y: 0 };
  private walked = 0;
  private speed = 0;
  private inited = false;
  private skin: Node | null = null;
  private anim: Animation | null = null;

  override onEnable(): void {
    this.loadSkin();
    // Only the first enabling chooses a stop. Later ones load a new skin but keep the position and
    // an unfinished trip.
    if (!this.inited) this.place();
    this.inited = true;
    sGGame.on(sLocalHomeManEvent.changeHomeMan, this.loadSkin, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    this.removeSkin();
  }

  override update(dt: number): void {
    if (this.aiState === eMoveManAIState.idle) this.idle(dt);
    else this.walk(dt);
  }

  /** Returns 0 for right, 1 for down, 2 for left, 3 for up. */
  getDir4({ x, y }: Vec2): number {
    // The y axis points up, so (10, -30) gives about -72 degrees and the result 1, down. Exactly
    // 45 degrees still counts as right, exactly -45 as down.
    const angle = (Math.atan2(y, x) * 180) / Math.PI;
    if (angle > -45 && angle <= 45) return 0;
    if (angle > 45 && angle <= 135) return 3;
    return angle > 135 || angle <= -135 ? 2 : 1;
  }

  // --- skin and animation -----------------------------------------------------------------------------------

  private loadSkin(): void {
    // The old skin has to go first. Once `skin` is overwritten, nothing here could destroy it.
    this.removeSkin();
    const skins = sGGame.localModel.getModule(LocalHomeManPackage).getHomeManSkinArray();
    sGNode.createNode(
      pickRandom(skins)!,
      this.node,
      (skin) => {
        this.skin = skin;
        this.anim = skin?.getChildByName('animation')?.getComponent(Animation) ?? null;
        // The state may have been set before the skin arrived, and `setAnimState` would skip it as
        // unchanged.
        this.applyAnimState();
      },
      this,
    );
  }

  private removeSkin(): void {
    sGNode.targetOff(this);
    this.skin?.destroy();
    this.skin = null;
    this.anim = null;
  }

  private setAnimState(state: eMoveManAnimState): void {
    // A person who keeps their direction past several points continues the clip instead of
    // starting it again.
    if (state === this.animState) return;
    this.animState = state;
    this.applyAnimState();
  }

  private applyAnimState(): void {
    if (!this.anim) return;
    this.anim.play(sAnimationNames[this.animState]);
    this.anim.node.scaleX = sAnimationScales[this.animState];
  }

  // --- movement ---------------------------------------------------------------------------------------------

  /** Reads the positions again, because they change with the size of the screen. */
  private readPath(): void {
    // The path can have scaled parents, so its positions go through world coordinates into the
    // space where `node.position` is set.
    const space = this.node.parent!;
    const points = numbered(this.pathRoot, 'point');
    this.points = points.map((point) => space.toLocal(point.toWorld()));
    this.keyPoints = points.flatMap((point, pathIndex) =>
      numbered(point, 'key').map((key) => ({ pathIndex, position: space.toLocal(key.toWorld()) })),
    );
  }

  private place(): void {
    this.readPath();
    const key = pickRandom(this.keyPoints);
    if (!key) return;
    this.pathIndex = key.pathIndex;
    this.moveTo(key.position);
    this.setAnimState(eMoveManAnimState.animStand2);
  }

  private idle(dt: number): void {
    this.idleTime += dt;
    if (this.idleTime <= this.idleKeepTime) return;
    this.idleTime = 0;
    this.tryTrip();
  }

  private tryTrip(): void {
    this.readPath();
    const key = pickRandom(this.keyPoints);
    // A stop beside the same point gives no trip. The person waits for `idleKeepTime` once more.
    if (!key || key.pathIndex === this.pathIndex) return;
    const step = Math.sign(key.pathIndex - this.pathIndex);
    this.route = [];
    // The route begins at the person's own point, so they return to the path before following it.
    // From index 3 to 1 it holds the points 3, 2, 1 and then the stop.
    for (let i = this.pathIndex; i !== key.pathIndex + step; i += step) this.route.push(this.points[i]);
    this.route.push(key.position);
    this.pathIndex = key.pathIndex;
    this.speed = this.moveSpeed + 20 * host.random();
    this.startLeg();
  }

  /**
   * Needs a route that isn't empty. `tryTrip` adds at least two points and a stop, and `walk`
   * checks the length.
   */
  private startLeg(): void {
    this.start2D = this.node.position;
    this.target = this.route.shift()!;
    this.walked = 0;
    this.aiState = eMoveManAIState.pathMove;
    this.setAnimState(eMoveManAnimState.animRun0 + this.getDir4(this.direction));
  }

  /**
   * Spans the whole leg, not the rest of it, so it stays constant while `walk` interpolates.
   */
  private get direction(): Vec2 {
    return { x: this.target.x - this.start2D.x, y: this.target.y - this.start2D.y };
  }

  private walk(dt: number): void {
    this.walked += this.speed * dt;
    const way = this.direction;
    const length = Math.hypot(way.x, way.y);
    // A leg of length 0 fails this test, which also prevents a division by zero below.
    if (this.walked < length) {
      const part = this.walked / length;
      this.moveTo({ x: this.start2D.x + way.x * part, y: this.start2D.y + way.y * part });
      return;
    }
    // Ends exactly on the target. Distance walked beyond it isn't carried over to the next leg.
    this.moveTo(this.target);
    if (this.route.length) {
      this.startLeg();
      return;
    }
    this.aiState = eMoveManAIState.idle;
    this.idleTime = 0;
    // Waits from 3 to 8 seconds.
    this.idleKeepTime = 3 + 5 * host.random();
    this.setAnimState(eMoveManAnimState.animStand0 + this.getDir4(way));
  }

  private moveTo(position: Vec2): void {
    this.node.position = position;
    this.node.zIndex = depthOf(position.y);
  }
}

/** The children "name1", "name2" … up to the first that is missing. */
function numbered(root: Node, name: string): Node[] {
  const found: Node[] = [];
  // A gap ends the search: with "point1", "point2" and "point4", only two are found.
  for (let i = 1; ; i++) {
    const child = root.getChildByName(`${name}${i}`);
    if (!child) return found;
    found.push(child);
  }
}

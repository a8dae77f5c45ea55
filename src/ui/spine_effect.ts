/*
 * Shows one animated effect and reports its end through the callback given to `init`. Without a
 * `flySpeed` the effect stays in place and ends when its animation completes; with one, `takeOff`
 * fixes a straight path and `update` moves the node along it until it is close to the target. Both
 * ways end in `finish`, and `isRemoved` keeps the callback from running again in `onDestroy`.
 */
import { sAudioConfig } from '../data/audio_config';
import type { SpineEffectRow } from '../data/spine_effect_config';
import { Component } from '../engine/component';
import { Figure } from '../engine/figure/figure';
import type { Vec2 } from '../engine/math';
import { Node } from '../engine/node';
import { sGAudio } from './g_audio';
import { sGNode } from './g_node';

/** A flying effect ends at this distance from its target. */
const arrival = 10;

export interface SpineEffectOptions {
  /** The position that it moves to, if the table says that it flies. */
  target: Vec2;
  faceRight: boolean;
  scale: number;
  timeScale: number;
}

/** A running effect, created by `sGEffect`. */
export class SpineEffect extends Component {
  effectID = 0;
  private row!: SpineEffectRow;
  private options!: SpineEffectOptions;
  private removeCallback!: () => void;
  private spineNode: Node | null = null;
  private isRemoved = false;
  private start2D: Vec2 = { x: 0, y: 0 };
  private moveDir: Vec2 = { x: 0, y: 0 };
  private moveLength = 0;

  init(effectID: number, row: SpineEffectRow, options: SpineEffectOptions, removeCallback: () => void): void {
    this.effectID = effectID;
    this.row = row;
    this.options = options;
    this.removeCallback = removeCallback;
    // If the node isn't active yet, `onEnable` begins the effect later.
    if (this.enabledInHierarchy) this.begin();
  }

  setTimescale(value: number): void {
    // `update` and `begin` read the value from here, so it also applies to the flight and to a
    // figure that is created later.
    this.options.timeScale = value;
    const figure = this.spineNode?.getComponent(Figure);
    if (figure) figure.timeScale = value;
  }

  /** Speeds the effect up, so that it ends soon. */
  markRemove(): void {
    this.setTimescale(5);
  }

  override onEnable(): void {
    this.isRemoved = false;
    if (this.row) this.begin();
  }

  override update(dt: number): void {
    const { flySpeed } = this.row;
    if (!flySpeed || this.isRemoved) return;
    const way = dt * flySpeed * this.options.timeScale;
    this.node.setPosition(this.node.x + this.moveDir.x * way, this.node.y + this.moveDir.y * way);
    if (Math.hypot(this.node.x - this.start2D.x, this.node.y - this.start2D.y) > this.moveLength)
      this.finish();
  }

  override onDisable(): void {
    this.removeFigure();
    sGNode.targetOff(this);
  }

  override onDestroy(): void {
    // The parent may have been destroyed before the effect ended.
    if (!this.isRemoved) this.removeCallback();
  }

  private begin(): void {
    const { row, options } = this;
    // A flying effect is turned by its angle, so `faceRight` doesn't matter and mirroring just
    // makes the figure face right before the turn. Otherwise a figure drawn facing right is
    // mirrored if `faceRight` is false.
    const mirrored = row.flySpeed ? !row.spineFaceRight : row.spineFaceRight !== options.faceRight;
    this.node.scaleX = mirrored ? -1 : 1;
    if (row.flySpeed) this.takeOff();
    else if (row.sound) sGAudio.playEffect(sAudioConfig.getEntry(row.sound));

    this.removeFigure();
    this.spineNode = new Node('spine');
    this.spineNode.scale = (row.scale || 1) * options.scale;
    const figure = this.spineNode.addComponent(Figure);
    figure.timeScale = options.timeScale;
    this.node.addChild(this.spineNode);
    sGNode.setSpine(
      figure,
      row.spineFile,
      row.spineSkin,
      row.animation,
      (loaded) => {
        if (!loaded) this.finish();
        else if (!row.flySpeed) loaded.setCompleteListener(() => this.finish());
      },
      this,
    );
  }

  private takeOff(): void {
    const { target } = this.options;
    this.start2D = this.node.position;
    const x = target.x - this.start2D.x;
    const y = target.y - this.start2D.y;
    const length = Math.hypot(x, y);
    this.node.angle = (Math.atan2(y, x) * 180) / Math.PI;
    // For a target at a distance of x 30 and y 40, the length is 50, the direction is (0.6, 0.8)
    // and the flight ends after 40. If the length is 0, dividing by 1 avoids NaN, and the negative
    // `moveLength` ends the flight in the first update.
    this.moveDir = { x: x / (length || 1), y: y / (length || 1) };
    this.moveLength = length - arrival;
  }

  private finish(): void {
    if (this.isRemoved) return;
    // Set before the callback, because `onDestroy` would call it again if the callback destroys
    // the node.
    this.isRemoved = true;
    this.removeFigure();
    this.removeCallback();
  }

  private removeFigure(): void {
    this.spineNode?.destroy();
    this.spineNode = null;
  }
}

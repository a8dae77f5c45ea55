import { GameDefine } from '../../data/game_define';
import { Component } from '../../engine/component';
import type { Sprite } from '../../engine/components/sprite';
import type { Figure } from '../../engine/figure/figure';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import { enumTeam } from '../battle_type';
import type { Fighter } from '../unit/fighter';
import { sSoldierNodeEvent } from '../unit/unit_event';

/** Seconds in which a struck body is all light, and in which it swings back. */
const shine = 0.05;
const swing = 0.34;
/**
 * Whoever is struck again within this time does not answer again: the beast of the new year, whom fifteen strike at once,
 * would flicker over a third of the screen, and that is dangerous for some people.
 */
const calm = 0.55;
/** Bodies wider than this shine less: light over a third of the screen hurts the eye. */
const brightWidth = 135;
/** The picture of both stops for so long when a blow lands: two frames, three for a heavy one. */
const shortStop = 0.035;
const longStop = 0.06;

/** The lane is drawn deeper than it is, so that each soldier is seen. */
const laneDepth = 0.9;
/** Units a second in which a soldier takes his place among the others: nobody slides while he stands on the ground. */
const movingPace = 45;
const standingPace = 8;

/** Those with less than this part of the usual strength are nobodies. */
const weak = 0.5;
const [smallest, largest] = [0.82, 1.75];

/** Under a plane, more would be a bar across the sky. */
const widestInAir = 110;

/** How a soldier is seen on the lane, and how his body answers what happens to him. Only those who look need it. */
export class SoldierFeel extends Component {
  fighter!: Fighter;
  figure!: Figure;
  /** Turned and pushed by blows; the figure stands in it. */
  body!: Node;
  /** In the colour of his side, on the ground or in the air under his wings. */
  shadow!: Sprite;
  /** The bar with his hit points. */
  bar!: Node;
  /** Holds all that is seen of him. */
  look!: Node;
  /** So far behind his place he shall be drawn, and so far above it. */
  back = 0;
  up = 0;
  /** How much higher he is drawn because he stands farther away; lower when it is negative. */
  depth = 0;
  /** Weight of the last blow, 0 to 1, and the seconds since. */
  private weight = 0;
  private time = calm;

  override onEnable(): void {
    this.standApart();
    this.node.on(sSoldierNodeEvent.attack, this.strike, this);
  }

  override onDisable(): void {
    this.node.targetOff(this);
  }

  /** A blow has landed on him; `weight` goes from 0 to 1. */
  suffer(weight: number): void {
    if (this.time < calm) return;
    this.weight = weight;
    this.time = 0;
    this.figure.hold(weight > 0.6 ? longStop : shortStop);
    this.show();
  }

  /** Who lies there is no fighter any more. */
  fall(): void {
    for (const mark of [this.bar, this.shadow.node]) tween(mark).fadeTo(0.25, 0).start();
  }

  /** Where his enemies are: 1 to the right, -1 to the left. */
  get way(): 1 | -1 {
    return this.fighter.unit.teamID === enumTeam.player ? 1 : -1;
  }

  /** Where his hand is seen, measured from where it is in the battle. */
  get hand(): Vec2 {
    const { look, way } = this;
    const [x, y] = this.fighter.avatarEntry.shootOffset;
    const growth = look.scale - 1;
    return { x: look.x + way * x * growth, y: look.y + y * growth };
  }

  override animate(dt: number): void {
    this.takePlace(dt);
    if (this.time >= calm) return;
    const swings = this.time < swing;
    this.time += dt;
    if (swings) this.show();
  }

  /** Draws him as on a lane whose middle is at this height. */
  standOn(lane: number): void {
    this.depth = (this.node.y - this.fighter.avatarEntry.height - lane) * laneDepth;
    this.look.y = this.depth + this.up;
  }

  private standApart(): void {
    const { unit, avatarEntry, soldier } = this.fighter;
    const isPlayer = unit.teamID === enumTeam.player;
    this.figure.outline = GameDefine.teamColorArray[unit.teamID];
    this.look.scale = this.size;
    const { height } = avatarEntry;
    const field = unit.battleManager;
    if (field) this.standOn(field.spawnPositionOfPlayer.y);
    const { node } = this.shadow;
    this.shadow.frame = `images/battle/shadow_${isPlayer ? 'player' : 'enemy'}`;
    const width = Math.max(80, soldier.entry.bodyWidth * 1.5);
    if (height) node.setSize(Math.min(width, widestInAir), 22);
    else node.setSize(width, 24 + width * 0.08);
  }

  /** One sees who is dangerous: a champion towers above the others. */
  private get size(): number {
    const { unit, extraPercent } = this.fighter;
    const usual = unit.teamID === enumTeam.enemy ? unit.battleManager?.mode.usualPercent : undefined;
    if (usual === undefined) return 1;
    const strength = (100 + extraPercent) / (100 + usual);
    return strength < weak ? smallest : Math.min(largest, Math.max(1, strength ** 0.45));
  }

  private takePlace(dt: number): void {
    const { look, fighter, depth } = this;
    const x = -this.way * this.back;
    const y = depth + this.up;
    if (look.x === x && look.y === y) return;
    const { height } = fighter.avatarEntry;
    const step = (fighter.isWalking || height ? movingPace : standingPace) * dt;
    look.setPosition(approach(look.x, x, step), approach(look.y, y, step));
  }

  private strike(): void {
    if (!this.fighter.soldier.entry.bullet) this.figure.hold(shortStop);
  }

  private show(): void {
    const { body, figure, look, weight, time } = this;
    // Half a light would look like a ghost: it is there, and goes quickly.
    const left = 1 + (shine * (1 + weight) - time) / shine;
    const most = Math.min(0.9, brightWidth / (this.fighter.soldier.entry.bodyWidth * look.scale));
    figure.glow = Math.min(most, Math.max(0, left));
    // Thrown back at once, then home and a little beyond.
    const rest = Math.min(1, time / swing);
    const away = -this.way * Math.cos(rest * Math.PI * 1.5) * (1 - rest) ** 2;
    body.angle = -away * (5 + 15 * weight);
    body.x = away * (3 + 11 * weight);
  }
}

const approach = (from: number, to: number, step: number): number =>
  from + Math.max(-step, Math.min(step, to - from));

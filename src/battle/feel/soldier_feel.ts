import { Component } from '../../engine/component';
import type { Sprite } from '../../engine/components/sprite';
import type { Figure } from '../../engine/figure/figure';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import { enumTeam } from '../battle_type';
import type { Fighter } from '../unit/fighter';
import { sSoldierNodeEvent } from '../unit/unit_event';

/** Seconds in which a struck body is all light, and in which it swings back. */
const shine = 0.05;
const swing = 0.34;
/** The picture of both stops for so long when a blow lands: two frames, three for a heavy one. */
const shortStop = 0.035;
const longStop = 0.06;

/** The lane is drawn deeper than it is, so that each soldier is seen. */
const depth = 0.9;
/** Units a second in which a soldier takes his place in a row: nobody slides while he stands. */
const walkingPace = 45;
const standingPace = 8;

/** How a soldier is seen on the lane, and how his body answers what happens to him. Only those who look need it. */
export class SoldierFeel extends Component {
  fighter!: Fighter;
  figure!: Figure;
  /** Turned and pushed by blows; the figure stands in it. */
  body!: Node;
  /** Lies on the ground in the colour of his side. */
  shadow!: Sprite;
  /** The bar with his hit points. */
  bar!: Node;
  /** Holds all that is seen of him. */
  look!: Node;
  /** So far behind his place he shall be drawn. */
  back = 0;
  /** Weight of the last blow, 0 to 1, and the seconds since. */
  private weight = 0;
  private time = swing;

  override onEnable(): void {
    this.standApart();
    this.node.on(sSoldierNodeEvent.attack, this.strike, this);
  }

  override onDisable(): void {
    this.node.targetOff(this);
  }

  /** A blow has landed on him; `weight` goes from 0 to 1. */
  suffer(weight: number): void {
    this.weight = Math.max(weight, this.time < swing / 2 ? this.weight : 0);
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

  override animate(dt: number): void {
    this.takePlace(dt);
    if (this.time >= swing) return;
    this.time = Math.min(swing, this.time + dt);
    this.show();
  }

  /** Draws him as on a lane whose middle is at this height. */
  standOn(lane: number): void {
    this.look.y = (this.node.y - this.fighter.avatarEntry.height - lane) * depth;
  }

  private standApart(): void {
    const { unit, avatarEntry, soldier } = this.fighter;
    const isPlayer = unit.teamID === enumTeam.player;
    const { height } = avatarEntry;
    const field = unit.battleManager;
    if (field) this.standOn(field.spawnPositionOfPlayer.y);
    const { node } = this.shadow;
    this.shadow.frame = `images/battle/shadow_${isPlayer ? 'player' : 'enemy'}`;
    const width = Math.max(80, soldier.entry.bodyWidth * 1.5);
    node.setSize(width, 24 + width * 0.08);
    node.y = -height;
    node.opacity = height ? 150 : 255;
  }

  private takePlace(dt: number): void {
    const { look } = this;
    const missing = -this.way * this.back - look.x;
    if (!missing) return;
    const pace = (this.fighter.isWalking ? walkingPace : standingPace) * dt;
    look.x += Math.abs(missing) <= pace ? missing : Math.sign(missing) * pace;
  }

  private strike(): void {
    if (!this.fighter.soldier.entry.bullet) this.figure.hold(shortStop);
  }

  private show(): void {
    const { body, figure, weight, time } = this;
    // Half a light would look like a ghost: it is there, and goes quickly.
    const left = 1 + (shine * (1 + weight) - time) / shine;
    figure.glow = Math.min(0.9, Math.max(0, left));
    // Thrown back at once, then home and a little beyond.
    const rest = time / swing;
    const away = -this.way * Math.cos(rest * Math.PI * 1.5) * (1 - rest) ** 2;
    body.angle = -away * (5 + 15 * weight);
    body.x = away * (3 + 11 * weight);
  }
}

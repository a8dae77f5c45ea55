import { Component } from '../../engine/component';
import type { Sprite } from '../../engine/components/sprite';
import type { Figure } from '../../engine/figure/figure';
import type { Node } from '../../engine/node';
import { enumTeam } from '../battle_type';
import type { Fighter } from '../unit/fighter';
import { sSoldierNodeEvent } from '../unit/unit_event';

/** Seconds in which a struck body shines, and in which it swings back. */
const shine = 0.13;
const swing = 0.34;
/** The picture of both stops for so long when a blow lands: two frames, three for a heavy one. */
const shortStop = 0.035;
const longStop = 0.06;

/** In a crowd soldiers are drawn apart, so that each of them is seen: so far in depth, and so far one behind the other. */
const depth = 0.9;
const spread = 34;

/** How a soldier is seen on the lane, and how his body answers what happens to him. Only those who look need it. */
export class SoldierFeel extends Component {
  fighter!: Fighter;
  figure!: Figure;
  /** Turned and pushed by blows; the figure stands in it. */
  body!: Node;
  /** Lies on the ground in the colour of his side. */
  shadow!: Sprite;
  /** Holds all that is seen of him. */
  look!: Node;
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
    this.weight = Math.max(weight, this.time < shine ? this.weight : 0);
    this.time = 0;
    this.figure.hold(weight > 0.6 ? longStop : shortStop);
    this.show();
  }

  override animate(dt: number): void {
    if (this.time >= swing) return;
    this.time = Math.min(swing, this.time + dt);
    this.show();
  }

  private standApart(): void {
    const { unit, avatarEntry, soldier } = this.fighter;
    const isPlayer = unit.teamID === enumTeam.player;
    const lane = unit.battleManager?.spawnPositionOfPlayer.y ?? this.node.y;
    const { height } = avatarEntry;
    // Steps of the golden ratio: whoever comes next stands far from the last ones.
    const place = ((unit.unitID * 0.618) % 1) - 0.5;
    this.look.setPosition(place * spread, (this.node.y - height - lane) * depth);
    const { node } = this.shadow;
    this.shadow.frame = `images/battle/shadow_${isPlayer ? 'player' : 'enemy'}`;
    const width = Math.max(80, soldier.entry.bodyWidth * 1.5);
    node.setSize(width, 24 + width * 0.08);
    node.y = -height;
    node.opacity = height ? 150 : 255;
  }

  private strike(): void {
    if (!this.fighter.soldier.entry.bullet) this.figure.hold(shortStop);
  }

  private show(): void {
    const { body, figure, weight, time } = this;
    figure.glow = Math.max(0, 1 - time / shine) * (0.55 + 0.4 * weight);
    // Thrown back at once, then home and a little beyond.
    const way = this.fighter.unit.teamID === enumTeam.player ? -1 : 1;
    const rest = time / swing;
    const away = way * Math.cos(rest * Math.PI * 1.5) * (1 - rest) ** 2;
    body.angle = -away * (5 + 15 * weight);
    body.x = away * (3 + 11 * weight);
  }
}

import { Component } from '../../engine/component';
import type { Sprite } from '../../engine/components/sprite';
import type { Figure } from '../../engine/figure/figure';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import { enumTeam } from '../battle_type';
import type { Fighter } from '../unit/fighter';
import { sSoldierNodeEvent } from '../unit/unit_event';

/** Seconds that a soldier glows after a weak hit, before the glow fades, and seconds that he needs to swing back. */
const shine = 0.05;
const swing = 0.34;
/**
 * Seconds after a hit in which further hits are not shown. Otherwise the New Year beast, which fifteen soldiers attack at
 * once, would flicker over a third of the screen. That can cause seizures.
 */
const hitPause = 0.55;
/** Wide soldiers glow less, because a large bright area is unpleasant. The strongest glow is this divided by the width. */
const brightWidth = 135;
/**
 * Seconds that a hit soldier freezes: two frames, or three after a heavy hit. A soldier who attacks without bullets also
 * freezes for two frames.
 */
const shortStop = 0.035;
const longStop = 0.06;

/** Additional vertical distance between the lines of the lane, as a factor, so that each soldier is visible. */
const laneDepth = 0.9;
/** Units per second at which a soldier moves to his drawn position. Slow for a standing soldier, because he would seem to slide. */
const movingPace = 45;
const standingPace = 8;

/** Enemies with less than this part of the usual strength are drawn smaller. */
const weak = 0.5;
const [smallest, largest] = [0.82, 1.75];

/** Largest width of a flyer's shadow. A wider one would cover the soldiers on the ground. */
const widestFlyerShadow = 110;

/**
 * Colours of the outlines. One is light and one is dark, so that people who confuse red and green can also tell the sides
 * apart.
 */
const playerOutline = 0x6db7ff;
const enemyOutline = 0xc93a34;

/** How a soldier is drawn: his position among the others, his size and his reaction to hits. Only in visible battles. */
export class SoldierFeel extends Component {
  fighter!: Fighter;
  figure!: Figure;
  /** Parent of the figure. Rotates and moves after a hit. */
  body!: Node;
  /** Has the colour of his side. Lies on the ground, also below a flyer. */
  shadow!: Sprite;
  /** His health bar. */
  bar!: Node;
  /** Parent of all his visible nodes. */
  look!: Node;
  /** Wanted offset of the drawn position from the real one: backwards and upwards. */
  back = 0;
  up = 0;
  /** Offset upwards because he is farther away. Negative if he is nearer than the middle of the lane. */
  depth = 0;
  /** Strength of the last shown hit (0 to 1), and the seconds since then. */
  private weight = 0;
  private time = hitPause;

  override onEnable(): void {
    this.standApart();
    this.node.on(sSoldierNodeEvent.attack, this.strike, this);
  }

  override onDisable(): void {
    this.node.targetOff(this);
  }

  /** Shows a hit. `weight` is its strength, 0 to 1. */
  showHit(weight: number): void {
    if (this.time < hitPause) return;
    this.weight = weight;
    this.time = 0;
    this.figure.hold(weight > 0.6 ? longStop : shortStop);
    this.show();
  }

  /** Hides the health bar and the shadow of a dead soldier. */
  fall(): void {
    for (const mark of [this.bar, this.shadow.node]) tween(mark).fadeTo(0.25, 0).start();
  }

  /** Direction of his enemies: 1 is right, -1 is left. */
  get way(): 1 | -1 {
    return this.fighter.unit.teamID === enumTeam.player ? 1 : -1;
  }

  /** Offset of the drawn hand from its position in the battle. */
  get hand(): Vec2 {
    const { look, way } = this;
    const [x, y] = this.fighter.avatarEntry.shootOffset;
    const growth = look.scale - 1;
    return { x: look.x + way * x * growth, y: look.y + y * growth };
  }

  override animate(dt: number): void {
    this.takePlace(dt);
    if (this.time >= hitPause) return;
    const swings = this.time < swing;
    this.time += dt;
    if (swings) this.show();
  }

  /** `lane` is the height of the lane's middle. */
  standOn(lane: number): void {
    this.depth = (this.node.y - this.fighter.avatarEntry.height - lane) * laneDepth;
    this.look.y = this.depth + this.up;
    this.dropShadow();
  }

  private standApart(): void {
    const { unit, avatarEntry, soldier } = this.fighter;
    const isPlayer = unit.teamID === enumTeam.player;
    this.figure.outline = isPlayer ? playerOutline : enemyOutline;
    this.look.scale = this.size;
    const field = unit.battleManager;
    if (field) this.standOn(field.spawnPositionOfPlayer.y);
    const { node } = this.shadow;
    this.shadow.frame = `images/battle/shadow_${isPlayer ? 'player' : 'enemy'}`;
    const width = Math.max(80, soldier.entry.bodyWidth * 1.5);
    const shown = avatarEntry.height ? Math.min(width, widestFlyerShadow) : width;
    node.setSize(shown, 24 + shown * 0.08);
    // Without feet on it, a dark shadow looks like a hole.
    if (avatarEntry.height) node.opacity = 150;
  }

  /** Scale that shows the strength of an enemy. */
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
    this.dropShadow();
  }

  /** The shadow of a flyer lies on the ground below him, however high he is drawn. */
  private dropShadow(): void {
    const { look, shadow, depth, fighter } = this;
    const { height } = fighter.avatarEntry;
    if (height) shadow.node.y = (depth - height - look.y) / look.scale;
  }

  private strike(): void {
    if (!this.fighter.soldier.entry.bullet) this.figure.hold(shortStop);
  }

  private show(): void {
    const { body, figure, look, weight, time } = this;
    // Fades quickly, because a half-transparent glow would look like a ghost.
    const left = 1 + (shine * (1 + weight) - time) / shine;
    const most = Math.min(0.9, brightWidth / (this.fighter.soldier.entry.bodyWidth * look.scale));
    figure.glow = Math.min(most, Math.max(0, left));
    // Moves back at once, then returns and overshoots a little.
    const rest = Math.min(1, time / swing);
    const away = -this.way * Math.cos(rest * Math.PI * 1.5) * (1 - rest) ** 2;
    body.angle = -away * (5 + 15 * weight);
    body.x = away * (3 + 11 * weight);
  }
}

const approach = (from: number, to: number, step: number): number =>
  from + Math.max(-step, Math.min(step, to - from));

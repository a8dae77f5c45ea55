import { host } from '../../engine/host';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { enumTeam } from '../battle_type';
import { sLocalBattleEvent } from '../local_battle_event';
import type { Fighter } from '../unit/fighter';
import type { Unit } from '../unit/unit';
import { eUnitHurtType } from '../unit/unit_event';
import { BattleBullet } from './battle_bullet';

/** Every body is so high. */
const bodyHeight = 100;
/** What falls from the sky strikes so high above the ground. */
const chestHeight = 50;
/** How far from its middle a base is struck. */
const baseHalfWidth = 30;
const baseHeight = 260;
/** A shot that has struck nobody ends so far outside the lane, or so far below it. */
const outside = 400;
const ground = 40;

/** Flies straight on and strikes the first hostile body on its way. */
export class BattleBulletLinear extends BattleBullet {
  /** Units in a battle second. */
  moveSpeed = 800;
  /** Bodies within this distance of its way are struck. */
  radius = 0;
  /** Degrees a second in which its picture turns as it flies, and by how much more or less. */
  rotationSpeed = 0;
  rotationSpeedRandom = 0;
  private tumbling = 0;
  /** How far away the one whom it strikes is. */
  private way = 0;
  /** The length of its next step. */
  private reach = 0;
  private dirX = 1;
  private dirY = 0;
  /** What the shooter may attack. */
  private targetType: 'land' | 'air' | 'all' = 'all';

  override onEnable(): void {
    super.onEnable();
    const turn = (this.rotation * Math.PI) / 180;
    this.dirX = Math.cos(turn);
    this.dirY = Math.sin(turn);
    this.tumbling = this.rotationSpeed + (host.random() * 2 - 1) * this.rotationSpeedRandom;
    this.targetType = this.shooter?.fighter?.soldier.entry.targetType ?? 'all';
    sGGame.on(sLocalBattleEvent.battleUpdate, this.battleUpdate, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private get shooter(): Unit | undefined {
    return this.spawnerID ? this.battleManager.getUnit(this.spawnerID) : undefined;
  }

  private battleUpdate(dt: number): void {
    const { node, dirX, dirY } = this;
    const length = this.moveSpeed * dt;
    const struck = this.findTarget(length);
    if (struck) {
      node.setPosition(node.x + dirX * this.way, node.y + dirY * this.way);
      this.tellStrike(struck.node);
      this.strike(struck);
      sGNode.destoryPoolNode(node);
      return;
    }
    node.setPosition(node.x + dirX * length, node.y + dirY * length);
    this.stopAtGround();
    if (this.tumbling) for (const shown of node.children) shown.angle += this.tumbling * dt;
    if (!this.isLost()) return;
    this.tellStrike(node);
    sGNode.destoryPoolNode(node);
  }

  /** After a long frame it would burst deep below the lane. */
  private stopAtGround(): void {
    const { node, dirX, dirY } = this;
    const depth = this.floor - node.y;
    if (depth > 0 && dirY < 0) node.setPosition(node.x + (dirX / dirY) * depth, this.floor);
  }

  private get floor(): number {
    return this.battleManager.spawnPositionOfPlayer.y - ground;
  }

  private isLost(): boolean {
    const { x, y } = this.node;
    const { spawnPositionOfPlayer: from, totalLength } = this.battleManager;
    return y <= this.floor || x < from.x - outside || x > from.x + totalLength + outside;
  }

  private strike(target: Unit): void {
    const { shooter } = this;
    if (shooter) shooter.onAttackDamage(target, this.damage);
    else target.onHurt(null, this.damage, eUnitHurtType.normal);
  }

  /** The first one on the next `length` units. */
  private findTarget(length: number): Unit | null {
    const field = this.battleManager;
    const hostiles = this.teamID === enumTeam.player ? field.enemySoldierDic : field.playerSoldierDic;
    const height = this.spawnerID ? bodyHeight : chestHeight;
    this.reach = length;
    let nearest = length;
    let found: Unit | null = null;
    for (const fighter of hostiles.values()) {
      if (!this.mayStrike(fighter)) continue;
      const { x, y } = fighter.node;
      const way = this.wayTo(x, y, fighter.soldier.entry.bodyWidth / 2, height);
      if (way > nearest || (found && way === nearest)) continue;
      nearest = way;
      found = fighter.unit;
    }
    const base = this.spawnerID
      ? field.getBase(this.teamID === enumTeam.player ? enumTeam.enemy : enumTeam.player)
      : null;
    const wayToBase = base ? this.wayTo(base.node.x, base.node.y, baseHalfWidth, baseHeight) : Infinity;
    this.way = Math.min(nearest, wayToBase);
    return wayToBase < nearest ? base : found;
  }

  private mayStrike(fighter: Fighter): boolean {
    if (fighter.unitHealth.hp <= 0) return false;
    return this.targetType === 'all' || (this.targetType === 'air') === fighter.avatarEntry.height > 0;
  }

  /** How far it is to a body that stands at a place; Infinity when it flies past. */
  private wayTo(x: number, y: number, halfWidth: number, height: number): number {
    const { node, dirX, dirY } = this;
    const radius = this.radius * this.scale;
    // Most stand far away, and there are many shots.
    if (Math.abs(x - node.x) > halfWidth + radius + this.reach) return Infinity;
    const [fromX, toX] = span(x - halfWidth - radius - node.x, x + halfWidth + radius - node.x, dirX);
    const [fromY, toY] = span(y - node.y, y + height - node.y, dirY);
    const from = Math.max(fromX, fromY, 0);
    return from <= Math.min(toX, toY) ? from : Infinity;
  }
}

/** From where to where on its way something is between two edges. */
function span(low: number, high: number, direction: number): [from: number, to: number] {
  if (Math.abs(direction) < 1e-9)
    return low <= 0 && high >= 0 ? [-Infinity, Infinity] : [Infinity, -Infinity];
  const [a, b] = [low / direction, high / direction];
  return a < b ? [a, b] : [b, a];
}

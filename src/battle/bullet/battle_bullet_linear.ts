import { host } from '../../engine/host';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { enumTeam } from '../battle_type';
import { sLocalBattleEvent } from '../local_battle_event';
import type { Fighter } from '../unit/fighter';
import type { Unit } from '../unit/unit';
import { eUnitHurtType } from '../unit/unit_event';
import { BattleBullet } from './battle_bullet';

/** Height up to which a soldier's bullet hits a soldier. */
const bodyHeight = 100;
/** Height at which a skill's bullet hits a soldier. */
const chestHeight = 50;
/** Size of the area in which a base is hit. */
const baseHalfWidth = 30;
const baseHeight = 260;
/** A bullet that has missed is removed at this distance outside the lane, or below it. */
const outside = 400;
const ground = 40;

/** Flies in a straight line and hits the first enemy on its path. */
export class BattleBulletLinear extends BattleBullet {
  /** Units per battle second. */
  moveSpeed = 800;
  /** Hits enemies within this distance of its path. */
  radius = 0;
  /** Degrees per second that its picture rotates, and the largest random difference from that. */
  rotationSpeed = 0;
  rotationSpeedRandom = 0;
  private tumbling = 0;
  /** Distance to the target that `findTarget` has found. */
  private targetDistance = 0;
  /** Distance that it moves in this frame. */
  private reach = 0;
  private dirX = 1;
  private dirY = 0;
  /** The targets that its shooter can attack. */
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
      node.setPosition(node.x + dirX * this.targetDistance, node.y + dirY * this.targetDistance);
      this.emitSkillStrike(struck.node);
      this.strike(struck);
      sGNode.destoryPoolNode(node);
      return;
    }
    node.setPosition(node.x + dirX * length, node.y + dirY * length);
    this.stopAtGround();
    if (this.tumbling) for (const shown of node.children) shown.angle += this.tumbling * dt;
    if (!this.isLost()) return;
    this.emitSkillStrike(node);
    sGNode.destoryPoolNode(node);
  }

  /** Moves it back up to the ground, because after a long frame it may be far below. */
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

  /** The first enemy within the next `length` units of its path. */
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
      const distance = this.distanceTo(x, y, fighter.soldier.entry.bodyWidth / 2, height);
      if (distance > nearest || (found && distance === nearest)) continue;
      nearest = distance;
      found = fighter.unit;
    }
    const base = this.spawnerID
      ? field.getBase(this.teamID === enumTeam.player ? enumTeam.enemy : enumTeam.player)
      : null;
    const baseDistance = base
      ? this.distanceTo(base.node.x, base.node.y, baseHalfWidth, baseHeight)
      : Infinity;
    this.targetDistance = Math.min(nearest, baseDistance);
    return baseDistance < nearest ? base : found;
  }

  private mayStrike(fighter: Fighter): boolean {
    if (fighter.unitHealth.hp <= 0) return false;
    return this.targetType === 'all' || (this.targetType === 'air') === fighter.avatarEntry.height > 0;
  }

  /** Distance to a unit at this position. Infinity if the bullet misses it. */
  private distanceTo(x: number, y: number, halfWidth: number, height: number): number {
    const { node, dirX, dirY } = this;
    const radius = this.radius * this.scale;
    // Fast path: most units are too far away.
    if (Math.abs(x - node.x) > halfWidth + radius + this.reach) return Infinity;
    const [fromX, toX] = span(x - halfWidth - radius - node.x, x + halfWidth + radius - node.x, dirX);
    const [fromY, toY] = span(y - node.y, y + height - node.y, dirY);
    const from = Math.max(fromX, fromY, 0);
    return from <= Math.min(toX, toY) ? from : Infinity;
  }
}

/** The distances at which a movement in `direction` enters and leaves the range from `low` to `high`. */
function span(low: number, high: number, direction: number): [from: number, to: number] {
  if (Math.abs(direction) < 1e-9)
    return low <= 0 && high >= 0 ? [-Infinity, Infinity] : [Infinity, -Infinity];
  const [a, b] = [low / direction, high / direction];
  return a < b ? [a, b] : [b, a];
}

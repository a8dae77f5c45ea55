/*
 * Keeps a unit's hit points as a whole number and settles hits and healing on it. A hit is
 * announced on the node, then reduced by the shields, then taken from the hit points, and the
 * absorbed part and the rest are reported separately through `sGGame`. The shield package is added
 * in `onEnable`, so `onHurt` needs the component to have been enabled.
 */
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { Fighter } from './fighter';
import { HitPoints } from './hit_points';
import { Unit } from './unit';
import { eUnitHurtType, sUnitHealthEvent, type UnitDamageResult } from './unit_event';
import { UnitShieldPackage } from './unit_shield_package';

/**
 * The hit points of a unit. Shields absorb damage first. `onHurt` and `onHeal` emit `damageResult`, but a change of `hp`
 * doesn't.
 */
export class UnitHealth extends HitPoints {
  /** Healing stops at this value. */
  maxHP = 0;
  unit!: Unit;
  unitShieldPackage!: UnitShieldPackage;
  private hitPoints = 0;

  get hp(): number {
    return this.hitPoints;
  }
  set hp(value: number) {
    this.hitPoints = Math.floor(value);
  }

  override onEnable(): void {
    this.unit = this.getComponent(Unit)!;
    this.unitShieldPackage = sGNode.addUniqueComponent(this.node, UnitShieldPackage);
  }

  isDead(): boolean {
    return this.hitPoints <= 0;
  }

  /** False for dead units. Hit points are integers, but `maxHP` may have a fraction. */
  isWounded(): boolean {
    return !this.isDead() && this.hitPoints < Math.floor(this.maxHP);
  }

  onHurt(_source: Unit | null, damage: number, hurtType: eUnitHurtType): void {
    const whole = Math.floor(damage);
    this.node.emit(sUnitHealthEvent.hurt, whole, this.unit.teamID);
    const rest = this.unitShieldPackage.subDamageByShield(whole);
    if (rest < whole) this.report(whole - rest, eUnitHurtType.shield);
    if (rest > 0) {
      this.hp -= rest;
      // The report comes before the clamp and carries the full rest: with 5 hit points left, a
      // rest of 20 is reported as 20, and listeners can see `hp` at -15 until the next line sets
      // it to 0.
      this.report(rest, hurtType);
      if (this.hp < 0) this.hp = 0;
    }
    if (hurtType === eUnitHurtType.immuneDamage) this.report(0, hurtType);
    if (this.getComponent(Fighter)?.soldier.entry.endures) {
      this.hp = this.maxHP;
      this.unit.battleManager?.mode.onEndured(rest);
    }
  }

  onHeal(_source: Unit | null, amount: number): void {
    if (this.isDead()) return;
    const whole = Math.floor(amount);
    // Reports the offered amount, not the gain: at 95 of 100, healing 10 reports 10 and adds 5.
    this.report(whole, eUnitHurtType.heal);
    this.hp = Math.min(this.hp + whole, this.maxHP);
  }

  private report(damage: number, hurtType: eUnitHurtType): void {
    const result: UnitDamageResult = { unitID: this.unit.unitID, damage, hurtType };
    sGGame.emit(sUnitHealthEvent.damageResult, result);
  }
}

/*
 * Works out a soldier's blow in two halves. dealBlow starts from the attacker's strength, lets his
 * attributes change it, deals splash and extra damage on the way and passes the result to the
 * target's onHurt. takeBlow then applies the victim's immunity or damage reduction and takes the
 * rest from the hit points. The order of the steps in dealBlow matters, because each one works
 * with the damage left by those before it.
 */
import type { SoldierAttributeId } from '../../data/soldier_attribute_config';
import { sGLog } from '../../framework/g_log';
import { battleChance } from '../battle_chance';
import type { Fighter } from '../unit/fighter';
import type { Unit } from '../unit/unit';
import { eUnitHurtType, sSoldierNodeEvent } from '../unit/unit_event';
import { eFlagType } from '../unit/unit_skill_buff_package';

/** How far a blow splashes. */
const splashRange = 250;
/** Below this part of its hit points a soldier can be killed by one blow. */
const weakPart = 0.3;

const tell = (fighter: Fighter, what: string) =>
  sGLog.debug(`soldier(${fighter.unit.teamID}:${fighter.unit.unitID}) ${what}`);
/**
 * With 25 percent a draw of 0.2 succeeds and one of 0.25 doesn't.
 */
const succeeds = (percent: number) => 100 * battleChance() < percent;

/** The attacker's side of a blow. */
export function dealBlow(attacker: Fighter, target: Unit, strength: number): void {
  const { unit, unitAttribute, node } = attacker;
  const read = (attribute: SoldierAttributeId) => unitAttribute.attributeSystem.getValue(attribute);
  const victim = target.fighter;
  let damage = strength;
  let hurtType = eUnitHurtType.normal;

  const criticalChance = read('criticalChance');
  const criticalDamage = read('criticalDamage');
  // criticalDamage is a percentage of the whole blow: 150 turns 30 into 45. The chance is drawn
  // last, so a soldier without critical hits uses up no random number here.
  if (criticalChance > 0 && criticalDamage > 0 && succeeds(criticalChance)) {
    damage = Math.floor((damage * criticalDamage) / 100);
    hurtType = eUnitHurtType.critical;
    tell(attacker, 'critical');
  }
  const splash = read('splashDamage');
  if (splash > 0) {
    // The target itself is left out below, as it gets the full blow at the end. The others get a
    // share of the damage after a critical hit: 20 percent of 45 is 9. Without a battle the list
    // is empty.
    const near = unit.battleManager?.getAttackableDistanceHostileUnit(attacker, splashRange) ?? [];
    for (const other of near) {
      if (other !== victim) other.onHurt(unit, Math.floor((damage * splash) / 100), eUnitHurtType.splash);
    }
    tell(attacker, 'splash');
  }
  // A separate hit before the main one, with its own type. A target without a fighter, such as the
  // base, doesn't get it.
  const extra = read('extDamage');
  if (extra > 0 && victim) {
    victim.onHurt(unit, Math.floor((damage * extra) / 100), eUnitHurtType.extra);
    tell(attacker, 'extDamage');
  }
  const suckBloodChance = read('suckBloodChance');
  const suckBlood = read('suckBlood');
  if (suckBloodChance > 0 && suckBlood > 0 && victim && succeeds(suckBloodChance)) {
    // Reckoned from the damage before the victim reduces it and before a one-hit kill raises it.
    // Rounding up gives at least 1: 10 percent of 45 heals 5.
    unit.onHeal(unit, Math.ceil((suckBlood * damage) / 100));
    tell(attacker, 'Suck Blood');
  }
  const killChance = read('oneHitKillChance');
  if (killChance > 0 && victim) {
    // Read only now, after the extra damage. With a maximum of 180 the kill is possible below 54
    // hit points.
    const { hp, maxHP } = victim.unitHealth;
    if (hp < weakPart * maxHP && succeeds(killChance)) {
      // The kill is a blow as large as the maximum, not a direct removal, so it still passes
      // through the victim's side.
      damage = maxHP;
      hurtType = eUnitHurtType.oneHitKill;
      tell(attacker, 'One Hit Kill');
    }
  }

  damage = Math.floor(damage);
  // Sent before the main hit lands, so listeners still find the target without it.
  node.emit(sSoldierNodeEvent.attack, target, damage);
  target.onHurt(unit, damage, hurtType);
}

/** The victim's side of a blow, after its skills have answered. */
export function takeBlow(victim: Fighter, source: Unit | null, strength: number, type: eUnitHurtType): void {
  let damage = strength;
  let hurtType = type;
  if (victim.unitBuffPackage.hasFlag(eFlagType.immuneDamage)) {
    // An immune victim still goes through the steps below, with 0 damage and a type of its own.
    damage = 0;
    hurtType = eUnitHurtType.immuneDamage;
  } else {
    const reduction = victim.unitAttribute.attributeSystem.getValue('damageReduction');
    if (reduction > 0) {
      // A reduction of 30 leaves 70 of 100.
      damage = Math.floor((damage * (100 - reduction)) / 100);
      tell(victim, 'damageReduction');
    }
  }
  damage = Math.floor(damage);
  victim.unitHealth.onHurt(source, damage, hurtType);
  victim.node.emit(sSoldierNodeEvent.hurt, source, damage);
}

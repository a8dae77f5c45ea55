/*
 * Turns one attack into the hits and heals that the attacker's attributes give, and applies each
 * hit to its target. `attack` goes through the bonuses in a fixed order and sends the main hit
 * last. Splash and extra hits go straight to `hurt`, so they set off no attack bonuses of their
 * own. `hurt` handles the victim's side: skills, immunity, reduction and finally health.
 */
import type { SoldierAttributeId } from '../../data/soldier_attribute_config';
import { sGLog } from '../../framework/g_log';
import { battleChance } from '../battle_chance';
import type { Fighter } from './fighter';
import { eFlagType } from './flag_type';
import type { Unit } from './unit';
import { eUnitHurtType, sSoldierNodeEvent } from './unit_event';

/** Radius around the attacker in which splash damage hits other enemies. */
const splashRange = 250;
/** `oneHitKillChance` works only on soldiers whose hit points are below this fraction of their maximum. */
const weakPart = 0.3;

const log = (fighter: Fighter, what: string) =>
  sGLog.debug(`soldier(${fighter.unit.teamID}:${fighter.unit.unitID}) ${what}`);
/**
 * A roll of 0.25 counts as 25: it succeeds at 30 percent, but not at 25.
 */
const succeeds = (percent: number) => 100 * battleChance() < percent;

/** Damages the target with all that the attacker's attributes add: critical hits, splash, life steal and so on. */
export function attack(attacker: Fighter, target: Unit, strength: number): void {
  const { unit, unitAttribute, node } = attacker;
  const read = (attribute: SoldierAttributeId) => unitAttribute.attributeSystem.getValue(attribute);
  const victim = target.fighter;
  let damage = strength;
  let hurtType = eUnitHurtType.normal;

  const criticalChance = read('criticalChance');
  const criticalDamage = read('criticalDamage');
  if (criticalChance > 0 && criticalDamage > 0 && succeeds(criticalChance)) {
    damage = Math.floor((damage * criticalDamage) / 100);
    hurtType = eUnitHurtType.critical;
    log(attacker, 'critical');
  }
  // Based on the damage after a critical hit: 100 doubled to 200 gives 60 at 30 percent splash.
  // The target is skipped because he takes the main hit below.
  const splash = read('splashDamage');
  if (splash > 0) {
    const near = unit.battleManager?.getAttackableDistanceHostileUnit(attacker, splashRange) ?? [];
    for (const other of near) {
      if (other !== victim) other.onHurt(unit, Math.floor((damage * splash) / 100), eUnitHurtType.splash);
    }
    log(attacker, 'splash');
  }
  const extra = read('extDamage');
  if (extra > 0 && victim) {
    victim.onHurt(unit, Math.floor((damage * extra) / 100), eUnitHurtType.extra);
    log(attacker, 'extDamage');
  }
  // Based on the damage before the victim's reduction and shields, and rounded up: 33 percent of
  // 10 heals 4.
  const suckBloodChance = read('suckBloodChance');
  const suckBlood = read('suckBlood');
  if (suckBloodChance > 0 && suckBlood > 0 && victim && succeeds(suckBloodChance)) {
    unit.onHeal(unit, Math.ceil((suckBlood * damage) / 100));
    log(attacker, 'Suck Blood');
  }
  const killChance = read('oneHitKillChance');
  if (killChance > 0 && victim) {
    // Read after the extra hit, which may have pushed the victim below the limit. With a maximum
    // of 1000, 299 qualifies and 300 doesn't.
    const { hp, maxHP } = victim.unitHealth;
    if (hp < weakPart * maxHP && succeeds(killChance)) {
      // The victim can still survive, because `hurt` applies immunity and reduction to this damage
      // too.
      damage = maxHP;
      hurtType = eUnitHurtType.oneHitKill;
      log(attacker, 'One Hit Kill');
    }
  }

  damage = Math.floor(damage);
  // Emitted before the main hit, so hits that a buff adds in response land first.
  node.emit(sSoldierNodeEvent.attack, target, damage);
  hurt(target, unit, damage, hurtType);
}

/** Damages a soldier or a base. A soldier's skills and buffs may reduce the damage first. */
export function hurt(target: Unit, source: Unit | null, strength: number, type: eUnitHurtType): void {
  const victim = target.fighter;
  if (!victim) {
    target.health?.onHurt(source, strength, type);
    return;
  }
  // Comes first, so that whatever a skill changes at once already counts for this hit.
  victim.tryUseSkill();
  let damage = strength;
  let hurtType = type;
  // An immune victim still gets a hit of 0 with its own type, and the hurt event is still emitted.
  if (victim.unitBuffPackage.hasFlag(eFlagType.immuneDamage)) {
    damage = 0;
    hurtType = eUnitHurtType.immuneDamage;
  } else {
    const reduction = victim.unitAttribute.attributeSystem.getValue('damageReduction');
    if (reduction > 0) {
      damage = Math.floor((damage * (100 - reduction)) / 100);
      log(victim, 'damageReduction');
    }
  }
  damage = Math.floor(damage);
  victim.unitHealth.onHurt(source, damage, hurtType);
  // Emitted after the health component has handled the hit, so listeners see the new hit points.
  victim.node.emit(sSoldierNodeEvent.hurt, source, damage);
}

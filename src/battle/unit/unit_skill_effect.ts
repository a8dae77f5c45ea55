/*
 * Turns an effect name and a number into a strike, healing or a new buff. `addSkillEffect` picks a
 * handler by name and takes the soldier on its own node as the caster. The handler then calls the
 * target's unit or buff package.
 */
import type { SkillEffect } from '../../data/soldier_skill_config';
import { Component } from '../../engine/component';
import { sGLog } from '../../framework/g_log';
import { Fighter } from './fighter';
import { eUnitHurtType } from './unit_event';

export enum eSkillEffectType {
  invalid = 0,
  buff = 1,
  damagePercent = 2,
  damageTargetMaxHPPercent = 3,
  damage = 4,
  damageTimes = 5,
  healPercent = 6,
  heal = 7,
  max = 8,
}

type Handler = (caster: Fighter, target: Fighter, param: number) => void;

const attackOf = (fighter: Fighter) => fighter.unitAttribute.attributeSystem.getValue('attack');
/**
 * Rounded up, so 15 percent of 250 gives 38 instead of 37.5.
 */
const percentOfMaxHP = (fighter: Fighter, percent: number) =>
  Math.ceil((fighter.unitAttribute.attributeSystem.getValue('maxHP') * percent) / 100);
const strike = (caster: Fighter, target: Fighter, damage: number) =>
  target.unit.onHurt(caster.unit, damage, eUnitHurtType.normal);

const handlers: Record<SkillEffect, Handler> = {
  buff: (caster, target, buffID) => target.unitBuffPackage.addBuff(caster, buffID),
  damage: strike,
  damagePercent: (caster, target, percent) =>
    strike(caster, target, Math.ceil((attackOf(caster) * percent) / 100)),
  damageTimes: (caster, target, times) => {
    // Each strike is a separate hit with the attack rounded down: an attack of 12.8 and 3 times
    // give three hits of 12, 36 in all.
    for (let i = 0; i < times; i++) strike(caster, target, Math.floor(attackOf(caster)));
  },
  damageTargetMaxHPPercent: (caster, target, percent) =>
    strike(caster, target, percentOfMaxHP(target, percent)),
  heal: (caster, target, amount) => target.unit.onHeal(caster.unit, amount),
  healPercent: (caster, target, percent) => target.unit.onHeal(caster.unit, percentOfMaxHP(target, percent)),
};

/** Applies an effect of this soldier's skills and buffs to a target. */
export class UnitSkillEffect extends Component {
  addSkillEffect(target: Fighter, type: string, param: number): void {
    sGLog.debug('add skill effect', type, param);
    // `hasOwn` keeps out names that objects inherit, such as `toString`, which a plain lookup
    // would take for a handler. An unknown name has no effect.
    const handler = Object.hasOwn(handlers, type) && handlers[type as SkillEffect];
    const caster = this.getComponent(Fighter);
    if (!handler || !caster) return;
    sGLog.debug('callback skill effect', type, param);
    handler(caster, target, param);
  }
}

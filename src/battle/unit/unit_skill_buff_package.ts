/*
 * Runs the buffs of one soldier from adding to removal. `addBuff` stores a buff and lets `begin`
 * apply its flag, attributes, shield and figure, which `removeBuff` takes back. A buff also ends
 * when its time runs out in `battleUpdate`, when its shield breaks or when it reaches its trigger
 * limit. Attack and hurt events of the node pass through `answer` to `tryTrigger`, which checks
 * the row's conditions before the effects run.
 */
import type { AttributePos } from '../../army/attribute_slot';
import { type SoldierBufferRow, sSoldierBufferConfig } from '../../data/soldier_buffer_config';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { sGLog } from '../../framework/g_log';
import { sGTime } from '../../framework/g_time';
import { sGNode } from '../../ui/g_node';
import { battleChance } from '../battle_chance';
import { lastingEffect } from '../feel/unit_effects';
import { applyEffects } from './effect_lists';
import { Fighter } from './fighter';
import { eFlagType } from './flag_type';
import { withEntry } from './in_order';
import type { Unit } from './unit';
import { sSoldierNodeEvent } from './unit_event';
import { UnitSearch } from './unit_search';
import { UnitShieldPackage } from './unit_shield_package';
import { UnitSkillEffect } from './unit_skill_effect';

/**
 * A buff row holds the name of its event, and `tryTrigger` looks that name up here, so a renamed
 * member would no longer match the rows.
 */
export enum eBuffTriggerEvent {
  invalid = 0,
  onAddBuff = 1,
  onRemoveBuff = 2,
  onAttack = 3,
  onHurt = 4,
  max = 5,
}

/** An active buff of a soldier. */
export class UnitSkillBuff {
  /** Remaining battle seconds. 0 means no end. */
  duration = 0;
  triggerCount = 0;
  /** Time of the last trigger, in milliseconds of the game clock. */
  triggerTimestamp = 0;
  /** The unit that added the buff last. */
  sourceUnitID = 0;

  constructor(
    readonly id: number,
    readonly buffEntry: SoldierBufferRow,
  ) {}
}

/** The buffs of a soldier. A buff can change attributes, set flags, add a shield and have effects when it is triggered. */
export class UnitSkillBuffPackage extends Component {
  /** By buff id, in ascending order. */
  unitSkillBuffDic = new Map<number, UnitSkillBuff>();
  /** Number of active buffs that set each flag. */
  flagRefDic: number[] = new Array(eFlagType.max).fill(0);
  effectSpineNodeDic = new Map<number, Node>();
  /** Events whose effects are running now. They can't be triggered again by those effects. */
  private readonly busy = new Set<eBuffTriggerEvent>();
  private search!: UnitSearch;
  private effect!: UnitSkillEffect;
  private shields!: UnitShieldPackage;

  override onEnable(): void {
    const { node } = this;
    this.flagRefDic.fill(0);
    this.busy.clear();
    this.effect = sGNode.addUniqueComponent(node, UnitSkillEffect);
    this.search = sGNode.addUniqueComponent(node, UnitSearch);
    this.shields = sGNode.addUniqueComponent(node, UnitShieldPackage);
    // When a shield breaks, the package has already deleted it, so the `removeShield` call inside
    // `removeBuff` finds nothing and the two don't call each other in circles.
    this.shields.removeBuff = (id) => this.removeBuff(id);
    node.on(sSoldierNodeEvent.attack, (target) => this.answer(eBuffTriggerEvent.onAttack, target), this);
    node.on(sSoldierNodeEvent.hurt, (source) => this.answer(eBuffTriggerEvent.onHurt, source), this);
  }

  override onDisable(): void {
    this.removeAllSpineEffect();
    this.node.targetOff(this);
    sGNode.targetOff(this);
  }

  /** If the buff is already active, only its duration restarts. */
  addBuff(source: Fighter, buffID: number): true | undefined {
    const entry = sSoldierBufferConfig.getEntry(buffID);
    const own = this.getComponent(Fighter);
    if (!entry || !own || own.unitHealth.isDead()) return undefined;
    let buff = this.unitSkillBuffDic.get(buffID);
    if (!buff) {
      buff = new UnitSkillBuff(buffID, entry);
      // Stored before `begin`, because effects triggered there may add the same buff again. That
      // call then finds it and only restarts the duration instead of beginning it twice.
      this.unitSkillBuffDic = withEntry(this.unitSkillBuffDic, buffID, buff);
      this.begin(own, buff);
    }
    buff.sourceUnitID = source.unit.unitID;
    buff.duration = entry.duration;
    sGLog.debug('add buff', buffID);
    return true;
  }

  removeBuff(buffID: number): void {
    const buff = this.unitSkillBuffDic.get(buffID);
    const own = this.getComponent(Fighter);
    if (!buff || !own) return;
    // Deleted before the rest is reverted. If the trigger below reaches its limit and calls
    // `removeBuff` again, this buff is no longer found, so its flag and attributes aren't taken
    // back twice.
    this.unitSkillBuffDic.delete(buffID);
    const { flag } = buff.buffEntry;
    // Counted, not switched: with two buffs setting the same flag, the first removal leaves 1 and
    // `hasFlag` stays true.
    if (flag) this.flagRefDic[eFlagType[flag]]--;
    this.changeAttributes(own, buff.buffEntry, -1);
    this.shields.removeShield(buffID);
    this.removeSpineEffect(buffID);
    this.tryTrigger(buff, eBuffTriggerEvent.onRemoveBuff, null);
    sGLog.debug('remove buff', buffID);
  }

  getBuff(buffID: number): UnitSkillBuff | undefined {
    return this.unitSkillBuffDic.get(buffID);
  }

  hasFlag(flag: eFlagType): boolean {
    return this.flagRefDic[flag] > 0;
  }

  battleUpdate(dt: number): void {
    if (!this.unitSkillBuffDic.size) return;
    for (const buff of this.unitSkillBuffDic.values()) {
      if (buff.duration <= 0) continue;
      buff.duration = Math.max(0, buff.duration - dt);
      // Must happen in the same update, because the check above takes 0 for a buff without end.
      // With 0.3 seconds left and a `dt` of 0.5, the time is clamped to 0 and the buff goes now. A
      // Map allows deleting the current entry during the loop.
      if (!buff.duration) this.removeBuff(buff.id);
    }
  }

  /** Shows a figure on the soldier while the buff is active. */
  addSpineEffect(buffID: number, path?: string, animations: string[] = []): void {
    if (!path) return;
    this.removeSpineEffect(buffID);
    const shown = lastingEffect(this.node, path, animations);
    if (shown) this.effectSpineNodeDic.set(buffID, shown);
  }

  removeSpineEffect(buffID: number): void {
    const shown = this.effectSpineNodeDic.get(buffID);
    if (!shown) return;
    this.effectSpineNodeDic.delete(buffID);
    shown.destroy();
  }

  removeAllSpineEffect(): void {
    for (const buffID of this.effectSpineNodeDic.keys()) this.removeSpineEffect(buffID);
  }

  private begin(own: Fighter, buff: UnitSkillBuff): void {
    const { id, buffEntry } = buff;
    const { flag, shield, spine, animations } = buffEntry;
    if (flag) this.flagRefDic[eFlagType[flag]]++;
    this.changeAttributes(own, buffEntry, 1);
    // The row gives a percentage of the maximum, rounded up: 15 with a `maxHP` of 333 gives 49.95,
    // so a shield of 50.
    if (shield) this.shields.addShield(id, Math.ceil((shield / 100) * own.unitHealth.maxHP));
    this.tryTrigger(buff, eBuffTriggerEvent.onAddBuff, null);
    this.addSpineEffect(id, spine, animations);
  }

  /** A `sign` of -1 reverts the changes. */
  private changeAttributes(own: Fighter, entry: SoldierBufferRow, sign: 1 | -1): void {
    const { attributeTypeArray, attributePosArray, attributeValueArray } = entry;
    if (!attributeTypeArray) return;
    const slot = own.unitAttribute.attributeSystem.getSlot('buff');
    attributeTypeArray.forEach((attribute, i) => {
      slot.addPosValue(attribute, attributePosArray![i] as AttributePos, sign * attributeValueArray![i]);
    });
  }

  private answer(event: eBuffTriggerEvent, other: Unit | null): void {
    if (!this.unitSkillBuffDic.size || this.busy.has(event)) return;
    this.busy.add(event);
    try {
      for (const buff of this.unitSkillBuffDic.values()) this.tryTrigger(buff, event, other);
    } finally {
      // Also runs if an effect throws. Otherwise the event would stay blocked for this soldier
      // until the next `onEnable`.
      this.busy.delete(event);
    }
  }

  private tryTrigger(buff: UnitSkillBuff, event: eBuffTriggerEvent, other: Unit | null): void {
    const { triggerEvent, triggerInterval, triggerChance, triggerLimit } = buff.buffEntry;
    if (!triggerEvent || eBuffTriggerEvent[triggerEvent] !== event) return;
    const now = sGTime.timestamp();
    // The interval is in seconds and the clock in milliseconds. With an interval of 2 and a last
    // trigger at 10000, an event at 11500 is dropped and one at 12000 passes.
    if (triggerInterval > 0 && now - buff.triggerTimestamp < 1000 * triggerInterval) return;
    // With a chance of 25, a draw of 0.2 becomes 20 and passes, while 0.3 becomes 30 and stops
    // here. A missing or 0 chance skips the draw.
    if (triggerChance && 100 * battleChance() >= triggerChance) return;
    applyEffects(buff.buffEntry, { search: this.search, effect: this.effect }, other?.fighter ?? null);
    buff.triggerCount++;
    buff.triggerTimestamp = now;
    if (triggerLimit > 0 && buff.triggerCount >= triggerLimit) this.removeBuff(buff.id);
  }
}

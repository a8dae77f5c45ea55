/*
 * Holds a soldier's skills with their cooldowns and carries them out. `useSkill` asks
 * `checkUseSkill`, records the use, hands the row to `applyEffects` and shows passing figures on
 * the targets and on the soldier. `battleUpdate` has to be called with the elapsed battle time,
 * since it is what counts the cooldowns down. `onEnable` puts the search, effect, shield and buff
 * components on the same node.
 */
import { type SoldierSkillRow, sSoldierSkillConfig } from '../../data/soldier_skill_config';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { sGLog } from '../../framework/g_log';
import { sGNode } from '../../ui/g_node';
import { passingEffect } from '../feel/unit_effects';
import { applyEffects } from './effect_lists';
import { HitPoints } from './hit_points';
import { eSearchRelation, eSearchType, UnitSearch } from './unit_search';
import { UnitShieldPackage } from './unit_shield_package';
import { UnitSkillBuffPackage } from './unit_skill_buff_package';
import { UnitSkillEffect } from './unit_skill_effect';

/**
 * `ok` must stay 0, because `useSkill` treats any other code as a refusal.
 */
export enum eUseSkillError {
  ok = 0,
  inCD = 1,
  dead = 2,
  flagForbid = 3,
  skillNotExist = 4,
  inUsing = 5,
}

export class UnitSkill {
  /** Battle seconds until it can be used again. */
  cd = 0;
  useTimes = 0;

  constructor(readonly entry: SoldierSkillRow) {}
}

/** The skills of a soldier. `Soldier` decides when to use them. */
export class UnitSkillPackage extends Component {
  skillDic = new Map<number, UnitSkill>();
  /** Id of the last temporary effect. */
  tempSpineAiid = 0;
  tempEffectSpineNodeDic = new Map<number, Node>();
  private hitPoints: HitPoints | null = null;
  private search!: UnitSearch;
  private effect!: UnitSkillEffect;

  override onEnable(): void {
    const { node } = this;
    sGNode.addUniqueComponent(node, UnitSkillBuffPackage);
    sGNode.addUniqueComponent(node, UnitShieldPackage);
    this.effect = sGNode.addUniqueComponent(node, UnitSkillEffect);
    this.search = sGNode.addUniqueComponent(node, UnitSearch);
  }

  override onDisable(): void {
    this.removeAllTempSpine();
    sGNode.targetOff(this);
  }

  addSkill(skillID: number): void {
    const entry = sSoldierSkillConfig.getEntry(skillID);
    if (entry && !this.skillDic.has(skillID)) this.skillDic.set(skillID, new UnitSkill(entry));
  }

  getSkill(skillID: number): UnitSkill | undefined {
    return this.skillDic.get(skillID);
  }

  /** A skill without a cooldown can be used only once. */
  checkUseSkill(skillID: number): eUseSkillError {
    const skill = this.skillDic.get(skillID);
    if (!skill) return eUseSkillError.skillNotExist;
    this.hitPoints ??= this.getComponent(HitPoints);
    // A node without hit points counts as dead.
    if (this.hitPoints?.isDead() ?? true) return eUseSkillError.dead;
    // With a cooldown of 8, the skill is ready again once `cd` has fallen to 0 or below. With a
    // cooldown of 0, `useTimes` decides, and after the first use the answer stays `inCD`.
    const ready = skill.entry.cd ? skill.cd <= 0 : !skill.useTimes;
    return ready ? eUseSkillError.ok : eUseSkillError.inCD;
  }

  /** True for a healing skill while the soldier and all friendly soldiers have full hit points. */
  isHealInVain(skillID: number): boolean {
    if (!this.skillDic.get(skillID)?.entry.triggerSkillEffectType?.includes('healPercent')) return false;
    const [weakest] = this.search.searchSoldier(eSearchRelation.friendly, eSearchType.lowestHP, 1);
    // An empty search result, for example without a battle field, counts as in vain too.
    return !weakest?.unitHealth.isWounded();
  }

  useSkill(skillID: number): eUseSkillError {
    const code = this.checkUseSkill(skillID);
    if (code) return code;
    const skill = this.skillDic.get(skillID)!;
    const { entry } = skill;
    // The use and the cooldown are recorded before the effects, so the skill is spent even if no
    // target is found, and an effect that asked for it again would be refused.
    skill.useTimes++;
    skill.cd = entry.cd;
    applyEffects(entry, { search: this.search, effect: this.effect }, undefined, (target) =>
      target.unitSkillPackage.addTempSpine(entry.targetSpine, entry.targetAnimations),
    );
    this.addTempSpine(entry.spine, entry.animations);
    sGLog.debug('use skill', skillID);
    return eUseSkillError.ok;
  }

  battleUpdate(dt: number): void {
    // May end slightly below 0: 0.1 with a `dt` of 0.25 gives -0.15, which counts as ready.
    for (const skill of this.skillDic.values()) if (skill.cd > 0) skill.cd -= dt;
  }

  /** Shows a figure on the soldier until its animations end. */
  addTempSpine(path?: string, animations: string[] = []): void {
    if (!path) return;
    // Each figure gets its own number, so two with the same path can be shown together and the end
    // of one removes only its own entry.
    const number = ++this.tempSpineAiid;
    const shown = passingEffect(this.node, path, animations, () =>
      this.tempEffectSpineNodeDic.delete(number),
    );
    if (shown) this.tempEffectSpineNodeDic.set(number, shown);
  }

  removeAllTempSpine(): void {
    for (const shown of this.tempEffectSpineNodeDic.values()) shown.destroy();
    this.tempEffectSpineNodeDic.clear();
  }
}

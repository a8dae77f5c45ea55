import type { EffectLists } from '../../data/soldier_skill_config';
import type { Fighter } from './fighter';
import { eSearchRelation, eSearchType, type UnitSearch } from './unit_search';
import type { UnitSkillEffect } from './unit_skill_effect';

/** The components that find the targets and apply the effects. */
export interface EffectTools {
  search: UnitSearch;
  effect: UnitSkillEffect;
}

/**
 * Applies all effects of a skill or a buff. `other` is the other soldier of the event that triggered a buff. It is null if
 * the event had none, and undefined for a skill. `reached` is called for every soldier that an effect reaches.
 */
export function applyEffects(
  row: EffectLists,
  { search, effect }: EffectTools,
  other?: Fighter | null,
  reached?: (target: Fighter) => void,
): void {
  row.triggerTargetRelation?.forEach((name, i) => {
    const relation = eSearchRelation[name];
    const type = eSearchType[(row.triggerTargetSearch?.[i] ?? 'invalid') as keyof typeof eSearchType] ?? 0;
    const count = row.triggerTargetCount?.[i] ?? 1;
    const ofEvent = relation === eSearchRelation.target && other !== undefined;
    const targets = ofEvent ? (other ? [other] : []) : search.searchSoldier(relation, type, count);
    for (const target of targets) {
      reached?.(target);
      effect.addSkillEffect(
        target,
        row.triggerSkillEffectType?.[i] ?? '',
        row.triggerSkillEffectParam?.[i] ?? 1,
      );
    }
  });
}

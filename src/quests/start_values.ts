/*
 * Chooses the source of the start value by condition type: a statistic, the passed stage, a
 * building level, or 0.
 */
import type { Decimal } from 'decimal.js';
import { LocalStage } from '../campaign/local_stage';
import type { ConditionType } from '../data/quest_condition_type';
import type { GLocalModel } from '../framework/g_local_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import type { ConditionParams } from './condition';
import { isQuestStat, LocalQuestStat } from './local_quest_stat';

/** The progress of a new condition: what the player has already reached. Conditions that count events start at 0. */
export function startValueOf(
  type: ConditionType,
  { id }: ConditionParams,
  model: GLocalModel,
): Decimal.Value {
  // Statistics come first, because the switch would give them 0.
  if (isQuestStat(type)) return model.getModule(LocalQuestStat).getValue(type);
  // An unknown building counts as level 0.
  const getLevel = () => model.getModule(LocalBuildingPackage).getBuilding(id)?.getLevel() ?? 0;
  switch (type) {
    case 'passStage':
      return model.getModule(LocalStage).getCurrentPassStageID();
    case 'upgradeBuilding':
      return getLevel();
    case 'unlockBuilding':
      // Unlocking is a yes or no: level 12 gives 1, level 0 gives 0.
      return Math.min(1, getLevel());
    default:
      return 0;
  }
}

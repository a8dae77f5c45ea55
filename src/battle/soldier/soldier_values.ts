/*
 * Builds a soldier's attribute system from his level and then layers bonuses on it in named slots.
 * Player soldiers get the percentages from the player's own attributes, then extra strength or the
 * battle bonuses, and last the gains of the mode and of talents. Enemies get only the extra
 * strength. The helpers change the system they are given in place.
 */
import type { AttributeSystem } from '../../army/attribute_system';
import { LocalAttribute } from '../../army/local_attribute';
import type { LocalSoldier } from '../../army/local_soldier';
import { applySoldierPercents } from '../../army/soldier_percents';
import { sGGame } from '../../framework/g_game';
import { enumTeam } from '../battle_type';
import type { LocalBattleMode } from '../local_battle_mode';

/**
 * Looked up anew on each call, so it follows the current `localModel`.
 */
const playerSystem = (): AttributeSystem => sGGame.localModel.getModule(LocalAttribute).attributeSystem;

/** Attributes of a soldier of a wave or an arena team. `percent` is additional strength. */
export function valuesByLevel(
  soldier: LocalSoldier,
  team: enumTeam,
  mode: LocalBattleMode | undefined,
  level: number,
  percent: number,
): AttributeSystem {
  // Level 0 or below counts as level 1.
  const atLeast1 = Math.max(1, level);
  if (team !== enumTeam.player) {
    return strengthen(soldier.getEnemySoldierLevelAttributeSystem(atLeast1), percent);
  }
  const system = soldier.getPlayerSoldierLevelAttributeSystem(atLeast1);
  applySoldierPercents(system, playerSystem(), soldier.card?.entry.type, mode?.percentGroups);
  strengthen(system, percent);
  addGains(system, soldier, mode);
  return system;
}

/** Attributes of a soldier that the player has bought or called. */
export function valuesOfOwn(soldier: LocalSoldier, mode?: LocalBattleMode): AttributeSystem {
  // A level of 0 gives the values of level 1.
  const system = soldier.getPlayerSoldierLevelAttributeSystem(soldier.getLevel() || 1);
  applySoldierPercents(system, playerSystem(), soldier.card?.entry.type, ['building']);
  applyBattleBuff(system);
  addGains(system, soldier, mode);
  return system;
}

/** Applies the battle bonuses that the player has chosen. */
export function applyBattleBuff(system: AttributeSystem): void {
  const player = playerSystem();
  const slot = system.getSlot('battleBuff');
  // A stored value of 120 gives the factor 1.2.
  slot.setPosValue('attack', 'mul', player.getValue('battleAttackAddPercent') / 100);
  slot.setPosValue('maxHP', 'mul', player.getValue('battleMaxHPAddPercent') / 100);
}

/** Multiplies a soldier's hit points and attack. 100 percent changes nothing. */
export function scaleStrength(system: AttributeSystem, percent: number): void {
  const slot = system.getSlot('ext');
  slot.addPosValue('maxHP', 'mul', percent / 100);
  slot.addPosValue('attack', 'mul', percent / 100);
}

/**
 * With 50 percent, hit points and attack are multiplied by 1.5, but the attack interval is divided
 * by only 1.05, because a tenth of the percentage goes into speed. Zero or less leaves the system
 * as it is.
 */
function strengthen(system: AttributeSystem, percent: number): AttributeSystem {
  if (percent <= 0) return system;
  scaleStrength(system, percent + 100);
  system.getSlot('ext').addPosValue('attackInterval', 'div', (percent / 10 + 100) / 100);
  return system;
}

function addGains(system: AttributeSystem, soldier: LocalSoldier, mode?: LocalBattleMode): void {
  mode?.strengthen(soldier, system);
  soldier.addTalents(system);
}

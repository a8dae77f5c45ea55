import type { PlayerAttributeId } from '../data/player_attribute_config';
import type { AttributeSystem } from './attribute_system';
import { eAttributeValueType } from './attribute_system';

/** Bonuses of the player's attributes that not every soldier gets: those of buildings and of the tower. */
export type SoldierPercentGroup = 'building' | 'pata';

const typeNames: Record<string, string> = { melee: 'Melee', range: 'Range', air: 'Air' };
const stats = ['MaxHP', 'Attack', 'AttackInterval'] as const;

/**
 * A percentage of the player as a bonus on top of 100. These attributes have no base, so what cards and guardians
 * add as `percentAdd` would be lost in their total and is counted here.
 */
export function getPercentBonus(player: AttributeSystem, attribute: PlayerAttributeId): number {
  return player.getValue(attribute) + player.getValue(attribute, eAttributeValueType.percent) - 100;
}

/** Puts the player's percentages for soldiers of this card type into slot "player" of a soldier's system. */
export function applySoldierPercents(
  soldier: AttributeSystem,
  player: AttributeSystem,
  cardType: string | undefined,
  groups: readonly SoldierPercentGroup[] = [],
): void {
  const [maxHP, attack, attackInterval] = stats.map((stat) => {
    const ids = [`allSoldier${stat}Percent`];
    const type = cardType && typeNames[cardType];
    if (type) ids.push(`${type.toLowerCase()}Soldier${stat}AddPercent`);
    for (const group of groups) {
      ids.push(`${group}AllSoldier${stat}AddPercent`);
      if (type) ids.push(`${group}${type}Soldier${stat}AddPercent`);
    }
    return ids.reduce((sum, id) => sum + getPercentBonus(player, id as PlayerAttributeId), 100) / 100;
  });
  const slot = soldier.getSlot('player');
  slot.setPosValue('maxHP', 'mul', maxHP);
  slot.setPosValue('attack', 'mul', attack);
  slot.setPosValue('attackInterval', 'div', attackInterval);
}

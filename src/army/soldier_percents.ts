import type { PlayerAttributeId } from '../data/player_attribute_config';
import type { AttributeSystem } from './attribute_system';
import { eAttributeValueType } from './attribute_system';

/**
 * Bonuses that only some soldiers get. "building": from the buildings of the home base, for soldiers that the player
 * buys or summons. "pata": from the dungeon of time, for his team there.
 */
export type SoldierPercentGroup = 'building' | 'pata';

const typeNames: Record<string, string> = { melee: 'Melee', range: 'Range', air: 'Air' };
const stats = ['MaxHP', 'Attack', 'AttackInterval'] as const;

/**
 * The sum of the bonuses for a percentage attribute of the player: 10 means 10% more. Cards and guardians add theirs
 * with `percentAdd`. The attribute has no base, so these bonuses don't appear in its total and are added here.
 */
export function getPercentBonus(player: AttributeSystem, attribute: PlayerAttributeId): number {
  return player.getValue(attribute) + player.getValue(attribute, eAttributeValueType.percent) - 100;
}

/** Writes the player's bonuses for soldiers of this card type into slot "player" of the soldier's attributes. */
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

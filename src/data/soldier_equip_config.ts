import type { SoldierAttributeId } from './soldier_attribute_config';
import { table } from './table';

export interface SoldierEquipRow {
  id: number;
  /** The skin that the equipment belongs to. Its soldier gets the bonus, even before he wears the skin. */
  skinID: number;
  name: string;
  desc: string;
  attributeType: SoldierAttributeId;
  attributePos: 'add';
  /** Bonus for each level. */
  attributeValue: number;
  /** Text key. "${value}" in the text is replaced by the bonus. */
  attrDesc: string;
  /** Half the price of the first upgrade. Each further one costs twice as much as the one before. */
  upgradeBase: number;
  icon: string;
}

const row = (
  id: number,
  attributeType: SoldierAttributeId,
  attributeValue: number,
  icon: number,
): SoldierEquipRow => ({
  id,
  skinID: 1,
  name: `equip.name${id}`,
  desc: `equip.desc${id}`,
  attributeType,
  attributePos: 'add',
  attributeValue,
  attrDesc: `equip.attrDesc${id}`,
  upgradeBase: 100000,
  icon: `images/main/equipment_icon/equipment_icon${icon}`,
});

export const sSoldierEquipConfig = table<SoldierEquipRow>([
  row(1, 'maxHP', 60, 1),
  row(2, 'attack', 15, 6),
  row(3, 'maxHP', 75, 2),
  row(4, 'attack', 25, 4),
  row(5, 'attack', 20, 5),
  row(6, 'maxHP', 50, 3),
]);

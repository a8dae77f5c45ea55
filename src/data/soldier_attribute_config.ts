/*
 * Lists the battle attributes once and derives both the id type and the table from that list. Name
 * and description keys come from the id, so a new attribute needs only a row here and its texts.
 */
import type { AttributeRow } from './attribute_row';
import { table } from './table';

const rows = [
  { id: 'maxHP', init: 0, icon: 'images/main/buff_icon/buff_icon40' },
  { id: 'attack', init: 0, icon: 'images/main/buff_icon/buff_icon41' },
  { id: 'attackInterval', init: 0 },
  { id: 'moveSpeed', init: 0 },
  { id: 'criticalChance', init: 0 },
  { id: 'criticalDamage', init: 0 },
  { id: 'spineScale', init: 100 },
  { id: 'splashDamage', init: 0 },
  { id: 'extDamage', init: 0 },
  { id: 'damageReduction', init: 0 },
  { id: 'shootCount', init: 1 },
  { id: 'cantActionChance', init: 0 },
  { id: 'cantMoveChance', init: 0 },
  { id: 'suckBlood', init: 0 },
  { id: 'suckBloodChance', init: 0 },
  { id: 'oneHitKillChance', init: 0 },
  { id: 'pataAddStar', init: 0 },
] as const;

/**
 * `as const` keeps the ids as literals. Without it, this type would be just `string` and
 * misspelled ids would compile.
 */
export type SoldierAttributeId = (typeof rows)[number]['id'];

/** The attributes of soldiers and bases in battle. */
export const sSoldierAttributeConfig = table<AttributeRow<SoldierAttributeId>>(
  rows.map((row) => ({
    ...row,
    name: `soldierAttribute.${row.id}`,
    desc: `soldierAttribute.${row.id}Desc`,
  })),
);

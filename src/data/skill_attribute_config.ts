import type { AttributeRow } from './attribute_row';
import { table } from './table';

export type SkillAttributeId = 'attr1' | 'attr2' | 'attr3' | 'attr4' | 'attr5';

const ids: SkillAttributeId[] = ['attr1', 'attr2', 'attr3', 'attr4', 'attr5'];

/** The attributes of a player skill. Their meaning depends on the skill. */
export const sSkillAttributeConfig = table<AttributeRow<SkillAttributeId>>(
  ids.map((id) => ({ id, name: `skillAttribute.${id}`, init: 0 })),
);

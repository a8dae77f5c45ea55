import type { AttributeRow } from './attribute_row';
import { table } from './table';

export type SkillAttributeId = 'attr1' | 'attr2' | 'attr3' | 'attr4' | 'attr5';

const ids: SkillAttributeId[] = ['attr1', 'attr2', 'attr3', 'attr4', 'attr5'];

/** The numbers of a player skill; each skill gives them its own meaning. */
export const sSkillAttributeConfig = table<AttributeRow<SkillAttributeId>>(
  ids.map((id) => ({ id, name: `skillAttribute.${id}`, init: 0 })),
);

/** Whose attributes a bonus or a question is about. */
export enum eAttributeObjectType {
  player = 0,
  skill = 1,
  soldier = 2,
}

export type AttributeObjectType = eAttributeObjectType | keyof typeof eAttributeObjectType;

/** The kind of owner that an attribute belongs to. */
export enum eAttributeObjectType {
  player = 0,
  skill = 1,
  soldier = 2,
}

export type AttributeObjectType = eAttributeObjectType | keyof typeof eAttributeObjectType;

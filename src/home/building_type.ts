/** What a building is for, the same in every age. Part of its id. */
export enum eBuildingType {
  invalid = 0,
  base = 1,
  granary = 2,
  mineFactory = 3,
  industry = 4,
  energy = 5,
  politics = 6,
  medical = 7,
  amusement = 8,
  culture = 9,
  max = 10,
}

/** The types of all buildings, in the order in which they are unlocked. */
export const buildingTypes: readonly eBuildingType[] = Array.from(
  { length: eBuildingType.max - 1 },
  (_, i) => i + 1,
);

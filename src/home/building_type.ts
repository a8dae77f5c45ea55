/** The types are the same in each age. The id of a building is 1000 × age + type. */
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

/** All valid types, in the order in which the buildings are unlocked. */
export const buildingTypes: readonly eBuildingType[] = Array.from(
  { length: eBuildingType.max - 1 },
  (_, i) => i + 1,
);

/** The card table contains the names of these members, not their numbers. */
export enum eCardType {
  invalid = 0,
  disaster = 1,
  tech = 2,
  summon = 3,
  totem = 4,
  melee = 5,
  range = 6,
  air = 7,
  magic = 8,
  max = 9,
}

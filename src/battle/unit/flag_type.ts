/** States that a buff can give a soldier. */
export enum eFlagType {
  invalid = 0,
  cantMove = 1,
  cantAction = 2,
  immuneDamage = 3,
  max = 4,
}

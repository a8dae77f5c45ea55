/** What holds on a floor of a tower, from a list that names the floors from which on something else does. */
export function lastUpTo<T>(list: readonly (readonly [floor: number, value: T])[], floor: number): T {
  return list.findLast(([from]) => from <= floor)![1];
}

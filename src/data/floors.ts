/** `list` has the first floor of each value, in ascending order. Returns the value for the given floor. */
export function lastUpTo<T>(list: readonly (readonly [floor: number, value: T])[], floor: number): T {
  return list.findLast(([from]) => from <= floor)![1];
}

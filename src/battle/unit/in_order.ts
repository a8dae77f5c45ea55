/** A copy with an additional entry, sorted by key. The old map doesn't change, so a loop over it can continue. */
export function withEntry<T>(map: ReadonlyMap<number, T>, key: number, value: T): Map<number, T> {
  return new Map([...map, [key, value] as const].sort(([a], [b]) => a - b));
}

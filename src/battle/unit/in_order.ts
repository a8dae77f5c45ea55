/** A copy with one entry more, in ascending order of the keys. Whoever walks the old map goes on undisturbed. */
export function withEntry<T>(map: ReadonlyMap<number, T>, key: number, value: T): Map<number, T> {
  return new Map([...map, [key, value] as const].sort(([a], [b]) => a - b));
}

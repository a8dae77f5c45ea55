import { host } from '../engine/host';

/** A random entry. Undefined for an empty array. */
export function pickRandom<T>(list: readonly T[]): T | undefined {
  return list[Math.floor(host.random() * list.length)];
}

/** A random entry. Its probability is proportional to its weight. Undefined if all weights are 0. */
export function pickWeighted<T>(list: readonly T[], weightOf: (entry: T) => number): T | undefined {
  let place = host.random() * list.reduce((sum, entry) => sum + weightOf(entry), 0);
  for (const entry of list) {
    const weight = weightOf(entry);
    if (place < weight) return entry;
    place -= weight;
  }
  return undefined;
}

/** Returns a copy in random order. */
export function shuffle<T>(list: readonly T[]): T[] {
  const left = [...list];
  const shuffled: T[] = [];
  while (left.length) shuffled.push(left.splice(Math.floor(host.random() * left.length), 1)[0]);
  return shuffled;
}

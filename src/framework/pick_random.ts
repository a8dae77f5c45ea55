import { host } from '../engine/host';

/** One entry, each with equal chance; nothing from an empty list. */
export function pickRandom<T>(list: readonly T[]): T | undefined {
  return list[Math.floor(host.random() * list.length)];
}

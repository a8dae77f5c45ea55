import { host } from '../engine/host';

let next: () => number = () => host.random();

/**
 * Every roll that can change a battle's result comes from here: from 0 up to, not including, 1. What only pleases the
 * eye must use `host.random` instead, or a battle with a picture would differ from one without.
 */
export function battleChance(): number {
  return next();
}

/** Makes the coming battle repeatable; without a seed chance is the machine's own again. */
export function seedBattleChance(seed?: number): void {
  if (seed === undefined) {
    next = () => host.random();
    return;
  }
  let state = seed >>> 0;
  next = () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

import { host } from '../engine/host';
import { seededRandom } from '../engine/seeded_random';

const byMachine = (): number => host.random();
let next = byMachine;

/**
 * Every roll that can change a battle's result comes from here: from 0 up to, not including, 1. What only pleases the
 * eye must use `host.random` instead, or a battle with a picture would differ from one without.
 */
export function battleChance(): number {
  return next();
}

/** Makes the coming battle repeatable; without a seed chance is the machine's own again. */
export function seedBattleChance(seed?: number): void {
  next = seed === undefined ? byMachine : seededRandom(seed);
}

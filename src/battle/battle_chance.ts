import { host } from '../engine/host';
import { seededRandom } from '../engine/seeded_random';

const byMachine = (): number => host.random();
let next = byMachine;

/**
 * Random number from 0 (included) to 1 (excluded). Use it for everything that can change a battle's result. Pure visual
 * effects must use `host.random`, because a battle that is computed without a screen must give the same result.
 */
export function battleChance(): number {
  return next();
}

/** The same seed gives the same battle. Without a seed, `battleChance` is random again. */
export function seedBattleChance(seed?: number): void {
  next = seed === undefined ? byMachine : seededRandom(seed);
}

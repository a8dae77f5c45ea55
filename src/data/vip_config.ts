import { table } from './table';

/** The bonuses of a VIP level. `LocalVIP` adds each one to an attribute of the player. */
const bonuses = [
  'moreActionCurrency',
  'moreTurnTableFreeTimes',
  'moreTurnTableAdTimes',
  'moreBuyActionCurrencyTimes',
  'moreRandomCardTimes',
  'moreOfflineHours',
  'moreArenaChallengeAdTimes',
] as const;

/** `exp` is the experience needed to get from the level below to this one. */
export type VipRow = { id: number; exp: number } & Record<(typeof bonuses)[number], number>;

const row = (id: number, exp: number, ...values: number[]): VipRow => ({
  id,
  exp,
  ...(Object.fromEntries(bonuses.map((name, i) => [name, values[i]])) as Record<
    (typeof bonuses)[number],
    number
  >),
});

/** VIP levels by id. Level 0 has no row. */
export const sVipConfig = table([
  row(1, 10, 10, 3, 0, 1, 3, 1, 3),
  row(2, 100, 20, 4, 0, 2, 4, 2, 4),
  row(3, 500, 30, 6, 0, 3, 5, 3, 5),
  row(4, 2000, 40, 8, 0, 4, 6, 4, 6),
  row(5, 10000, 50, 10, 0, 5, 7, 5, 7),
]);

import { table } from './table';

/** Price of upgrading a card from the level `id`, in `cardUpgradePoint`. */
export interface CardUpgradeRow {
  id: number;
  price: number;
}

export const sCardUpgradeConfig = table<CardUpgradeRow>(
  [200, 500, 1000, 2000, 4000, 5000, 0].map((price, i) => ({ id: i + 1, price })),
);

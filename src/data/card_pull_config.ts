import { table } from './table';

/** Price of the first, second … paid pull, in `pullCardPoint`; the last row holds for all later ones. */
export interface CardPullRow {
  id: number;
  price: number;
}

export const sCardPullConfig = table<CardPullRow>(
  Array.from({ length: 14 }, (_, i) => ({ id: i + 1, price: 100 })),
);

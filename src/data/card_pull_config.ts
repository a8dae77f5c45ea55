import { table } from './table';

/** Price of the first, second … paid pull, in `pullCardPoint`. All later pulls cost as much as the last row. */
export interface CardPullRow {
  id: number;
  price: number;
}

export const sCardPullConfig = table<CardPullRow>(
  Array.from({ length: 14 }, (_, i) => ({ id: i + 1, price: 100 })),
);

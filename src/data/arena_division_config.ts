import { table } from './table';

export interface ArenaDivisionRow {
  id: number;
  name: string;
  /** At which it begins. */
  score: number;
  /** None in the last division, which is ranked. */
  winScore?: number;
  loseScore?: number;
  /** How many soldiers make a team. */
  soldierCount: number;
}

const row = (id: number, score: number, soldierCount: number, winScore?: number, loseScore?: number) => ({
  id,
  name: `arenaDivision.name${id}`,
  score,
  winScore,
  loseScore,
  soldierCount,
});

/** The divisions of the arena, from the lowest to the one that is ranked. */
export const sArenaDivisionConfig = table<ArenaDivisionRow>([
  row(1, 0, 5, 100, 0),
  row(2, 1000, 10, 80, 0),
  row(3, 2000, 15, 60, 40),
  row(4, 3000, 15, 50, 30),
  row(5, 4000, 15, 30, 25),
  row(6, 5000, 15),
]);

import { table } from './table';

export interface ArenaDivisionRow {
  id: number;
  name: string;
  /** Lowest score of the division. */
  score: number;
  /** Score that a victory adds. Undefined in the last division, which has ranks instead. */
  winScore?: number;
  /** Score that a defeat subtracts. */
  loseScore?: number;
  /** Soldiers in a team. */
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

/** The divisions of the arena. The last one is played for ranks instead of a score. */
export const sArenaDivisionConfig = table<ArenaDivisionRow>([
  row(1, 0, 5, 100, 0),
  row(2, 1000, 10, 80, 0),
  row(3, 2000, 15, 60, 40),
  row(4, 3000, 15, 50, 30),
  row(5, 4000, 15, 30, 25),
  row(6, 5000, 15),
]);

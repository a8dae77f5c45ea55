import type { SoldierAttributes } from './delay_soldier';

/** An arena opponent. The arrays have one value for each of his soldiers. */
export interface PVPPlayerData {
  name: string;
  /** Id of the guardian whose picture is shown. */
  head: number;
  id: number[];
  level: number[];
  skin?: number[];
  attr?: (SoldierAttributes | null)[];
}

/*
 * Holds the rewards of a seven-day check-in, one row a day.
 */
import { table } from './table';

export interface CheckInRow {
  /** The day. */
  id: number;
  reward: string;
}

/**
 * The position sets the day: the third argument, `actionPoint/20`, becomes the row with id 3.
 */
const rows = (...rewards: string[]): CheckInRow[] => rewards.map((reward, i) => ({ id: i + 1, reward }));

export const sCheckIn7DayConfig = table<CheckInRow>(
  rows(
    'pullCardPoint/50',
    'cardUpgradePoint/100',
    'actionPoint/20',
    'pullCardPoint/100',
    'cardUpgradePoint/200',
    'actionPoint/30',
    'pullCardPoint/200',
  ),
);

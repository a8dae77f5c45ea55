/*
 * Lists seven rewards by day, in the row type of the 7-day check-in.
 */
import type { CheckInRow } from './check_in_7_day_config';
import { table } from './table';

/**
 * The index plus one is the day, so inserting a reward moves all later ones.
 */
const rewards = [
  'actionPoint/10',
  'cardUpgradePoint/50',
  'pullCardPoint/20',
  'actionPoint/20',
  'cardUpgradePoint/100',
  'pullCardPoint/30',
  'pullCardPoint/100',
];

export const sCheckInDailyConfig = table<CheckInRow>(rewards.map((reward, i) => ({ id: i + 1, reward })));

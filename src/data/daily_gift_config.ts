import { table } from './table';

export interface DailyGiftRow {
  id: number;
  /** How often it can be collected in a day. */
  times: number;
  /** As in "11:00-13:00"; without it the whole day. */
  openingTimeSection?: string;
  reward: string;
  desc: string;
}

export const sDailyGiftConfig = table<DailyGiftRow>([
  {
    id: 1,
    times: 1,
    openingTimeSection: '11:00-13:00',
    reward: 'actionPoint/30',
    desc: 'dailyGift.giftDesc1',
  },
  {
    id: 2,
    times: 1,
    openingTimeSection: '17:00-21:00',
    reward: 'actionPoint/30',
    desc: 'dailyGift.giftDesc2',
  },
]);

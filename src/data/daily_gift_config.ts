import { table } from './table';

export interface DailyGiftRow {
  id: number;
  /** Times a day that the gift can be collected. */
  times: number;
  /** For example "11:00-13:00". Undefined for the whole day. */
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

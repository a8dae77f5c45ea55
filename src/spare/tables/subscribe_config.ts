import { table } from '../../data/table';

export interface SubscribeRow {
  id: string;
  /** Seconds. */
  duration: number;
  /** The row of the product in the tables of store ids and prices. */
  channelProductID: string;
}

export const sSubscribeConfig = table<SubscribeRow>([
  {
    id: 'subscribeWeekly',
    duration: 604800,
    channelProductID: 'subscribeWeeklyProductID',
  },
  {
    id: 'subscribeMonthly',
    duration: 18144000,
    channelProductID: 'subscribeMonthlyProductID',
  },
]);

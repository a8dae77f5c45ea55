/*
 * Table of subscriptions, each linking a duration to a product id. The weekly row's 604800 seconds
 * are 7 days of 86400 seconds.
 */
import { table } from '../../data/table';

export interface SubscribeRow {
  id: string;
  /** Seconds. */
  duration: number;
  /** Id of the row in `sChannelPurchaseNameConfig` and `sChannelPurchasePriceConfig`. */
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

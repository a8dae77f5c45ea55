/*
 * Gives every product one dollar price text, repeated for all nine channels.
 */
import { table } from './table';

/**
 * `as const` keeps the names as literals, so a name added here becomes a required field of the row
 * type and gets a price in `row`.
 */
const channels = [
  'test',
  'wechat',
  'qq',
  'pelisk_ios',
  'pelisk_android',
  'pelisk_hw_android',
  'vorlane_ios',
  'vorlane_android',
  'oppo',
] as const;

/** The default price text of a product on each channel. */
export type ChannelPurchasePriceRow = { id: string } & Record<(typeof channels)[number], string>;

/**
 * The cast is needed because `Object.fromEntries` forgets which keys it was given.
 */
const row = (id: string, price: string): ChannelPurchasePriceRow =>
  ({ id, ...Object.fromEntries(channels.map((channel) => [channel, price])) }) as ChannelPurchasePriceRow;

export const sChannelPurchasePriceConfig = table([
  row('default', '$99.99'),
  row('subscribeWeeklyProductID', '$4.99'),
  row('gem500ProductID', '$0.99'),
  row('gem1375ProductID', '$4.99'),
  row('gem6000ProductID', '$19.99'),
  row('gem16250ProductID', '$49.99'),
  row('gem35000ProductID', '$99.99'),
]);

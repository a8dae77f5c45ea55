/*
 * Maps each product to the id under which each channel's store sells it, for the same seven ids as
 * `sChannelPurchasePriceConfig`.
 */
import { table } from './table';

/** The id of a product in the store of each channel. */
export interface ChannelPurchaseNameRow {
  id: string;
  test: string;
  vorlane_ios: string;
  vorlane_android: string;
}

/**
 * The numbers need not agree: `row('gem500ProductID', 'dia100.0.99')` puts `dia100.0.99` behind
 * both store prefixes, while `test` keeps `gem500ProductID`.
 */
const row = (id: string, pack: string): ChannelPurchaseNameRow => ({
  id,
  test: id,
  vorlane_ios: `com.vorlane.iostarnwick.${pack}`,
  vorlane_android: `com.vorlane.gptarnwick.${pack}`,
});

export const sChannelPurchaseNameConfig = table([
  row('default', 'dia10k.99.99'),
  row('subscribeWeeklyProductID', 'vip.4.99'),
  row('gem500ProductID', 'dia100.0.99'),
  row('gem1375ProductID', 'dia500.4.99'),
  row('gem6000ProductID', 'dia2k.19.99'),
  row('gem16250ProductID', 'dia5k.49.99'),
  row('gem35000ProductID', 'dia10k.99.99'),
]);

import { table } from '../../data/table';

export interface InAppRow {
  id: string;
  /** Id of the row in `sChannelPurchaseNameConfig` and `sChannelPurchasePriceConfig`. */
  channelProductID: string;
}

/** The gem packs. */
export const sInAppConfig = table<InAppRow>([
  { id: 'gem500', channelProductID: 'gem500ProductID' },
  { id: 'gem1375', channelProductID: 'gem1375ProductID' },
  { id: 'gem6000', channelProductID: 'gem6000ProductID' },
  { id: 'gem16250', channelProductID: 'gem16250ProductID' },
  { id: 'gem35000', channelProductID: 'gem35000ProductID' },
]);

import type { EncourageId } from './encourage_config';
import { table } from './table';

export interface StoreGoodsRow {
  /** The pool's id × 100, plus 1 for its first goods, 2 for the second, and so on. */
  id: number;
  /** "randomFragment" gives fragments of one card. The card is chosen when the goods are put on the shelf. */
  goodsType: 'reward' | 'randomFragment';
  /** A reward string. For "randomFragment", the number of fragments. */
  rewardString: string;
  /** Quality of the card for "randomFragment". Another quality is used if no such card needs fragments. */
  quality?: number;
  /** Seconds between two purchases. */
  cooldown: number;
  /** Number of times that the player can buy the goods. 0 for no limit. */
  stockLimit: number;
  payType: 'free' | 'ad' | 'gem';
  /** Price in diamonds. */
  price?: number;
  /** The offer whose video the player watches to pay. */
  encourageID?: EncourageId;
  /** Id of the item that replaces this one when it is sold out. */
  nextGoods?: number;
}

const once = { cooldown: 0, stockLimit: 1 } as const;

const forVideo = (id: number, diamonds: number, nextGoods?: number): StoreGoodsRow => ({
  id,
  goodsType: 'reward',
  rewardString: `pullCardPoint/${diamonds}`,
  ...once,
  payType: 'ad',
  encourageID: 'store201',
  nextGoods,
});

const forDiamonds = (id: number, price: number, rewardString: string): StoreGoodsRow => ({
  id,
  goodsType: 'reward',
  rewardString,
  ...once,
  payType: 'gem',
  price,
});

const fragments = (id: number, price: number, quality: number): StoreGoodsRow => ({
  ...forDiamonds(id, price, '10'),
  goodsType: 'randomFragment',
  quality,
});

/** The goods of the shop. */
export const sStoreGoodsConfig = table<StoreGoodsRow>([
  forVideo(20101, 300, 20102),
  forVideo(20102, 200, 20103),
  forVideo(20103, 100, 20104),
  forVideo(20104, 50),
  forDiamonds(30101, 60, 'buildingUpgradePointOverTime/180'),
  forDiamonds(30102, 100, 'buildingUpgradePointOverTime/300'),
  forDiamonds(30103, 200, 'buildingUpgradePointOverTime/600'),
  forDiamonds(30201, 50, 'cardUpgradePoint/100'),
  forDiamonds(30202, 100, 'cardUpgradePoint/200'),
  forDiamonds(30203, 250, 'cardUpgradePoint/500'),
  fragments(30301, 30, 3),
  fragments(30302, 50, 4),
  fragments(30303, 100, 5),
]);

import type { EncourageId } from './encourage_config';
import { table } from './table';

export interface StoreGoodsRow {
  /** The pool's id x 100 + the place in the pool. */
  id: number;
  /** "randomFragment" gives fragments of a card that is drawn when the goods are put on the shelf. */
  goodsType: 'reward' | 'randomFragment';
  /** What is given; of fragments, how many. */
  rewardString: string;
  /** Of the card that is drawn, if the player has one. */
  quality?: number;
  /** Seconds between two purchases. */
  cooldown: number;
  /** How often it can be bought; 0 is without end. */
  stockLimit: number;
  payType: 'free' | 'ad' | 'gem';
  /** In diamonds. */
  price?: number;
  /** The offer whose video pays. */
  encourageID?: EncourageId;
  /** Takes the place of these goods when they are sold out. */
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

/** What the shop sells. */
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

/*
 * Exercises the shop through the local model: purchases go in through LocalStore, and the results
 * are read back from the diamond balance, the placement records and the emitted events. Time moves
 * only when a test moves it, with `time.pass` or `at`. The midnight refill is then triggered by
 * `update1`, so the tests call that after they change the clock, whereas `manualRefresh` fills the
 * shelves at once. The last test plays no purchases and checks the goods tables against each
 * other.
 */
import { expect, test, vi } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { LocalCardPackage } from '../cards/local_card_package';
import { sCurrencyConfig } from '../data/currency_config';
import { sStoreGoodsConfig } from '../data/store_goods_config';
import {
  type StoreGoodsPlacementRow,
  sStoreGoodsPlacementConfig,
} from '../data/store_goods_placement_config';
import { sStoreRefreshGoodsConfig } from '../data/store_refresh_goods_config';
import { LocalCurrency } from '../economy/local_currency';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { eStoreError, LocalStore, sLocalStoreEvent, videoPlacement } from './local_store';

const time = useNewGames();
const { localModel } = sGGame;
const store = () => localModel.getModule(LocalStore);
const diamonds = () => localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.pullCardPoint);
const goodsOn = (id: number) => store().getPlacement(id)!.goodsID;
/**
 * The parts go to the Date constructor, so months count from zero (9 is October) and the moment is
 * in the process's own time zone.
 */
const at = (...moment: [number, number, number, number?, number?]) =>
  sGTime.resetStartTime(new Date(...moment).getTime());

/** Starts a purchase that costs a video. Returns the function that ends the video. */
function startVideo(): () => void {
  // Record and goods are looked up when the video starts, so the returned function finishes the
  // purchase with the goods chosen then, even if the shelf is refilled meanwhile.
  const record = store().getPlacement(201)!;
  const goods = sStoreGoodsConfig.getEntry(record.goodsID)!;
  return () => store().buyGoodsComplete(record, goods);
}

const buyByVideo = () => startVideo()();

test('four videos give 650 diamonds, and the offer starts again at midnight', () => {
  // These are balances, not rewards: the four steps add 300, 200, 100 and 50.
  for (const owned of [300, 500, 600, 650]) {
    expect(store().checkBuyGoods(201)).toBe(eStoreError.ok);
    buyByVideo();
    expect(diamonds()).toBe(owned);
  }
  // A manual refresh must not bring the video offer back. After it, and 13 hours later on the same
  // day, the shelf still holds its last step, 20104, and is sold out.
  store().manualRefresh();
  time.pass(13 * 3600);
  store().update1();
  expect([store().checkBuyGoods(201), goodsOn(201)]).toEqual([eStoreError.stockEmpty, 20104]);
  time.pass(0.5 * 3600);
  store().update1();
  expect([store().checkBuyGoods(201), goodsOn(201)]).toEqual([eStoreError.ok, 20101]);
});

test('a video that ends after midnight gives the goods that were chosen, and the new ones stay on sale', () => {
  for (const owned of [300, 500, 600]) {
    const videoEnds = startVideo();
    // The third video spans midnight. The shelf is already back at 20101 when the video ends, but
    // the player must get the 100 of the third step, not the 300 of the first.
    if (owned === 600) {
      time.pass(14 * 3600);
      store().update1();
    }
    videoEnds();
    expect(diamonds()).toBe(owned);
  }
  // The late purchase is counted, which makes the total 3, but it doesn't move the refilled shelf
  // on to its second step.
  const { goodsID, buyTotalTimes } = store().getPlacement(201)!;
  expect([store().checkBuyGoods(201), goodsID, buyTotalTimes]).toEqual([eStoreError.ok, 20101, 3]);
});

test('fragments cost their price and belong to the card that the shelf shows', () => {
  const shelf = store().getPlacement(303)!;
  const { price } = sStoreGoodsConfig.getEntry(shelf.goodsID)!;
  const currency = localModel.getModule(LocalCurrency);
  // One diamond short of the price. The refused purchase must leave the balance as it was.
  currency.set(sCurrencyConfig.config.pullCardPoint, price! - 1);
  expect([store().buyGoods(303), diamonds()]).toEqual([eStoreError.notEnoughGems, price! - 1]);
  const bought = vi.fn();
  sGGame.on(sLocalStoreEvent.buyGoods, bought);
  currency.add(sCurrencyConfig.config.pullCardPoint, 1);
  // Read before the purchase, so that the comparison below uses what the shelf showed at that
  // time.
  const promised = shelf.rewardString;
  expect([store().buyGoods(303), diamonds()]).toEqual([eStoreError.ok, 0]);
  expect(promised).toMatch(/^cardFragment\/\d+\/10$/);
  expect(bought.mock.calls[0][1].getRewardString()).toBe(promised);
  // The balance is 0 here, yet the answer is `stockEmpty`: stock is checked before the price.
  expect(store().buyGoods(303)).toBe(eStoreError.stockEmpty);
  expect(store().buyGoods(999)).toBe(eStoreError.noGoodsInPlacement);
});

test('a shelf for fragments is sold out while no card needs any', () => {
  const cards = localModel.getModule(LocalCardPackage);
  const fragmentShelves = [303, 304, 305, 306];
  // With exactly the fragments it needs in total, a card can't be picked for a shelf any more.
  for (const card of cards.getCardArray()) card.record.fragmentTotal = card.totalUpgradeFragmentNeed;
  localModel.getModule(LocalCurrency).set(sCurrencyConfig.config.pullCardPoint, 1000);
  // Rewards are chosen when a shelf is filled, so the refill has to come after the change to the
  // cards.
  store().manualRefresh();
  expect(fragmentShelves.map((id) => store().buyGoods(id))).toEqual(Array(4).fill(eStoreError.stockEmpty));
  // Shelf 301 still sells, so the refusals above come from the lack of fragments and not from the
  // shop as a whole.
  expect(store().buyGoods(301)).toBe(eStoreError.ok);
  const [needed] = cards.getActivedSoldierCardArray();
  // One missing fragment makes this card the only candidate. All four shelves must then offer it,
  // still in packs of 10.
  needed.record.fragmentTotal--;
  store().manualRefresh();
  expect(fragmentShelves.map((id) => store().getPlacement(id)!.rewardString)).toEqual(
    Array(4).fill(`cardFragment/${needed.entry.id}/10`),
  );
});

test('the shelves are the same after a restart, and goods that no longer exist are replaced', () => {
  // The records are copied, so later changes to them can't alter the list saved in `before`.
  const shelves = () => [201, 301, 302, 303, 304, 305, 306].map((id) => ({ ...store().getPlacement(id) }));
  buyByVideo();
  const before = shelves();
  restart();
  expect(shelves()).toEqual(before);
  restart(({ storePlacement }) => Object.assign(storePlacement[301], { goodsID: 1 }));
  // The id of an item starts with its shelf: 20104 / 100 rounds down to 201. Any replacement from
  // shelf 301 passes, because the choice is random.
  expect(Math.floor(goodsOn(301) / 100)).toBe(301);
});

test('on a day of 25 hours, the shelves are filled only once', () => {
  const zone = process.env.TZ;
  process.env.TZ = 'Europe/Berlin';
  const refreshed = vi.fn();
  sGGame.on(sLocalStoreEvent.refreshStore, refreshed);
  // On 25 October 2026 the clocks in Berlin go back one hour, so 23:59 is 24 hours and 59 minutes
  // after midnight. A refill counted as 24 fixed hours would come too early.
  at(2026, 9, 25, 0, 0);
  store().update1();
  at(2026, 9, 25, 23, 59);
  store().update1();
  expect([refreshed.mock.calls.length, store().getRefreshCooldown()]).toEqual([1, 60000]);
  time.pass(60);
  store().update1();
  expect(refreshed).toHaveBeenCalledTimes(2);
  process.env.TZ = zone;
});

test('every item is on a shelf or follows another item, and its shelf has the right button', () => {
  const items = Object.values(sStoreGoodsConfig.config);
  // Lists an item and all that replace it in turn, as from 20101 to 20104. The chain has to end
  // with an item without `nextGoods`, or the recursion wouldn't stop.
  const follow = (id?: number): number[] =>
    id ? [id, ...follow(sStoreGoodsConfig.getEntry(id)!.nextGoods)] : [];
  // A normal shelf names its item directly. For other shelves `goodsid` names a list to draw from,
  // where entries of weight 0 can't be drawn and so don't count as sold.
  const firstOf = ({ type, goodsid }: StoreGoodsPlacementRow) =>
    type === 'normal'
      ? [goodsid]
      : sStoreRefreshGoodsConfig.getEntry(goodsid)!.flatMap((each) => (each.weight > 0 ? each.goodsid : []));
  const sold = Object.values(sStoreGoodsPlacementConfig.config).flatMap((shelf) =>
    firstOf(shelf)
      .flatMap(follow)
      .map((id) => ({ shelf: shelf.id, item: sStoreGoodsConfig.getEntry(id)! })),
  );
  expect(new Set(sold.map(({ item }) => item))).toEqual(new Set(items));
  // One shelf has a button for a video, all others have one for diamonds.
  const withoutButton = sold.filter(
    ({ shelf, item }) => item.payType !== (shelf === videoPlacement ? 'ad' : 'gem'),
  );
  expect(withoutButton.map(({ item }) => item.id)).toEqual([]);
});

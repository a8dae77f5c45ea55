/*
 * Builds the node tree of the shop dialog and hands the nodes that change at run time to StoreUI
 * and StorePlacement201UI. The video offer is built here in full, but the six other shelves are
 * just empty roots, which StoreUI finds by name and fills. Vertical positions are given as
 * distances from the upper edge and converted by `below`.
 */
import { currencyCounters } from '../economy/currency_counters';
import { turning } from '../economy/reward_motion';
import { node, use } from '../engine/build';
import { playing, row, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { nameForGuide } from '../ui/g_global_node';
import { button, fitRow, look, patch, plainText, popFrame, scenery, text } from '../ui/kit';
import { StorePlacement201UI } from './store_placement201_ui';
import { soldStamp, stripSize } from './store_strip';
import { StoreUI } from './store_ui';

/**
 * Height of the dialog. Y counts upwards from the centre, so `below(67)` is 521 - 67 = 454.
 */
const h = 1042;
/** Y position at this distance below the dialog's upper edge. */
const below = (distance: number): number => h / 2 - distance;

/** Layout of the shop, in red or in blue. */
export function storeLayout({ blue = false } = {}): Node {
  // StoreUI looks these roots up by name, so the names must keep the form "strip_root" plus shelf
  // id. A shelf without a root gets no strip. The two rows are 266 apart, at y = 7 and y = -259.
  const shelves = [
    [301, 302, 303],
    [304, 305, 306],
  ].map((ids, i) =>
    row(
      `layout${i + 1}`,
      { y: below(514 + i * 266), spacingX: 12, resize: 'container' },
      ids.map((id) => node(`strip_root${id}`, stripSize)),
    ),
  );
  // Starts empty, because StoreUI writes the remaining time into it.
  const time = plainText('label_time', '', { size: 27, color: look.good });
  const refresh = button('button_refresh', {
    x: 208,
    w: 190,
    h: 78,
    color: 'blue',
    text: 'ui.labelButtonRefresh',
    way: true,
  });
  const made = popFrame(
    'shop_bottom',
    { title: 'ui.labelShopButtonName', w: 680, h },
    use(StoreUI, {
      storeSlotCellRootArray: shelves.map((shelf) => shelf.node),
      refreshButton: refresh,
      refreshTimeLabel: time,
      encourageIconUI: refresh.way,
    }),
    scenery('awning', 'images/shop/awning', { y: below(67), w: 642, h: 96 }),
    currencyCounters('currencies', ['pullCardPoint'], { y: below(146) }),
    videoOffer(below(280), blue),
    shelves,
    patch(
      'refresh',
      'ui/well',
      { y: below(966), w: 624, h: 100 },
      text('title', 'ui.labelShopBt1', { x: -100, y: 22, size: 30, color: look.heading }),
      fitRow(
        'time',
        { x: -100, y: -20, room: 380 },
        text('caption', 'ui.labelShopTipsName', { size: 25, color: look.softInk }),
        time,
      ),
      refresh,
    ),
  );
  return nameForGuide(made, refresh);
}

/** The large offer at the top: diamonds for a video. */
function videoOffer(y: number, blue: boolean): Node {
  const count = plainText('label_count', '', { x: 130, y: 42, w: 260, h: 76, size: 64, color: look.gold });
  const buy = button('button_buy_ad', {
    x: 130,
    y: -38,
    w: 300,
    h: 88,
    color: 'yellow',
    text: 'ui.labelShopAdBuy',
    way: true,
  });
  // All four start hidden. StorePlacement201UI shows the one whose number matches the last two
  // digits of the goods id, so the names "bg1" to "bg4" must stay.
  const piles = node(
    'bg_root',
    { x: -164 },
    [1, 2, 3, 4].map((n) => sprite(`bg${n}`, `images/shop/gems${n}`, { w: 230, h: 182, active: false })),
  );
  // It has the same x as the pictures, so the stamp lies across them.
  const error = soldStamp('sold_out_today', 'ui.labelSellOut2', { x: -164, w: 220 });
  return patch(
    'strip201',
    blue ? 'images/shop/offer_blue' : 'images/shop/offer',
    { y, w: 624, h: 194 },
    use(StorePlacement201UI, {
      countLabel: count,
      bgRoot: piles,
      buyButtonAd: buy,
      errorNode: error,
      encourageIconUI: buy.way,
    }),
    sprite('rays', 'ui/rays', { x: -164, w: 176, h: 176, opacity: 150 }, playing(turning)),
    piles,
    count,
    buy,
    error,
  ).node;
}

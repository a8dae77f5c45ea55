/*
 * Checks what the player is paid for videos, sweeps and quests by tapping through the real
 * dialogs. One save is prepared before the tests, and each test opens its own game from it, at the
 * time the save was made or some time later. The table tests compare the player's wealth before
 * and after the taps. The last test closes and reopens the game in the middle of a sweep's reward.
 */
import { beforeAll, expect, test } from 'vitest';
import { openGame, openNewGame } from '../../tests/support/bench';
import { leaveCheckIn } from '../../tests/support/dialogs';
import { daysOf } from '../../tests/support/festivals';
import { enumFubenType, LocalFuben } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { sCurrencyConfig } from '../data/currency_config';
import { sPataActivityConstConfig } from '../data/pata_activity_config';
import { LocalCurrency } from '../economy/local_currency';
import { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { LocalBuildingPackage } from '../home/local_building_package';
import { sLocalPataEvent } from '../towers/pata/local_pata_event';

/** Income of the player's home base per second. */
const production = 10;
/**
 * Written once in `beforeAll` and then shared, so the tests do not depend on each other's order.
 */
let save: Record<string, string>;
/**
 * Game time in milliseconds at which the save was taken. Absences are counted from here.
 */
let leftAt: number;

// Creates a save during the season, with everything that the tests collect.
beforeAll(async () => {
  // The season's quest exists during its dates, so the clock starts on the first day.
  const game = await openNewGame({ date: daysOf(sPataActivityConstConfig.config).firstDay });
  const { localModel } = sGGame;
  const buildings = localModel.getModule(LocalBuildingPackage);
  buildings.testAllUpgrade();
  buildings.upgradeAge();
  const stages = localModel.getModule(LocalStage);
  stages.currentPassStageID = 25;
  stages.currentBattleStageID = 26;
  stages.activeSweep();
  const dungeons = localModel.getModule(LocalFuben);
  dungeons.gotoNext(enumFubenType.fuben1, 1001);
  // Uses up both free sweeps, because the dungeon test needs a sweep that is paid for with a
  // video.
  for (let free = 2; free > 0; free--) dungeons.freeSweep(enumFubenType.fuben1);
  sGGame.emit(sLocalPataEvent.currentPassPataChanged, 41);
  // With this many action points, none are added over time.
  localModel.getModule(LocalCurrency).set(sCurrencyConfig.config.actionPoint, 100);
  await game.run(1.5);
  // The expected payouts below are multiples of `production`. If the income of this save changes,
  // the failure shows up here and not as many wrong amounts.
  expect(buildings.getTotalCollectPerSecond()).toBe(production);
  save = game.save;
  leftAt = game.host.now();
});

/** The amounts that the player of the current game owns. */
async function getWealth(): Promise<Record<string, number>> {
  // Modules are imported at the time of the call, so that the amounts come from the game that is
  // open now and not from the one that made the save.
  const { localModel } = (await import('../framework/g_game')).sGGame;
  const purse = localModel.getModule((await import('../economy/local_currency')).LocalCurrency);
  const cards = localModel.getModule((await import('../cards/local_card_package')).LocalCardPackage);
  const currencies = Object.entries((await import('../data/currency_config')).sCurrencyConfig.config);
  // Active cards are counted next to the currencies, so one comparison covers both.
  return {
    ...Object.fromEntries(currencies.map(([name, currency]) => [name, purse.get(currency)])),
    cards: cards.getCardArray().filter((card) => card.isActive()).length,
  };
}

const season = ['button_arrow', 'button_activity_pata', 'activity_pata_bottom_cell2/button_receive'];

interface Payout {
  /** Seconds for which the game was closed. */
  away?: number;
  taps: string[];
  /** All amounts that change. */
  pays: Record<string, number>;
}

// Amounts follow from the income of 10 per second. The air drop pays 5 * 300 * 10 = 15000. After
// 7200 seconds away, one hour counts, and a quarter of it is 900 seconds, which gives 9000.
test.each<[string, Payout]>([
  [
    'a video makes the air drop five times five minutes of production',
    {
      away: 610,
      taps: [
        'come_back_gold_receive/button_collect',
        'sign_bottom2/close',
        'button_airdrop',
        'airdrop_bottom_pop/button_ad',
      ],
      pays: { buildingUpgradePoint: 5 * 300 * production },
    },
  ],
  [
    'a video pays once more what the home base has made while the player was away',
    {
      away: 7200,
      taps: ['come_back_gold_receive/button_ad'],
      // A quarter of the income of at most one hour.
      pays: { buildingUpgradePoint: 900 * production },
    },
  ],
  [
    'a video pulls a card, and costs no diamonds',
    {
      taps: ['main/toggle3', 'button_draw_card_ad'],
      pays: { cards: 1 },
    },
  ],
  [
    "the map's button sweeps the last stage, for action points",
    {
      taps: [
        'main/toggle2',
        'world_map/button_sd',
        'battle_sd_tips/button_sd',
        'encourage_message_box/confirm',
      ],
      pays: { actionPoint: -5, buildingUpgradePoint: 180 * production, cardUpgradePoint: 50 },
    },
  ],
  [
    'a video sweeps a dungeon whose free sweeps are gone',
    {
      taps: ['main/toggle2', 'world_map/button_fb', 'track1/button_sweep'],
      pays: { buildingUpgradePoint: 600 * production },
    },
  ],
  [
    "a quest in an activity's list pays, and once more for a video",
    {
      taps: [
        'button_arrow',
        'button_72hours',
        '72hours_activity_bottom_cell1/button_receive',
        'double_encourage_message_box/cancel',
        'reward_get_goods_pop/button_determine',
        '72hours_activity_bottom_cell1/button_receive_again',
      ],
      pays: { buildingUpgradePoint: 2 * 1800 * production },
    },
  ],
  [
    'a quest of the season pays',
    {
      taps: [...season, 'double_encourage_message_box/cancel'],
      pays: { pullCardPoint: 300 },
    },
  ],
  [
    'a video doubles a quest of the season',
    {
      taps: [...season, 'double_encourage_message_box/confirm'],
      pays: { pullCardPoint: 600 },
    },
  ],
])('%s', async (_name, { away = 0, taps, pays }) => {
  // An absence is simulated by opening the same save later: 610 seconds move the date by 610000
  // milliseconds.
  const game = await openGame({ save, date: leftAt + away * 1000 });
  // After an absence, the dialog with the offline income opens first.
  await (away ? game.waitFor('come_back_gold_receive') : leaveCheckIn(game));
  await game.run(1.5);
  // Read once the first dialog is dealt with or open. The first case taps `button_collect` and
  // still lists just the air drop, so the offline income must already be included here.
  const before = await getWealth();
  for (const name of taps) {
    await game.tap(name);
    // Gives the game time to react, because the next tap may need a dialog that this one opens.
    await game.run(1.5);
  }
  const gains = Object.entries(await getWealth()).map(([name, has]) => [name, has - before[name]]);
  // Amounts that stayed the same are dropped, and the rest must match exactly. An unexpected cost
  // therefore fails too: the card case would show spent diamonds as a negative entry.
  expect(Object.fromEntries(gains.filter(([, gain]) => gain))).toEqual(pays);
});

test('a sweep that was left before a card was turned offers the same cards once more', async () => {
  // Reassigned by each `reopen()`, because the taps must go to the session that is open.
  let game = await openGame({ save, date: leftAt });
  await leaveCheckIn(game);
  const way = [
    'main/toggle2',
    'world_map/button_sd',
    'battle_sd_tips/button_sd',
    'encourage_message_box/confirm',
  ];
  for (const name of way) {
    await game.tap(name);
    await game.run(0.5);
  }
  await game.waitFor('settlement_win_sd');
  // Looks up the module anew on each call, so that after reopening it reads the cards restored
  // from the save.
  const getCards = async () => {
    const { localModel } = (await import('../framework/g_game')).sGGame;
    return localModel.getModule((await import('../campaign/local_stage')).LocalStage).extendRewardArray;
  };
  const cards = await getCards();

  // Closed before any card is touched. The settlement must come back by itself, with equal cards
  // in the same order.
  game = await game.reopen();
  await game.waitFor('settlement_win_sd');
  expect(await getCards()).toEqual(cards);
  // The reward must include a card of this type. Its payment can be read directly from one
  // currency.
  const place = cards.findIndex(({ type }) => type === eRewardType.pullCardPoint);
  const { pullCardPoint } = await getWealth();
  // Button names count from 1 and the array from 0, so the card at index 0 is `card1`.
  await game.tap(`card${place + 1}/button_flop`);
  // The multiplier belongs to the payment: a count of 20 with a `mul` of 3 would pay 60.
  const paid = cards[place].count * cards[place].mul;
  expect((await getWealth()).pullCardPoint).toBe(pullCardPoint + paid);

  // After the card was turned, reopening must neither show the settlement again nor lose or repeat
  // the payment.
  game = await game.reopen();
  await leaveCheckIn(game);
  await game.run(1);
  expect([game.find('settlement_win_sd'), (await getWealth()).pullCardPoint]).toEqual([
    null,
    pullCardPoint + paid,
  ]);
});

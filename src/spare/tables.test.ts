/*
 * Compares the ids of several tables with fixed lists, follows their references to other tables,
 * and checks the types of channel settings against the client defaults. The lists are compared in
 * order, so adding, removing or moving a row means changing the list here too.
 */
import { expect, test } from 'vitest';
import { sChannelPurchaseNameConfig } from '../data/channel_purchase_name_config';
import { sChannelPurchasePriceConfig } from '../data/channel_purchase_price_config';
import { sSoldierAttributeConfig } from '../data/soldier_attribute_config';
import { sSoldierConfig } from '../data/soldier_config';
import type { ChannelTable } from '../platform/channels/channel_table';
import { sClientConfig } from '../platform/client_config';
import { sActionConfig } from './tables/action_config';
import { sInAppConfig } from './tables/in_app_config';
import { sInterstitialAdConfig } from './tables/interstitial_ad_config';
import { sMonsterConfig } from './tables/monster_config';
import { sSubscribeConfig } from './tables/subscribe_config';
import { sTechConfig } from './tables/tech_config';

/**
 * Loads each module of the folder at once, so a new channel file is checked without an import, but
 * needs its own entry in the expected `misfits`.
 */
const channels = import.meta.glob<Record<string, ChannelTable>>('./channels/*.ts', { eager: true });

const rowsOf = <Row>(table: { getAll(): Record<string, Row> }) => Object.values(table.getAll());
const idsOf = (rows: { id: string | number }[]) => rows.map(({ id }) => id);
/** Returns `length` consecutive ids from each of `firsts` on. */
const runs = (length: number, ...firsts: number[]) =>
  firsts.flatMap((first) => Array.from({ length }, (_, i) => first + i));

test('the unused tables and channels are complete and refer to existing rows', () => {
  const monsters = rowsOf(sMonsterConfig);
  const ofType = (type: string) => idsOf(monsters.filter((monster) => monster.type === type));
  // Three runs of 8 ids, 10011 to 10018 and so on, and one single id.
  expect(ofType('normal')).toEqual([...runs(8, 10011, 10021, 10031), 14001]);
  expect(ofType('boss')).toEqual([...runs(8, 11011, 11021, 11031), 13001, 13002]);
  expect(ofType('bigBoss')).toEqual(runs(3, 12011, 12021, 12031));
  expect(ofType('chest')).toEqual([15001]);
  // Bosses with ids 11xxx look like the normal monsters 10xxx.
  for (const { id, avatarID } of monsters) expect(avatarID).toBe(id > 11000 && id < 12000 ? id - 1000 : id);

  const actions = rowsOf(sActionConfig);
  expect(idsOf(actions)).toEqual([10011, 10012]);
  for (const { hitKeyFrameTimeArray, recoverKeyFrameTime, endKeyFrameTime } of actions) {
    const moments = [...hitKeyFrameTimeArray, recoverKeyFrameTime, endKeyFrameTime];
    // Hits must be in ascending order, followed by recovery and then the end. Equal times pass.
    // The copy is needed because `sort` changes its array.
    expect(moments).toEqual([...moments].sort((a, b) => a - b));
  }

  const techs = rowsOf(sTechConfig);
  expect(idsOf(techs)).toEqual([...runs(8, 1001, 2001), ...runs(9, 3001)]);
  for (const tech of techs) {
    // Names the row in the failure message, since the loop makes the same checks for each tech.
    const which = `tech ${tech.id}`;
    // A tech refers to a soldier by `soldierID` or, without one, by `attributeObjectID`. In the
    // second case its attribute type must exist too.
    expect(sSoldierConfig.getEntry(tech.soldierID ?? tech.attributeObjectID), which).toBeDefined();
    if (!tech.soldierID) expect(sSoldierAttributeConfig.getEntry(tech.attributeType), which).toBeDefined();
    // One entry for each attribute value, or a single entry if the tech has no values.
    expect(tech.upgradePointNeedArray, which).toHaveLength(tech.attributeValues?.length ?? 1);
  }

  const products = [...rowsOf(sInAppConfig), ...rowsOf(sSubscribeConfig)];
  const gems = [500, 1375, 6000, 16250, 35000].map((count) => `gem${count}`);
  expect(idsOf(products)).toEqual([...gems, 'subscribeWeekly', 'subscribeMonthly']);
  // Both store tables must lack exactly the same product, so a price without a name, or the
  // reverse, fails.
  for (const store of [sChannelPurchaseNameConfig, sChannelPurchasePriceConfig]) {
    const unlisted = products.filter(({ channelProductID }) => !store.getEntry(channelProductID));
    // The stores don't have this product yet.
    expect(idsOf(unlisted)).toEqual(['subscribeMonthly']);
  }
  expect(sInterstitialAdConfig.getAll().id).toBe('default');

  const defaults: Record<string, unknown> = sClientConfig.getAll();
  const misfits: Record<string, string[]> = {};
  // Goes through the exports of each file by name, so these files may export only channel tables.
  for (const [name, channel] of Object.values(channels).flatMap((file) => Object.entries(file))) {
    const values = channel.getAll();
    // A key that the defaults lack has the type `undefined` there and so counts as a misfit, just
    // like a number in place of a string.
    misfits[name] = Object.keys(values).filter((key) => typeof values[key] !== typeof defaults[key]);
  }
  // The game has no features for these two settings. Remove them if you start to use their channels.
  expect(misfits).toEqual({
    sOppoConfig: [],
    sPeliskAndroidConfig: [],
    sPeliskHwAndroidConfig: [],
    sPeliskIosConfig: [],
    sQqConfig: ['guildEnable'],
    sVivoConfig: ['encourageWhenNotEnoughGamebill'],
  });
});

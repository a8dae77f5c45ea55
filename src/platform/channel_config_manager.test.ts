/*
 * Checks how channel, build and remote values are laid over the client configuration, and how ids
 * are looked up per channel. The managers are new in each test, but they all write to the one
 * `sClientConfig.config`, so `beforeEach` must put the defaults back. Logged errors are counted as
 * part of the expected behaviour, because unknown keys and missing ids are reported and not
 * thrown.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { sEncourageConfig } from '../data/encourage_config';
import { sEventConfig } from '../data/event_config';
import { director } from '../engine/director';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { sGLog } from '../framework/g_log';
import { sGUI } from '../ui/g_ui';
import { ChannelConfigManager } from './channel_config_manager';
import { sClientConfig } from './client_config';
import { enumChannelType } from './common_channel_config';
import { sThirdPlatformUtil } from './third_platform_util';

/**
 * A copy, taken before a test can change the shared object. Restoring by assignment is enough,
 * because the manager changes existing keys and adds none.
 */
const defaults = { ...sClientConfig.config };
const errors = vi.spyOn(sGLog, 'error');

beforeEach(() => {
  setHost(new HeadlessHost());
  Object.assign(sClientConfig.config, defaults);
  errors.mockReset();
});

/**
 * For the default channel, `init` returns early, since a new manager already has that channel. The
 * configuration then stays as it is.
 */
function managerOf(channel: number): ChannelConfigManager {
  const manager = new ChannelConfigManager();
  manager.init(channel);
  return manager;
}

// The counts are fixed, so adding or removing a setting or a row means changing the number here.
test('the tables are complete', () => {
  expect(Object.keys(sClientConfig.getAll())).toHaveLength(54);
  expect(Object.keys(sEventConfig.getAll())).toHaveLength(81);
  expect(Object.keys(sEncourageConfig.getAll())).toHaveLength(42);
});

test("a channel's values replace the defaults, and the build's values replace both; setting the same channel again changes nothing", () => {
  const manager = new ChannelConfigManager();
  // The channel is unchanged, so even the overrides are ignored.
  manager.init(enumChannelType.default, { skipAd: true });
  expect(sClientConfig.config).toEqual(defaults);
  manager.init(enumChannelType.wechat, { sfyyEnabled: true });
  expect(sClientConfig.config).toMatchObject({ smallGame: true, sfyyEnabled: true, prefabSearchPath: 'mrw' });
  manager.init(enumChannelType.wechat, { skipAd: true });
  expect(sClientConfig.config.skipAd).toBe(false);
});

test('a remote configuration changes existing settings; without one, a message box offers to try again', () => {
  const changed = vi.fn();
  director.on('clientConfigChanged', changed);
  // The first request fails, the second succeeds. `constructor` exists on every plain object by
  // inheritance, so it shows that only own keys count as settings.
  const answers = [undefined, { skipAdTimes: 3, unheardOf: 1, constructor: 2 }];
  vi.spyOn(sThirdPlatformUtil, 'fetchConfig').mockImplementation((callback) => callback?.(answers.shift()));
  const box = vi.spyOn(sGUI, 'openMessageBoxOKUI').mockReturnValue(null);
  const done = vi.fn();
  managerOf(enumChannelType.default).fetchRemoteConfig(done);
  expect([done.mock.calls.length, changed.mock.calls.length]).toEqual([0, 0]);
  // Calls the message box's callback, which requests the configuration again and gets the second
  // answer.
  box.mock.calls[0]![1]!(true);
  expect(done).toHaveBeenCalledTimes(1);
  // The event comes once per set of values, not once per key.
  expect(changed).toHaveBeenCalledTimes(1);
  expect(sClientConfig.config.skipAdTimes).toBe(3);
  expect(Object.hasOwn(sClientConfig.config, 'unheardOf')).toBe(false);
  // One error each for `unheardOf` and `constructor`.
  expect(errors).toHaveBeenCalledTimes(2);
});

// Each row has a label, a channel, a lookup and the expected id. An unknown key falls back to the
// row "default", so "constructor" still gives "test"; undefined means that this row has no id for
// the channel either.
test.each<[string, number, (manager: ChannelConfigManager) => string | undefined, string | undefined]>([
  ['video', enumChannelType.test, (m) => m.getRewardedVideoAdPosId('turnTable'), 'test'],
  ['unknown video', enumChannelType.test, (m) => m.getRewardedVideoAdPosId('constructor'), 'test'],
  [
    'video without a channel',
    enumChannelType.default,
    (m) => m.getRewardedVideoAdPosId('turnTable'),
    undefined,
  ],
  ['banner', enumChannelType.test, (m) => m.getBannerAdPosId('boxUI'), undefined],
  ['banner by default row', enumChannelType.vorlane_ios, (m) => m.getBannerAdPosId('guildUI'), 'checkInUI'],
  [
    'product',
    enumChannelType.vorlane_ios,
    (m) => m.getPurchaseProductName('gem500ProductID'),
    'com.vorlane.iostarnwick.dia100.0.99',
  ],
  ['price', enumChannelType.wechat, (m) => m.getPurchaseProductDefaultPrice('gem500ProductID'), '$0.99'],
])('finds the id of a %s', (_name, channel, find, id) => {
  expect(find(managerOf(channel))).toBe(id);
  // A missing id logs one error. Zero errors also means that the channel's own table held no
  // unknown key.
  expect(errors).toHaveBeenCalledTimes(id ? 0 : 1);
});

test('in development mode, a missing id is not replaced by the default row', () => {
  // Read at each lookup, so it works although it is set before the manager exists. `beforeEach`
  // resets it.
  sClientConfig.config.devMode = true;
  expect(managerOf(enumChannelType.test).getRewardedVideoAdPosId('unheardOf')).toBeUndefined();
  expect(errors).toHaveBeenCalledWith('dont forget add posid!!! <test>unheardOf');
});

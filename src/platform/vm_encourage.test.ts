/*
 * Runs the offers of `VMEncourage` from the choice of a payment to the payout, using the real
 * local models and view models. Spies collect the analytics reports and the tips in `reports` and
 * `tips`, and some tests also replace the calls to the host in order to decide when and how it
 * answers. The stage and the modules are built once and shared, so saved counts and both lists are
 * reset before a test, and the configuration and host runtimes after it. Videos and waiting times
 * pass while `bench.run` is awaited.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { restart } from '../../tests/support/models';
import type { EncourageId } from '../data/encourage_config';
import { Prefab } from '../engine/assets';
import { node, use } from '../engine/build';
import { director } from '../engine/director';
import { sGGame } from '../framework/g_game';
import type { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { LoadingUI } from '../ui/loading_ui';
import { VMUI } from '../ui/vm_ui';
import { sChannelConfigManager } from './channel_config_manager';
import { sClientConfig } from './client_config';
import { enumChannelType } from './common_channel_config';
import { eEncourageType } from './encourage_type';
import { sGAnalytics } from './ganalytics';
import { hostRuntimes } from './hosts/host_runtimes';
import { LocalAd } from './local_ad';
import { LocalEncourage } from './local_encourage';
import { PlayDays } from './owners';
import { sThirdPlatformUtil } from './third_platform_util';
import { eShowRewardedVideoAdError } from './thirdplatform';
import { VMAd } from './vm_ad';
import { VMEncourage } from './vm_encourage';
import { VMShare } from './vm_share';

/**
 * Stands in for `PlayDays`, which `VMAd` asks for the `days` of its reports. The fixed zeros keep
 * the play time from influencing a test.
 */
class FirstDay extends PlayDays {
  getPlayDayCountForReport = () => '0';
  getOnlineSeconds = () => 0;
  getSecondsSinceFirstLogin = () => 0;
}

const bench = new Bench();
let offers: VMEncourage;
let reports: string[];
let tips: string[];
const config: Record<string, unknown> = sClientConfig.config;
/**
 * A copy made before a test changes anything. `config` itself is the object that the game reads,
 * so assigning to it takes effect in the game.
 */
const defaults = { ...config };

beforeAll(() => {
  bench.show(() => node('Canvas', { w: 720, h: 1280 }));
  sGUI.reset();
  // `VMAd` requests a video from the callback of `openLoading`, so the tests need a loading cover.
  // This one is built in code.
  const cover = new Prefab('loading', 'game');
  cover.make = () => node('loading', {}, use(LoadingUI));
  sGUI.resetPrefab(cover);
  sChannelConfigManager.init(enumChannelType.test);
  const local = sGGame.localModel;
  for (const type of [FirstDay, LocalAd, LocalEncourage]) local.addModule<GModule>(type);
  local.init();
  for (const type of [VMUI, VMAd, VMShare]) sGViewModel.addModule<GModule>(type);
  offers = sGViewModel.addModule(VMEncourage);
  // The original is bound before the spy replaces it. Calling `sGAnalytics.reportAnalytics` inside
  // the mock would call the mock again without end.
  const report = sGAnalytics.reportAnalytics.bind(sGAnalytics);
  vi.spyOn(sGAnalytics, 'reportAnalytics').mockImplementation((event, params) => {
    // Missing parameters are dropped, so an event with `totalTimes` "1" becomes "adFinished 1" and
    // one without parameters is just its id.
    reports.push([event.id, params?.totalTimes, params?.encourageTypeAndID].filter(Boolean).join(' '));
    report(event, params);
  });
  vi.spyOn(sGViewModel.getModule(VMUI), 'addMessageTip').mockImplementation((text) => tips.push(text));
});

beforeEach(() => {
  reports = [];
  tips = [];
  // Free uses and video counts start from zero again. Without this, "adFinished 1" would depend on
  // the tests that ran before.
  sGGame.localModel.clear();
  sGGame.localModel.reload();
});

afterEach(() => {
  Object.assign(config, defaults);
  // `Object.assign` restores changed values but can't remove keys that a test has added.
  for (const key of Object.keys(config)) if (!(key in defaults)) delete config[key];
  hostRuntimes.quickGame = hostRuntimes.androidActivity = undefined;
});

/** Takes an offer and returns how it was paid. */
function take(id: EncourageId): eEncourageType | undefined {
  // The type is asked for before paying, because taking a free use can change the next answer.
  const type = offers.preEncourage(id);
  offers.encourage(id, type);
  return type;
}

test('a video pauses the game, pays once, and is counted', async () => {
  const success = vi.fn();
  expect(offers.preEncourage('turnTable')).toBe(eEncourageType.rewardedVideoAd);
  offers.encourage('turnTable', eEncourageType.rewardedVideoAd, success);
  expect(sGUI.isLoading()).toBe(true);
  // After 0.1 seconds the video has appeared but not ended, so the game is paused and nothing is
  // paid yet.
  await bench.run(0.1);
  expect(director.isPaused).toBe(true);
  expect(success).not.toHaveBeenCalled();
  await bench.run(1);
  expect(success).toHaveBeenCalledTimes(1);
  expect([director.isPaused, sGUI.isLoading()]).toEqual([false, false]);
  expect(reports).toEqual([
    'encourageRequest',
    'encourageStart',
    'adStart',
    'adLoaded',
    'adFinished 1',
    'encourageFinished rewardedVideoAd_turnTable',
  ]);

  restart();
  expect(sGGame.localModel.localData['encourage'].turnTable).toMatchObject({ times: 1, todayTimes: 1 });
  expect(sGGame.localModel.localData['playerAd']).toMatchObject({
    rewardedVideoAdTimes: 1,
    totalTimes: 1,
    todayAdTimes: 1,
  });
});

test('the first uses of an offer can be free, in total or per day', () => {
  const { free, rewardedVideoAd } = eEncourageType;
  // The elements are evaluated from left to right: `take` uses up the free use, then the second
  // request already costs a video.
  expect([take('collectAllBattleReward'), offers.preEncourage('collectAllBattleReward')]).toEqual([
    free,
    rewardedVideoAd,
  ]);
  expect([take('doubleCollect'), offers.preEncourage('doubleCollect')]).toEqual([free, rewardedVideoAd]);
  // After the daily reset, the offer with a total limit still costs a video, while the one with a
  // daily limit is free again.
  sGGame.localModel.forEachModule('dailyClear');
  expect([offers.preEncourage('collectAllBattleReward'), offers.preEncourage('doubleCollect')]).toEqual([
    rewardedVideoAd,
    free,
  ]);
});

test.each([
  ['free:0,rewardedVideoAd', eEncourageType.rewardedVideoAd],
  ['free:x,share', eEncourageType.share],
  ['free:1, rewardedVideoAd', eEncourageType.free],
  ['closed', eEncourageType.closed],
  ['toString', undefined],
  ['1', undefined],
])('reads the steps "%s"', (steps, type) => {
  // No use has been counted yet, so "free:1" still applies, whereas "free:0" is already used up
  // and the next step is chosen. A count that isn't a number skips its step too. "toString" and
  // "1" must not pass as types merely because a lookup in an enum object could find such keys.
  config.turnTableEncourageType = steps;
  expect(offers.preEncourage('turnTable')).toBe(type);
});

test('closed and unknown offers pay nothing', () => {
  const success = vi.fn();
  offers.encourage('turnTable', eEncourageType.closed, success);
  offers.encourage('turnTable', undefined, success);
  // The cast lets an unknown id past the compiler. Even the type `free` pays nothing for it.
  offers.encourage('unheardOf' as EncourageId, eEncourageType.free, success);
  expect(success).not.toHaveBeenCalled();
  expect(reports).toEqual(['encourageStart']);
});

test.each([
  [eShowRewardedVideoAdError.systemError, 'ad.systemError'],
  [eShowRewardedVideoAdError.notReady, 'ad.userError'],
  [undefined, 'ad.notEnded'],
])('a video that ends with %s shows "%s", pays nothing, and the offer stays', async (code, tip) => {
  const show = vi.spyOn(sThirdPlatformUtil, 'showRewardedVideoAd');
  // Replaces one call only, so the second attempt below reaches the usual implementation and pays.
  show.mockImplementationOnce((_unit, failed, enter, leave) => {
    if (code) {
      failed?.(code);
      return;
    }
    // `VMAd` expects this order: leaving measures the time since entering and resumes what
    // entering has paused.
    enter?.();
    leave?.(false);
  });
  const success = vi.fn();
  offers.encourage('turnTable', eEncourageType.rewardedVideoAd, success);
  await bench.run(1);
  expect(tips).toEqual([tip]);
  // The failed attempt ends with a new request, although the test itself never calls
  // `preEncourage`.
  expect(reports.at(-1)).toBe('encourageRequest');
  expect(success).not.toHaveBeenCalled();
  offers.encourage('turnTable', eEncourageType.rewardedVideoAd, success);
  await bench.run(1);
  expect(success).toHaveBeenCalledTimes(1);
});

test('if the host never answers, the player can continue, and a video that starts later still gives its reward', async () => {
  const show = vi.spyOn(sThirdPlatformUtil, 'showRewardedVideoAd').mockImplementationOnce(() => {});
  const success = vi.fn();
  offers.encourage('turnTable', eEncourageType.rewardedVideoAd, success);
  // Longer than the 20 seconds that `VMAd` waits, after which it closes the loading cover and
  // answers with `notReady`.
  await bench.run(25);
  expect([sGUI.isLoading(), tips, success.mock.calls.length]).toEqual([false, ['ad.userError'], 0]);
  // The callbacks given to the silent host are used only now, after the failure was reported. The
  // reward still arrives, so the count goes from 0 to 1.
  const [, , enter, leave] = show.mock.lastCall!;
  enter!();
  leave!(true);
  expect([director.isPaused, sGUI.isLoading(), success.mock.calls.length]).toEqual([false, false, 1]);
});

test('a missing video can be skipped by sharing, with a limit per day', async () => {
  Object.assign(config, { skipAdType: 'share', skipAdTimes: 1 });
  vi.spyOn(sThirdPlatformUtil, 'showRewardedVideoAd').mockImplementation((_unit, failed) =>
    failed?.(eShowRewardedVideoAdError.notReady),
  );
  const skip = vi.spyOn(sGViewModel.getModule(VMAd), 'showSkipRewardedVideoAd');
  skip.mockImplementation((done) => done(true));
  const success = vi.fn();
  // With `skipAdTimes` 1, the first round is skipped and pays. The second exceeds the limit and
  // shows the tip instead.
  for (let i = 0; i < 2; i++) {
    offers.encourage('turnTable', eEncourageType.rewardedVideoAd, success);
    await bench.run(0.1);
  }
  expect(success).toHaveBeenCalledTimes(1);
  expect(reports).toContain('encourageSkipped rewardedVideoAd_turnTable');
  expect(tips).toEqual(['ad.userError']);
  // This mock replaces every call until it is restored, and the tests below need the real method.
  vi.mocked(sThirdPlatformUtil.showRewardedVideoAd).mockRestore();
});

test.each([true, false])('an offer that costs a share succeeds only if it was shared: %s', (shared) => {
  // The host stays silent, so nothing may be paid until the test passes on the answer itself.
  const share = vi.spyOn(sThirdPlatformUtil, 'share').mockImplementationOnce(() => {});
  const success = vi.fn();
  offers.encourage('turnTable', eEncourageType.share, success);
  expect(success).not.toHaveBeenCalled();
  const [title, , , answer] = share.mock.lastCall!;
  answer!(shared);
  expect([title, success.mock.calls.length]).toEqual(['share.shareTitle', shared ? 1 : 0]);
});

test('the video of an Android host is played first, and its second answer pays nothing', async () => {
  const hostGlobal = globalThis as { CallBack?: () => void };
  // This host calls back before the method returns.
  hostRuntimes.androidActivity = () => hostGlobal.CallBack!();
  const success = vi.fn();
  offers.encourage('turnTable', eEncourageType.rewardedVideoAd, success);
  // The second answer for the same video. The first came from `androidActivity` during
  // `encourage`.
  hostGlobal.CallBack!();
  await bench.run(1);
  expect(success).toHaveBeenCalledTimes(1);
});

test('a quick game that returns the same ad object twice pays each video once', async () => {
  const closed = new Set<(result?: { isEnded: boolean }) => void>();
  const ad = {
    load() {},
    show() {},
    destroy() {},
    onLoad() {},
    onError() {},
    onClose: (handler: () => void) => closed.add(handler),
  };
  hostRuntimes.quickGame = { kind: 'oppo', runtime: { createRewardedVideoAd: () => ad } as never };
  const success = vi.fn();
  for (const isEnded of [false, true, true]) {
    offers.encourage('turnTable', eEncourageType.rewardedVideoAd, success);
    // The handlers are kept in a set and all of them are called, including any left from earlier
    // rounds. Those must not pay again: the unfinished video pays nothing and the two finished
    // ones pay once each, which makes 2.
    for (const handler of closed) handler({ isEnded });
    await bench.run(1);
  }
  expect(success).toHaveBeenCalledTimes(2);
});

/*
 * Drives the quick-game ads through `ADManager` against a fake runtime, one runtime kind at a
 * time. `runIn` installs the runtime and collects each ad it creates, in order of creation. A test
 * then plays the part of the runtime by calling `tell` on an ad, and checks callbacks, messages
 * and calls on the ad. `ADManager` is shared by all tests and keeps its state between them, while
 * the host, the recorded messages and the list of ads are new for each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { settings } from '../../data/settings';
import { HeadlessHost } from '../../engine/headless_host';
import { setHost } from '../../engine/host';
import { sGViewModel } from '../../framework/g_view_model';
import { VMUI } from '../../ui/vm_ui';
import { ADManager } from '../ad_manager';
import { hostRuntimes } from './host_runtimes';
import type { AdOptions, QuickGameRuntime } from './quick_game_runtime';

type Kind = NonNullable<typeof hostRuntimes.quickGame>['kind'];
type Handler = (value?: any) => void;

/** An ad that only emits the events that the test triggers. */
class FakeAd {
  load = vi.fn();
  show = vi.fn();
  destroy = vi.fn();
  /**
   * One slot per event: a later handler replaces the earlier one, and an event without a handler
   * is ignored.
   */
  private readonly handlers: Record<string, Handler | undefined> = {};
  onLoad = this.keep('load');
  onError = this.keep('error');
  onClose = this.keep('close');
  /**
   * The `off` methods share the slot of their `on` method. Called without an argument they store
   * undefined, which removes the handler.
   */
  offLoad = this.keep('load');
  offError = this.keep('error');
  offClose = this.keep('close');

  constructor(readonly options: AdOptions) {}

  tell(event: 'load' | 'error' | 'close', value?: unknown): void {
    this.handlers[event]?.(value);
  }

  private keep(event: string) {
    return (handler?: Handler) => {
      this.handlers[event] = handler;
    };
  }
}

let machine: HeadlessHost;
/**
 * The spy sits on the module that the ads look up for their messages, so a test can read the texts
 * without a user interface.
 */
const tips = vi.spyOn(sGViewModel.addModule(VMUI), 'addMessageTip');

beforeEach(() => {
  // A new host gives each test its own clock, which moves only when the test calls `advance`.
  machine = new HeadlessHost();
  setHost(machine);
  tips.mockReset().mockImplementation(() => {});
});

function runIn(kind: Kind) {
  const ads: FakeAd[] = [];
  // Each request gets a new object, so `ads[0]` is the first ad of the test and `ads.at(-1)` the
  // latest.
  const create = (options: AdOptions) => {
    const ad = new FakeAd(options);
    ads.push(ad);
    return ad;
  };
  const runtime = {
    createRewardedVideoAd: create,
    createBannerAd: create,
    createCustomAd: create,
    createNativeAd: create,
    gameLoginWithReal: vi.fn<QuickGameRuntime['gameLoginWithReal']>(),
    exitApplication: vi.fn(),
    getSystemInfoSync: () => ({ screenWidth: 1080, screenHeight: 1920 }),
  };
  // The ads read this entry at each use, so replacing it is enough to switch `ADManager` to
  // another kind.
  hostRuntimes.quickGame = { kind, runtime };
  return { runtime, ads };
}

const units = settings.quickGame;

test.each<[Kind, AdOptions]>([
  ['oppo', { adUnitId: units.oppoVideo }],
  ['vivo', { posId: units.vivoVideo }],
  ['huawei', { adUnitId: units.huaweiVideo }],
])('%s: a video shows when it has loaded, and pays once at its end', (kind, unit) => {
  const { ads } = runIn(kind);
  const [earlier, pay] = [vi.fn(), vi.fn()];
  // The second request comes before the first has ended, so the first must lose its right to pay.
  ADManager.ShouVideo(earlier);
  ADManager.ShouVideo(pay);
  const [givenUp, video] = ads;
  // Also checks the name of the option: vivo expects `posId`, the others `adUnitId`.
  expect(video.options).toEqual(unit);
  expect(video.load).toHaveBeenCalledOnce();
  expect(video.show).not.toHaveBeenCalled();
  video.tell('load');
  expect(video.show).toHaveBeenCalledOnce();
  expect(pay).not.toHaveBeenCalled();
  // The abandoned ad closes first, then the current one closes twice. Only one of these three
  // events may pay.
  for (const ad of [givenUp, video, video]) ad.tell('close', { isEnded: true });
  expect(pay).toHaveBeenCalledOnce();
  expect(earlier).not.toHaveBeenCalled();
});

const brokenOff = { isEnded: false };
const noVideo = { errCode: 1004 };

// A close without a result is the case that differs: OPPO counts it as watched, vivo and Huawei
// don't. Only vivo shows no message for any of these endings.
test.each<[Kind, 'close' | 'error', object | undefined, paid: number, told: string[]]>([
  ['oppo', 'close', brokenOff, 0, []],
  ['oppo', 'close', undefined, 1, []],
  ['oppo', 'error', noVideo, 0, ['暂时没有广告了']],
  ['vivo', 'close', brokenOff, 0, []],
  ['vivo', 'close', undefined, 0, []],
  ['vivo', 'error', noVideo, 0, []],
  ['huawei', 'close', brokenOff, 0, ['视频未观看完毕，无法获得奖励']],
  ['huawei', 'close', undefined, 0, ['视频未观看完毕，无法获得奖励']],
  ['huawei', 'error', noVideo, 0, ['视频未获取成功，请稍后再试']],
])('%s: a video that ends by %s with %j pays %i times and shows %j', (kind, event, value, paid, told) => {
  const { ads } = runIn(kind);
  const pay = vi.fn();
  ADManager.ShouVideo(pay);
  ads[0].tell(event, value);
  expect(pay).toHaveBeenCalledTimes(paid);
  // Flattening the argument lists leaves just the texts, so an unexpected extra message fails the
  // test too.
  expect(tips.mock.calls.flat()).toEqual(told);
});

test('vivo: a failed video calls the failure callback', () => {
  const { ads } = runIn('vivo');
  const failed = vi.fn();
  ADManager.vivoVideo(() => {}, failed);
  // A video watched to its end must not count as failed.
  ads.at(-1)!.tell('close', { isEnded: true });
  expect(failed).not.toHaveBeenCalled();
  for (const [event, value] of [
    ['error', noVideo],
    ['close', brokenOff],
  ] as const) {
    ADManager.vivoVideo(() => {}, failed);
    ads.at(-1)!.tell(event, value);
  }
  // One call for the error and one for the early close.
  expect(failed).toHaveBeenCalledTimes(2);
});

// The requests come at 0, 1000 and 2000 ms. OPPO refuses the second, as 1000 is below its interval
// of 2000, and accepts the third, as 2000 is not. The others have no interval.
test.each<[Kind, made: number, 'show' | 'load']>([
  ['oppo', 2, 'show'],
  ['vivo', 3, 'show'],
  ['huawei', 3, 'load'],
])('%s: three changes of the page in two seconds ask for %i native ads', (kind, made, begin) => {
  const { ads } = runIn(kind);
  for (let i = 0; i < 3; i++) {
    ADManager.ShouNative();
    machine.advance(1000);
  }
  expect(ads).toHaveLength(made);
  for (const ad of ads) expect(ad[begin]).toHaveBeenCalledOnce();
});

test('huawei: the first native ad of an answer is stored, and an empty answer changes nothing', () => {
  const { ads } = runIn('huawei');
  ADManager.ShouNative();
  const ad = {
    adId: 'ad1',
    imgUrlList: ['first.png', 'second.png'],
    creativeType: 6,
    interactionType: 2,
    source: 'shop',
    title: 'Buy a mammoth',
    logoUrl: 'logo.png',
    clickBtnTxt: 'Buy',
  };
  // The first answer has two entries, of which `ad1` must win. The second is empty and must leave
  // the stored data as it is.
  for (const adList of [[ad, { ...ad, adId: 'ad2' }], []]) ads[0].tell('load', { adList });
  expect(ADManager).toMatchObject({
    nativeAd: ads[0],
    adUnitImgUrl: 'first.png',
    adUnitAdid: 'ad1',
    adUnitCreativeType: 6,
    adUnitInteractionType: 2,
    source: 'shop',
    title: 'Buy a mammoth',
    logoUrl: 'logo.png',
    clickBtnTxt: 'Buy',
  });
});

test.each<[Kind, act: () => void, number]>([
  ['oppo', () => ADManager.oppoBanner(), 1],
  ['huawei', () => ADManager.showBanner(), 1],
  ['huawei', () => ADManager.CreateshowBanner(), 0],
])('%s: a new banner replaces the last one, unless it is additional', (kind, act, replaced) => {
  const { ads } = runIn(kind);
  act();
  // `oppoBanner` and `showBanner` show their banner only after this event, while
  // `CreateshowBanner` has already shown it.
  ads[0].tell('load');
  expect(ads[0].show).toHaveBeenCalled();
  act();
  expect(ads[0].destroy).toHaveBeenCalledTimes(replaced);
});

// The last code belongs to no known group, so neither callback runs and the game goes on.
test.each([
  [undefined, ['success']],
  [7004, ['cancelled']],
  [2012, ['cancelled']],
  [7021, ['exit']],
  [7001, []],
])('a real-name login with the error %s leads to %j', (code, outcome) => {
  const { runtime } = runIn('huawei');
  const happened: string[] = [];
  runtime.exitApplication.mockImplementation(() => happened.push('exit'));
  ADManager.HWLogin(
    () => happened.push('success'),
    () => happened.push('cancelled'),
  );
  const [request] = runtime.gameLoginWithReal.mock.lastCall!;
  expect(request).toMatchObject({ forceLogin: 1, appid: units.huaweiApp });
  // The row without a code stands for a successful login.
  if (code) request.fail!('refused', code);
  else request.success!();
  expect(happened).toEqual(outcome);
});

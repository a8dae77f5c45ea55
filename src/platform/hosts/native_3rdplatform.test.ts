/*
 * Tests the adapter for the native applications with a fake bridge and a headless host, so no
 * device is needed. `start` builds an adapter whose bridge records what it is asked in `calls`. A
 * table compares these records with the text expected for Android, iOS and a system without native
 * code. The later tests play the part of the application: they emit its answers on the director,
 * move the clock or change the visibility of the host, and check which callbacks ran and in what
 * order.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { director } from '../../engine/director';
import { HeadlessHost } from '../../engine/headless_host';
import { setHost } from '../../engine/host';
import { sThirdPlatformEvent } from '../third_platform_event';
import { sThirdPlatformUtil } from '../third_platform_util';
import { eAuthType, eShowRewardedVideoAdError } from '../thirdplatform';
import { Native3rdPlatform } from './native_3rdplatform';
import type { NativeBridge } from './native_bridge';

/**
 * `init` stores its parameters without calling `onLaunch`, so an empty function is enough.
 */
const onLaunch = () => {};
let machine: HeadlessHost;
/**
 * What the fake bridge answers to `isNetworkConnected`. Setting it to false leads an ad request
 * into its offline branch.
 */
let online: boolean;
/** The calls to the bridge. Android: method, signature and arguments. iOS: selector and arguments. */
let calls: unknown[][];

// The new host has to be in place before `start`, because `init` registers its visibility and key
// handlers on the current host.
beforeEach(() => {
  machine = new HeadlessHost();
  setHost(machine);
  online = true;
  calls = [];
});

/**
 * Also runs `init`, so the adapter listens on the director before a test emits an answer.
 */
function start(system: NativeBridge['system'] = 'android'): Native3rdPlatform {
  const adapter = new Native3rdPlatform({
    system,
    callStaticMethod(className, method, ...args) {
      expect(className).toBe(system === 'ios' ? 'ThirdPlatform' : 'com/tessmar/thirdplatform/ThirdPlatform');
      // Answered before the call is recorded. Otherwise this question would be the first entry for
      // `showRewardedVideoAd`, and the table test, which reads the first entry, would compare the
      // wrong call.
      if (method === 'isNetworkConnected') return online;
      calls.push([method, ...args]);
      return undefined;
    },
  });
  adapter.init({ onLaunch });
  return adapter;
}

/** The expected calls for each system. S is short for the string type in Android's signatures. */
const bridgeCalls: [act: (adapter: Native3rdPlatform) => unknown, android: string, ios: string][] = [
  [(a) => a.auth(eAuthType.googlePlay), 'auth (S)V "googlePlay"', 'auth: "googlePlay"'],
  [(a) => a.canShare(), 'canShare ()Z', 'canShare'],
  [
    (a) => a.share('title', 'query', 'image'),
    'share (SSS)V "title" "query" "image"',
    'share:andParam:andImage: "title" "query" "image"',
  ],
  [(a) => a.isRewardedVideoAdReady(), 'isRewardedVideoAdReady ()Z', 'isRewardedVideoAdReady'],
  [
    (a) => a.preShowRewaradedVideoAd('unit'),
    'preShowRewardedVideoAd (S)V "unit"',
    'preShowRewardedVideoAd: "unit"',
  ],
  [(a) => a.preShowRewaradedVideoAd(), '', ''],
  [(a) => a.showRewardedVideoAd('unit'), 'showRewardedVideoAd (S)V "unit"', 'showRewardedVideoAd: "unit"'],
  [(a) => a.showBannerAd('unit'), 'showBannerAd (S)V "unit"', 'showBannerAd: "unit"'],
  [(a) => a.canShowSplashAd(), 'canShowSplashAd ()Z', 'canShowSplashAd'],
  [(a) => a.showSplashAd(), 'showSplashAd ()V', 'showSplashAd'],
  [(a) => a.feedback(), 'feedback ()V', 'feedback'],
  [(a) => a.reportMonitor('fps', 60), 'eventValue (SI)V "fps" 60', 'event:andValue: "fps" 60'],
  [
    (a) => a.reportAnalytics('vip', { level: '2' }),
    'eventWithParam (SS)V "vip" "{\\"level\\":\\"2\\"}"',
    'event:andParam: "vip" "{\\"level\\":\\"2\\"}"',
  ],
  [(a) => a.reportAnalytics('vip'), 'event (S)V "vip"', 'event: "vip"'],
  [(a) => a.reportStageStart({ level: 3 }), '', 'startStage: 3'],
  [(a) => a.reportStageEnd({ level: 3, successful: true }), '', 'finishStage: 3'],
  [(a) => a.reportStageEnd({ level: 3, successful: false }), '', 'failStage: 3'],
  [(a) => a.reportLevel(12), 'setLevel (I)V 12', 'setLevel: "12"'],
  [
    (a) => a.saveCloudStorage('key', 'text'),
    'save (SS)V "key" "text"',
    'saveGameData:withData: "key" "text"',
  ],
  [(a) => a.loadCloudStorage('key'), 'load (S)V "key"', 'loadGameData: "key"'],
  [(a) => a.vibrateShort(), 'vibrateShort ()V', 'vibrateShort'],
  [(a) => a.vibrateLong(), 'vibrateLong ()V', 'vibrateLong'],
  [(a) => a.fetchConfig(), 'fetchConfig ()V', 'fetchConfig'],
  [(a) => a.openDatePicker(2000, 1, 31), 'openDatePickerDialog (III)V 2000 1 31', ''],
  [(a) => a.rate(), 'rate ()V', 'rate'],
  [
    (a) => a.pushNotification('id', 'title', 'text', true, 'time', false),
    'pushNotification (SSSSZ)V "id" "title" "text" "time" false',
    'pushNotification:andMessage:andIsRedDot:andTime:andIsRepeatDay: "id" "title" true "time" false',
  ],
  [
    (a) => a.pushNotification('id', undefined, 'text', true, 'time', false),
    '',
    'pushNotification:andIsRedDot:andTime:andIsRepeatDay: "id" true "time" false',
  ],
  [
    (a) => a.listenTransactionCompleted(() => {}),
    'listenTransactionCompleted ()V',
    'listenTransactionCompleted',
  ],
  [
    (a) => a.restoreCompletedTransactions(),
    'restoreCompletedTransactions ()V',
    'restoreCompletedTransactions',
  ],
  [(a) => a.buyProduct('gems'), 'buyProduct (S)V "gems"', 'buyProduct: "gems"'],
  [(a) => a.buySubscribeProduct('vip'), 'buySubscribeProduct (S)V "vip"', 'buyProduct: "vip"'],
  [(a) => a.getProductPriceText('gems'), 'getProductPriceText (S)S "gems"', 'getProductPriceText: "gems"'],
  [(a) => a.isProductReady(), 'isProductReady ()Z', 'isProductReady'],
  [(a) => a.setClipBoard('text'), 'setClipBoard (S)V "text"', 'setClipBoard: "text"'],
  [(a) => a.openURL('page'), 'openURL (S)V "page"', 'openURL: "page"'],
  [(a) => a.fetchNetworkTime(), 'fetchNetworkTime ()V', 'fetchNetworkTime'],
  [(a) => a.exitGame(), 'exitGame ()V', 'exitGame'],
  [(a) => a.requestPermission(), 'requestPermission ()V', 'requestPermission'],
  [(a) => a.canOpenRank(), 'canOpenRank ()Z', 'canOpenRank'],
  [(a) => a.openRank('rank'), 'openRank (S)V "rank"', 'openRank: "rank"'],
  [(a) => a.commitRank('rank', 7), 'commitRank (SI)V "rank" 7', 'commitRank:withScore: "rank" 7'],
  [(a) => a.isRealNameChecked(), 'isRealNameChecked ()Z', 'isRealNameChecked'],
  [(a) => a.setIsAdPersonalized(true), 'setIsAdPersonalized (Z)V true', 'setIsAdPersonalized: true'],
  [(a) => a.isAdPersonalized(), 'isAdPersonalized ()Z', 'isAdPersonalized'],
  [(a) => a.getVersionCode(), 'getVersionCode ()I', 'getVersionCode'],
  [(a) => a.getVersionName(), 'getVersionName ()S', 'getVersionName'],
  [(a) => a.getAppName(), 'getAppName ()S', 'getAppName'],
  [(a) => a.showPrivacy(), 'showPrivacy ()V', 'showPrivacy'],
  [(a) => a.getDeviceID(), 'getDeviceID ()S', 'getDeviceID'],
  [(a) => a.checkAppUpdate(), 'checkAppUpdate ()V', 'checkAppUpdate'],
];

test.each(bridgeCalls)('%s calls the right method on Android and iOS', (act, android, ios) => {
  const told = (system: NativeBridge['system']) => {
    // One row runs on three systems in turn, so the record of the previous system has to go first.
    calls = [];
    act(start(system));
    // The default covers rows where the bridge is not called: `method` is then undefined and
    // `words` is empty, and joining them gives the empty string that the table expects.
    const [[method, ...args] = []] = calls;
    // On Android the first argument after the method is the signature, which is shortened and left
    // without quotes; -1 matches no index, so iOS arguments are all printed as JSON. For example,
    // `eventValue` with `(Ljava/lang/String;I)V`, `fps` and 60 becomes `eventValue (SI)V "fps"
    // 60`.
    const isSignature = system === 'android' ? 0 : -1;
    const words = args.map((arg, i) =>
      i === isSignature ? String(arg).replaceAll('Ljava/lang/String;', 'S') : JSON.stringify(arg),
    );
    return [method, ...words].join(' ');
  };
  // The last entry demands that the system `other` gets no recorded call, whatever the row.
  expect([told('android'), told('ios'), told('other')]).toEqual([android, ios, '']);
});

test('a guest signs in at once; other accounts wait for one answer of the application', () => {
  const adapter = start();
  const answers: unknown[] = [];
  adapter.auth(eAuthType.guest, (ok) => answers.push(ok));
  // `slice` drops the token, so the expectation does not depend on what `guestToken` returns.
  adapter.login((...answer) => answers.push(answer.slice(0, 2)));
  expect(answers).toEqual([true, [0, 'guest']]);
  adapter.auth(eAuthType.googlePlay, (ok) => answers.push(ok));
  // Still two answers: the third has to wait for the event of the application.
  expect(answers).toHaveLength(2);
  director.emit('onAuthResult', true, 'googlePlay', 'someone');
  // The first event removed the waiting callback, so this repetition must not add a second `true`.
  director.emit('onAuthResult', true, 'googlePlay', 'someone');
  adapter.login((...answer) => answers.push(answer));
  expect(answers.slice(2)).toEqual([true, [0, 'googlePlay', 'someone']]);
});

test('a video calls onError, or onEnter and onLeave, even if it fails while it plays', () => {
  const adapter = start();
  const log: unknown[] = [];
  const show = () =>
    adapter.showRewardedVideoAd(
      'unit',
      (code) => log.push(code),
      () => log.push('enter'),
      (ended) => log.push(ended),
    );
  online = false;
  show();
  // `splice(0)` returns the entries and empties the log, so the next show starts from nothing.
  // Offline, the error comes from the adapter itself.
  expect(log.splice(0)).toEqual([eShowRewardedVideoAdError.networkDisconnect]);
  online = true;
  show();
  director.emit('onShowRewardedVideoAdEnter');
  director.emit('onShowRewardedVideoAdLeave', true);
  // A repeated leave event must not grant the reward twice.
  director.emit('onShowRewardedVideoAdLeave', true);
  expect(log.splice(0)).toEqual(['enter', true]);
  show();
  director.emit('onShowRewardedVideoAdEnter');
  // After the video has been entered, an error ends it as `onLeave(false)`. The game was paused on
  // entering and needs the leave to resume, so no error code appears in the log.
  director.emit('onShowRewardedVideoAdError', eShowRewardedVideoAdError.systemError);
  expect(log).toEqual(['enter', false]);
});

test('a purchase is reported when the game is visible and has a listener', () => {
  const adapter = start();
  const bought: string[] = [];
  // No listener exists yet, so the adapter stores this purchase and reports it as soon as one is
  // registered.
  director.emit('onTransactionCompleted', 'first', 'order1', 1, 2);
  adapter.listenTransactionCompleted((product) => bought.push(product));
  expect(bought).toEqual(['first']);
  // The next two purchases arrive while the game is hidden. They must stay stored, then come out
  // in their order of arrival when it is shown.
  machine.show(false);
  director.emit('onTransactionCompleted', 'second', 'order2', 1, 2);
  director.emit('onTransactionCompleted', 'third', 'order3', 1, 2);
  expect(bought).toEqual(['first']);
  machine.show(true);
  expect(bought).toEqual(['first', 'second', 'third']);
});

test('isShow is updated before the events for hiding and showing, and each event is emitted once', () => {
  const log: unknown[] = [];
  // `isShow` is read inside the handlers, so the log proves that it had changed before the event
  // and not merely by the end of the test.
  director.on(sThirdPlatformEvent.onHide, () => log.push(['hide', sThirdPlatformUtil.isShow]));
  director.on(sThirdPlatformEvent.onShow, () => log.push(['show', sThirdPlatformUtil.isShow]));
  sThirdPlatformUtil.connect(new Native3rdPlatform());
  machine.show(false);
  machine.show(true);
  expect(log).toEqual([
    ['hide', false],
    ['show', true],
  ]);
});

test('a share counts when the player was away for more than three seconds', () => {
  const adapter = start();
  const shared = vi.fn();
  // After 2000 ms the share is answered with false, after 4000 ms with true. The second
  // `show(true)` in each round checks that returning again does not answer the same share twice.
  for (const milliseconds of [2000, 4000]) {
    adapter.share('title', '', '', shared);
    machine.advance(milliseconds);
    machine.show(true);
    machine.show(true);
  }
  expect(shared.mock.calls).toEqual([[false], [true]]);
});

test('a banner stays until every show has its hide, and only one cloud save runs at a time', () => {
  const adapter = start();
  // The count goes 1, 2, 1, 0. The bridge hears about the first show and about the hide that
  // reaches 0; the third hide finds no open show and is refused.
  adapter.showBannerAd('unit');
  adapter.showBannerAd('unit');
  adapter.hideBannerAd('unit');
  expect(calls.map(([method]) => method)).toEqual(['showBannerAd']);
  adapter.hideBannerAd('unit');
  adapter.hideBannerAd('unit');
  expect(calls.map(([method]) => method)).toEqual(['showBannerAd', 'hideBannerAd']);

  const saved = vi.fn();
  adapter.saveCloudStorage('save', 'one', (ok) => saved('first', ok));
  // Refused at once because the first save still waits for its event, which is why `second` is
  // logged before `first`.
  adapter.saveCloudStorage('save', 'two', (ok) => saved('second', ok));
  director.emit('onSaveResult', true);
  expect(saved.mock.calls).toEqual([
    ['second', false],
    ['first', true],
  ]);
});

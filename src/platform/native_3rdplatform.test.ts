/*
 * Checks the adapter for native applications with a fake bridge that records calls instead of
 * making them. Requests go out through the bridge, and answers come back as events on `director`,
 * which the tests emit by hand. `HeadlessHost` supplies the clock and the visibility of the game.
 * Much of the checking concerns answers that come late, twice or in an unexpected order.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { director } from '../engine/director';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { Native3rdPlatform } from './native_3rdplatform';
import type { NativeBridge } from './native_bridge';
import { eAuthType, eShowRewardedVideoAdError } from './thirdplatform';

const onLaunch = () => {};
let machine: HeadlessHost;
/**
 * What the fake bridge answers to `isNetworkConnected`.
 */
let online: boolean;
/** The calls of the bridge: on Android method, signature and arguments, on iOS selector and arguments. */
let calls: unknown[][];

beforeEach(() => {
  machine = new HeadlessHost();
  setHost(machine);
  online = true;
  calls = [];
});

function start(system: NativeBridge['system'] = 'android'): Native3rdPlatform {
  const adapter = new Native3rdPlatform({
    system,
    callStaticMethod(_className, method, ...args) {
      // Answered before recording, so network checks do not show up in `calls` and the expected
      // lists hold only real requests.
      if (method === 'isNetworkConnected') return online;
      calls.push([method, ...args]);
      return undefined;
    },
  });
  adapter.init({ onLaunch });
  return adapter;
}

// Each row holds a name, an action, and the call expected on Android and on iOS. Undefined means
// that the system gets no call at all. On Android the signature follows the method name; on iOS
// the selector names the arguments, and `reportLevel` sends its number as text.
test.each<[string, (adapter: Native3rdPlatform) => void, unknown[] | undefined, unknown[] | undefined]>([
  ['reportLevel', (a) => a.reportLevel(12), ['setLevel', '(I)V', 12], ['setLevel:', '12']],
  ['reportStageEnd', (a) => a.reportStageEnd({ level: 3, successful: false }), undefined, ['failStage:', 3]],
  [
    'buySubscribeProduct',
    (a) => a.buySubscribeProduct('vip'),
    ['buySubscribeProduct', '(Ljava/lang/String;)V', 'vip'],
    ['buyProduct:', 'vip'],
  ],
  [
    'reportAnalytics',
    (a) => a.reportAnalytics('adStart', { days: '0' }),
    ['eventWithParam', '(Ljava/lang/String;Ljava/lang/String;)V', 'adStart', '{"days":"0"}'],
    ['event:andParam:', 'adStart', '{"days":"0"}'],
  ],
  [
    'pushNotification',
    (a) => a.pushNotification('id', 'title', 'message', true, 'time', false),
    [
      'pushNotification',
      '(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Z)V',
      'id',
      'title',
      'message',
      'time',
      false,
    ],
    ['pushNotification:andMessage:andIsRedDot:andTime:andIsRepeatDay:', 'id', 'title', true, 'time', false],
  ],
  [
    'a notification without a title',
    (a) => a.pushNotification('id', undefined, 'message', true, 'time', false),
    undefined,
    ['pushNotification:andIsRedDot:andTime:andIsRepeatDay:', 'id', true, 'time', false],
  ],
])('%s speaks the language of each system', (_name, act, android, ios) => {
  act(start('android'));
  expect(calls).toEqual(android ? [android] : []);
  // Emptied so that the calls of Android are not counted for iOS.
  calls = [];
  act(start('ios'));
  expect(calls).toEqual(ios ? [ios] : []);
});

test('a guest signs in at once; another account waits for the application, and is answered once', () => {
  const adapter = start();
  const answers: unknown[] = [];
  adapter.auth(eAuthType.guest, (ok) => answers.push(ok));
  // The token is cut off because this test does not fix its value for a guest.
  adapter.login((...answer) => answers.push(answer.slice(0, 2)));
  expect(answers).toEqual([true, [0, 'guest']]);
  adapter.auth(eAuthType.googlePlay, (ok) => answers.push(ok));
  // Still two answers: the account has been requested, but the application has not replied yet.
  expect(answers).toHaveLength(2);
  director.emit('onAuthResult', true, 'googlePlay', 'someone');
  // The repeated result must not reach the callback again, so one `true` is expected below.
  director.emit('onAuthResult', true, 'googlePlay', 'someone');
  adapter.login((...answer) => answers.push(answer));
  expect(answers.slice(2)).toEqual([true, [0, 'googlePlay', 'someone']]);
});

test('a video answers by an error, or by enter and leave, and a broken one still leaves', () => {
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
  // Offline, the error comes at once and neither enter nor leave follows. `splice(0)` also empties
  // the log for the next case.
  expect(log.splice(0)).toEqual([eShowRewardedVideoAdError.networkDisconnect]);
  online = true;
  show();
  director.emit('onShowRewardedVideoAdEnter');
  director.emit('onShowRewardedVideoAdLeave', true);
  // The second leave is ignored; otherwise a single video could be rewarded twice.
  director.emit('onShowRewardedVideoAdLeave', true);
  expect(log.splice(0)).toEqual(['enter', true]);
  show();
  director.emit('onShowRewardedVideoAdEnter');
  // After enter, an error arrives as leave with `false` and not through the error callback, so a
  // game that paused on enter gets its signal to go on.
  director.emit('onShowRewardedVideoAdError', eShowRewardedVideoAdError.systemError);
  expect(log).toEqual(['enter', false]);
});

test('a purchase waits for the game to be seen and for somebody to listen', () => {
  const adapter = start();
  const bought: string[] = [];
  // Nobody listens yet, so the purchase is held and delivered as soon as a listener registers.
  director.emit('onTransactionCompleted', 'first', 'order1', 1, 2);
  adapter.listenTransactionCompleted((product) => bought.push(product));
  expect(bought).toEqual(['first']);
  machine.show(false);
  director.emit('onTransactionCompleted', 'second', 'order2', 1, 2);
  // Two purchases arrive while the game is hidden. Both must be kept and delivered in their order
  // when it is shown.
  director.emit('onTransactionCompleted', 'third', 'order3', 1, 2);
  expect(bought).toEqual(['first']);
  machine.show(true);
  expect(bought).toEqual(['first', 'second', 'third']);
});

test('a share counts when the player was away for more than three seconds', () => {
  const adapter = start();
  const shared = vi.fn();
  // 2000 ms is below the limit of three seconds and gives false; 4000 ms is above it and gives
  // true.
  for (const milliseconds of [2000, 4000]) {
    adapter.share('title', '', '', shared);
    machine.advance(milliseconds);
    machine.show(true);
    // Showing the game a second time must not answer the same share again.
    machine.show(true);
  }
  expect(shared.mock.calls).toEqual([[false], [true]]);
});

test('banners and cloud saves keep count', () => {
  const adapter = start();
  adapter.showBannerAd('unit');
  adapter.showBannerAd('unit');
  adapter.hideBannerAd('unit');
  // Two shows and one hide leave one user of the banner, so it stays, and the bridge has heard of
  // a single show.
  expect(calls.map(([method]) => method)).toEqual(['showBannerAd']);
  adapter.hideBannerAd('unit');
  // The second hide brings the count to zero and reaches the bridge. This third one must neither
  // call it again nor push the count below zero.
  adapter.hideBannerAd('unit');
  expect(calls.map(([method]) => method)).toEqual(['showBannerAd', 'hideBannerAd']);

  const saved = vi.fn();
  adapter.saveCloudStorage('save', 'one', (ok) => saved('first', ok));
  // Refused at once because the first save is still running, which is why `second` is logged
  // before `first`. The result event carries no key, so two open saves could not be told apart.
  adapter.saveCloudStorage('save', 'two', (ok) => saved('second', ok));
  director.emit('onSaveResult', true);
  expect(saved.mock.calls).toEqual([
    ['second', false],
    ['first', true],
  ]);
});

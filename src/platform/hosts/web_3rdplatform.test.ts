/*
 * Runs the browser adapter against a `HeadlessHost`, so keys, storage, timers and the clock are
 * driven by hand. Each test gets a fresh machine, and `start` builds an adapter that is already
 * initialised. A second `start` in the same test acts like a reload: the adapter is new, but the
 * storage of the machine is the same.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { director } from '../../engine/director';
import { HeadlessHost } from '../../engine/headless_host';
import { setHost } from '../../engine/host';
import { sGTime } from '../../framework/g_time';
import { enumChannelType } from '../common_channel_config';
import { sThirdPlatformEvent } from '../third_platform_event';
import { eAuthType } from '../thirdplatform';
import { Web3rdPlatform } from './web_3rdplatform';

const purchases = 'transactionsCompleted_v4';
let machine: HeadlessHost;

beforeEach(() => {
  machine = new HeadlessHost();
  setHost(machine);
  sGTime.resetStartTime();
});

function start(): Web3rdPlatform {
  const adapter = new Web3rdPlatform();
  adapter.init({ onLaunch: () => {} });
  return adapter;
}

test('Escape hides and shows the game, F1 goes back', () => {
  const log: string[] = [];
  director.on(sThirdPlatformEvent.onBack, () => log.push('back'));
  const adapter = start();
  adapter.onShow(() => log.push('show'));
  adapter.onHide(() => log.push('hide'));
  // The first Escape hides, F1 goes back without touching the hidden state, and the second Escape
  // shows again because the adapter remembers that it is hidden.
  for (const key of ['Escape', 'F1', 'Escape']) machine.press(key);
  expect(log).toEqual(['hide', 'back', 'show']);
});

test('opens addresses outside the game', () => {
  start().openURL('https://example.com/winners');
  expect(machine.openedUrls).toEqual(['https://example.com/winners']);
});

test('signs in as a guest of this device, or with an account', () => {
  const adapter = start();
  expect(adapter.getAuthType()).toEqual([eAuthType.guest, eAuthType.web3game]);
  adapter.initChnanel(enumChannelType.vorlane_android);
  expect(adapter.getAuthType()).toEqual([eAuthType.guest, eAuthType.googlePlay]);
  const signIn = (type: eAuthType) => {
    let answer: unknown[] = [];
    adapter.auth(type);
    adapter.login((...given) => {
      answer = given;
    });
    return answer;
  };
  // The id is read from storage if it is there already. Otherwise a first sign-in supplies it,
  // since element 2 of the answer is the token.
  const device = machine.storage.getItem('device_id') ?? signIn(eAuthType.web3game)[2];
  expect(signIn(eAuthType.web3game)).toEqual([0, 'web3game', device]);
  expect(signIn(eAuthType.gameCenter)).toEqual([0, 'gameCenter', 'test']);
  // A guest token starts with the device id, followed by a colon and 32 hexadecimal digits that
  // differ between runs, so a pattern is matched.
  expect(signIn(eAuthType.guest)).toEqual([0, 'guest', expect.stringMatching(`^${device}:[0-9a-f]{32}$`)]);
});

test('purchases are kept and renewed in periods of ten seconds', () => {
  const adapter = start();
  const told = vi.fn();
  adapter.listenTransactionCompleted(told);
  adapter.listenTransactionCompleted(() => expect.fail('only the first listener counts'));
  adapter.buyProduct('gem500');
  const bought = told.mock.calls[0]![2];
  machine.advance(5000);
  adapter.restoreCompletedTransactions();
  // At 25000 ms two full periods of 10000 have passed, so the restored purchase starts at 20000.
  // At 5000 ms no period was complete and the time stayed at 0.
  machine.advance(20000);
  const later = start();
  later.listenTransactionCompleted(told);
  later.restoreCompletedTransactions();
  expect(told.mock.calls.map(([product, , time]) => [product, time - bought])).toEqual([
    ['gem500', 0],
    ['gem500', 0],
    ['gem500', 20000],
  ]);
});

// The empty text counts as nothing stored, `{` fails to parse, and `null`, `[1]` and `7` parse but
// are no records. The last one is a record whose entry is not a purchase.
test.each(['', '{', 'null', '[1]', '7', '{"a":null}'])(
  'invalid stored purchases (%j) are ignored',
  (text) => {
    machine.storage.setItem(purchases, text);
    const adapter = start();
    adapter.listenTransactionCompleted(() => expect.fail('nothing was bought'));
    adapter.restoreCompletedTransactions();
  },
);

test('a cloud save fails if the browser does not store it', () => {
  const adapter = start();
  adapter.auth(eAuthType.guest);
  const answer = vi.fn();
  adapter.saveCloudStorage('save', 'text', answer);
  adapter.loadCloudStorage('save', answer);
  // A guest has no open id, so the key ends in `null`.
  expect(machine.storage.getItem('saveCloudData_zelkguest_null')).toBe('text');
  machine.storage.setItem = () => false;
  adapter.saveCloudStorage('save', 'longer text', answer);
  expect(answer.mock.calls).toEqual([[true], [true, 'text'], [false]]);
});

test("reports don't log personal data", () => {
  const info = vi.spyOn(console, 'info');
  start().reportAnalytics('mirawen_sfyy_signup', {
    phone_number: '13800000000',
    player_name: 'Li',
    days: '1',
  });
  // The pattern is anchored at the end only, so whatever the logger puts in front does not matter.
  expect(info.mock.lastCall!.join(' ')).toMatch(
    /mirawen_sfyy_signup {"phone_number":"\*\*\*","player_name":"\*\*\*","days":"1"}$/,
  );
});

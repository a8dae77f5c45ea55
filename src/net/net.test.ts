/*
 * Tests sign-in, the cloud save and the login to the game server with the real models, while the
 * platform's answers are replaced. `beforeEach` sets up a headless host with a fixed clock and
 * resets the shared models, config and mocks. The tests choose the platform's account through
 * `account` and move time with `host.advance`. Whose save is loaded shows in one number,
 * `onlineSeconds`: a kept save still has it, and a new one has 0.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { restart } from '../../tests/support/models';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBaseInfo } from '../framework/local_base_info';
import { SaveTable } from '../framework/save_table';
import { sClientConfig } from '../platform/client_config';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { eAuthType } from '../platform/thirdplatform';
import { VMApp } from '../shell/vm_app';
import { sGUI } from '../ui/g_ui';
import { VMUI } from '../ui/vm_ui';
import { ClientLogin } from './client_login';
import { ClientNetwork } from './client_network';
import { DeviceAuth } from './device_auth';
import { sGHttp } from './g_http';
import { LocalAuth } from './local_auth';
import { LocalCloudStorage } from './local_cloud_storage';
import { VMAuth } from './vm_auth';
import { VMCloudStorage } from './vm_cloud_storage';
import { VMLogin } from './vm_login';

/** Represents the player's progress in these tests. */
class Progress extends GModule {
  readonly table = new SaveTable(this, 'playerInfo', () => ({ oid: 0, onlineSeconds: 0 }));
}

/** A message box that is confirmed at once. */
const confirmed: typeof sGUI.openMessageBoxOKUI = (_text, done) => {
  // Answers before the call returns, so a test never waits for a player.
  done?.(true);
  return null;
};

let host: HeadlessHost;
/**
 * What the platform reports as the signed-in account. The mocks read it at each call, so a test
 * changes the account by changing this object.
 */
const account = { kind: 'guest' as string | undefined, id: undefined as string | undefined };
/**
 * Turns the callback into a promise. If the callback is never called, the test fails by its
 * timeout.
 */
const auth = (kind: eAuthType) =>
  new Promise<boolean>((answer) => sGViewModel.getModule(VMAuth).auth(kind, answer));
/**
 * A function, like `owner`, so that the module is looked up at each use and not held across a
 * restart.
 */
const progress = () => sGGame.localModel.getModule(Progress).table;
const owner = () => sGGame.localModel.getModule(LocalAuth);

beforeEach(() => {
  // The offset makes this the same instant in every time zone.
  host = new HeadlessHost(Date.parse('2026-03-02T10:00:00+08:00'));
  setHost(host);
  for (const module of [VMUI, VMApp, VMAuth, VMCloudStorage, VMLogin]) {
    // The cast only satisfies the type checker, since the list holds different classes. It has no
    // effect at run time.
    sGViewModel.addModule(module as typeof VMUI);
  }
  for (const module of [LocalBaseInfo, LocalAuth, LocalCloudStorage, Progress]) {
    sGGame.localModel.addModule(module as typeof LocalAuth);
  }
  sGGame.deviceModel.addModule(DeviceAuth);
  sGGame.clientModel.addModule(ClientNetwork);
  sGGame.clientModel.addModule(ClientLogin);
  sGViewModel.init();
  sGViewModel.start();
  // The models are shared by all tests of this file, so progress of the previous test would
  // otherwise remain. The account stored on the device is reset separately.
  sGGame.localModel.clear();
  sGGame.localModel.reload();
  sGGame.deviceModel.getModule(DeviceAuth).reset();
  Object.assign(account, { kind: 'guest', id: undefined });
  // Must come before the new spies, or it would remove them too. It also ends the mocks that a
  // single test has added, such as the one for `loadCloudStorage`.
  vi.restoreAllMocks();
  vi.spyOn(sThirdPlatformUtil, 'getOpenIDType').mockImplementation(() => account.kind);
  vi.spyOn(sThirdPlatformUtil, 'getOpenID').mockImplementation(() => account.id);
  vi.spyOn(sThirdPlatformUtil, 'auth').mockImplementation((_kind, done) => done?.(true));
  // Tests change this shared config in place, so the values are set again each time: no server and
  // no cloud.
  Object.assign(sClientConfig.config, { onlineGame: false, hasCloudStorage: false, skipCloudStorage: true });
  sGGame.weakLoginMode = true;
});

// The second row shows the edge cases: the last of two equal names wins, parts without a name or
// without "=" are dropped, and "%20" is not decoded.
test.each([
  ['https://a.b/?channel=vorlane_android&x=1', { channel: 'vorlane_android', x: '1' }],
  ['https://a.b/?a=1=2&a=3&=4&none&p=%20', { a: '3', p: '%20' }],
  ['https://a.b/page', {}],
  [undefined, {}],
])('launch arguments of %s', (address, values) => {
  expect({ ...sGHttp.urlParse(address) }).toEqual(values);
});

test("a guest's save is kept unchanged by every sign-in", async () => {
  progress().data.onlineSeconds = 77;
  progress().changed();
  // The first round gives the save its owner. The later ones start with a save that already
  // belongs to a guest.
  for (let start = 0; start < 3; start++) {
    expect(await auth(eAuthType.nil)).toBe(true);
    expect(progress().data.onlineSeconds).toBe(77);
    expect(owner().authType).toBe(eAuthType.guest);
    restart();
  }
  // A later version of the game may have stored another kind of account.
  owner().authType = 77 as eAuthType;
  expect(await auth(eAuthType.nil)).toBe(true);
  // The unknown kind 77 is replaced by guest, and the progress stays.
  expect([progress().data.onlineSeconds, owner().authType]).toEqual([77, eAuthType.guest]);
  // Some platforms return "" or null if there is no id.
  account.id = '';
  await auth(eAuthType.nil);
  expect(progress().data.onlineSeconds).toBe(77);
});

// One row has neither a type nor an id, two have a type without an id, and one has an id but the
// type guest. None of them may cost the player his progress.
test.each([
  { authType: eAuthType.guest },
  { authType: eAuthType.guest, openIDType: 'gust' },
  { authType: eAuthType.default, openIDType: 'guest', openID: 'somebody' },
  { authType: eAuthType.account, openIDType: 'account' },
])('a save that names no other account stays: %o', async (stored) => {
  // The two fields are emptied first, so a row that doesn't set them isn't tested with values from
  // earlier.
  Object.assign(owner(), { openIDType: undefined, openID: undefined }, stored);
  progress().data.onlineSeconds = 77;
  progress().changed();
  await auth(eAuthType.guest);
  restart();
  // The second sign-in names no kind and follows a restart, so it works with what the first one
  // has stored.
  await auth(eAuthType.nil);
  expect(progress().data.onlineSeconds).toBe(77);
});

test('another account starts with its own save, and binding an account keeps the progress', async () => {
  await auth(eAuthType.nil);
  progress().data.onlineSeconds = 77;
  progress().changed();
  Object.assign(account, { kind: 'account', id: 'anna' });
  // Binding hands the current save to the new account, so the 77 seconds stay and only the owner
  // changes. Signing in as ben below changes the save instead.
  const bound = await new Promise((answer) => sGViewModel.getModule(VMAuth).bind(eAuthType.account, answer));
  expect(bound).toBe(true);
  expect(progress().data.onlineSeconds).toBe(77);
  expect(owner().openID).toBe('anna');

  account.id = 'ben';
  await auth(eAuthType.account);
  expect(progress().data.onlineSeconds).toBe(0);
  expect(owner().openID).toBe('ben');
  // Anna's save is kept under another key.
  const aside = host.storage.keys().find((key) => key.endsWith('_broken'));
  const { version, data } = JSON.parse(host.storage.getItem(aside!)!);
  expect(sGGame.localModel.database.fromString(version, data)?.playerInfo.onlineSeconds).toBe(77);
  // By now the save belongs to ben, and binding it to a further kind is answered with false.
  const refused = await new Promise((answer) =>
    sGViewModel.getModule(VMAuth).bind(eAuthType.web3game, answer),
  );
  expect(refused).toBe(false);
});

test('the cloud save: after a conflict it replaces the local save, a broken copy counts as empty, uploads have a minimum interval', async () => {
  // Stands for the platform's storage. A key that was never saved gives undefined, which is read
  // as an empty copy.
  const cloud: Record<string, string> = {};
  Object.assign(sClientConfig.config, { hasCloudStorage: true, skipCloudStorage: false });
  Object.assign(account, { kind: 'account', id: 'anna' });
  vi.spyOn(sThirdPlatformUtil, 'loadCloudStorage').mockImplementation((key, done) =>
    done?.(true, cloud[key]),
  );
  vi.spyOn(sThirdPlatformUtil, 'saveCloudStorage').mockImplementation((key, text, done) => {
    cloud[key] = text;
    done?.(true);
  });
  await auth(eAuthType.account);
  const storage = sGGame.localModel.getModule(LocalCloudStorage);
  const load = () => new Promise<boolean>((answer) => storage.loadRemoteData(answer));

  // `JSON.parse` throws on this text, so the copy counts as empty and is treated as the player's
  // own. Loading then finishes, which uploads depend on.
  cloud.save = '{broken';
  expect(await load()).toBe(true);
  expect(storage.isLoaded).toBe(true);

  progress().data.onlineSeconds = 500;
  progress().changed();
  sGGame.localModel.save();
  // Has an effect only because the sign-in above gave the save both a type and an id.
  storage.autoSave();
  const saved = () => JSON.parse(cloud.save).time;
  // One second is the interval of the ticker. Nothing was uploaded before, so the first tick
  // uploads without waiting for the minimum interval.
  storage.update(1);
  const first = saved();
  expect(JSON.parse(cloud.save).version).toBe('v3');
  host.advance(5000);
  storage.update(1);
  // After 5 seconds the copy still has the old time. After 10 it has a new one, exactly 10000 ms
  // later.
  expect(saved()).toBe(first);
  host.advance(5000);
  storage.update(1);
  expect(saved()).toBe(first + 10000);

  // On a new device of the same account, the empty save must not replace the copy.
  sGGame.localModel.clear();
  sGGame.localModel.reload();
  // Clearing the save removed its owner. With the same account signed in again, the conflict check
  // decides, and not a difference between the owners.
  await auth(eAuthType.account);
  const { VMGame } = await import('../shell/vm_game');
  // The storage calls this as a plain function, so `this` must be bound.
  const isConflict = new VMGame().checkConfilict.bind(new VMGame());
  storage.setCheckConflictCallback(isConflict);
  // Loading goes on only after the conflict is solved, so without an immediate answer the promise
  // below would stay open.
  const ask = vi.spyOn(sGUI, 'openMessageBoxOKUI').mockImplementation(confirmed);
  expect(await load()).toBe(true);
  expect(ask).toHaveBeenCalledOnce();
  expect(progress().data.onlineSeconds).toBe(500);

  // At login, the copy is loaded only if the account has changed.
  const loaded = vi.spyOn(storage, 'loadRemoteData').mockImplementation((answer) => answer?.(true));
  const loadsFor = (kind: string, id: string) => {
    Object.assign(account, { kind, id });
    // Resets only the count. The replaced implementation stays.
    loaded.mockClear();
    sGViewModel.getModule(VMCloudStorage).checkStorageID(() => {});
    return loaded.mock.calls.length;
  };
  // The last case has the same id but another kind, so both are compared.
  expect([loadsFor('account', 'anna'), loadsFor('account', 'ben'), loadsFor('web3', 'anna')]).toEqual([
    0, 1, 1,
  ]);
});

test('in weak mode the game starts at once, and tries to log in every ten seconds when a feature needs the server', async () => {
  const login = sGViewModel.getModule(VMLogin);
  // Each attempt fails at once with -1, and the calls can be counted without a connection.
  const knock = vi
    .spyOn(sGGame.clientModel.getModule(ClientLogin), 'requestLogin')
    .mockImplementation((_channel, _token, _gameToken, done) => done(-1, 0));
  vi.spyOn(sThirdPlatformUtil, 'login').mockImplementation((done) => done?.(0, 'guest', 'token'));
  const enter = () => new Promise<boolean>((answer) => login.login(answer));

  // There is no server yet, so entering succeeds and even the activation makes no attempt.
  expect(await enter()).toBe(true);
  login.activeWeakLoginMode();
  expect(knock).not.toHaveBeenCalled();

  Object.assign(sClientConfig.config, { onlineGame: true, serverURL: 'ws://server' });
  login.initWeakLoginMode();
  // Entering makes no attempt even with a server. Only the activation does.
  expect(await enter()).toBe(true);
  expect(knock).not.toHaveBeenCalled();
  const device = sGGame.deviceModel.getModule(DeviceAuth);
  device.setAccessToken(eAuthType.account, 'account', 'anna', '');
  login.activeWeakLoginMode();
  // The second activation must not add another attempt or a second timer.
  login.activeWeakLoginMode();
  expect(knock).toHaveBeenCalledTimes(1);
  // One millisecond short of the ten seconds, so the next step hits the limit exactly.
  host.advance(9999);
  expect(knock).toHaveBeenCalledTimes(1);
  host.advance(1);
  expect(knock).toHaveBeenCalledTimes(2);
  // A server that can't be reached must not change the stored account.
  expect(device.authType).toBe(eAuthType.account);
  login.initWeakLoginMode();
  // Two more attempts would be due in this time. The count stays at 2, so initialising again has
  // stopped them.
  host.advance(20000);
  expect(knock).toHaveBeenCalledTimes(2);

  sGGame.weakLoginMode = false;
  const told = vi.spyOn(sGUI, 'openMessageBoxOKUI').mockImplementation(confirmed);
  // Outside weak mode the same failure stops the player from entering, and he is told once.
  expect(await enter()).toBe(false);
  expect(told).toHaveBeenCalledOnce();
});

/*
 * Tests login, sessions and message order with the real client modules against a `GameServer` that
 * is started for each test. Two clocks matter: `pass` advances the game's time, while `until`
 * waits for real network traffic. Most tests call `enter`, disturb the server or the connection,
 * and then compare the callbacks' results with what the server received. The client model is
 * shared by all tests, so each one has to end its session.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BrowserSocket, GameServer } from '../../tests/support/game_server';
import { useBattles } from '../../tests/support/models';
import { director } from '../engine/director';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { sGViewModel } from '../framework/g_view_model';
import { sClientConfig } from '../platform/client_config';
import { sThirdPlatformEvent } from '../platform/third_platform_event';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sGUI } from '../ui/g_ui';
import { ClientInfo } from './client_info';
import { ClientLogin } from './client_login';
import { ClientNetwork } from './client_network';
import { DeviceAuth } from './device_auth';
import { sNetworkProtocol } from './network_protocol';
import { VMLogin } from './vm_login';

const { pass } = useBattles();
const { clientModel } = sGGame;
let server: GameServer;
let warnings: ReturnType<typeof vi.spyOn>;

const network = () => clientModel.getModule(ClientNetwork);
const login = () => sGViewModel.getModule(VMLogin);
/** Waits until the condition is true, without advancing the game's time. */
const until = (holds: () => unknown) => vi.waitFor(() => expect(holds()).toBeTruthy(), { timeout: 10_000 });
/**
 * Matches a part of the line, so 'SyncDirty' finds 'Player.RequestSyncDirty 7'. The number after
 * the command is the request's id.
 */
const received = (command: string) => server.received.filter((line) => line.includes(command));

/** Starts the game and a feature that needs the server. */
function start(): void {
  login().login(() => {});
  login().activeWeakLoginMode();
}

async function enter(): Promise<void> {
  start();
  await until(() => login().isLogined);
}

/** Sends a request and adds its result to the list. */
function ask(list: string[], name: string, kind: 'request' | 'onceRequest' = 'request'): void {
  // The list records the order in which requests end, whether by an answer or by a failure.
  network()[kind](
    'Player.RequestSyncDirty',
    {},
    () => list.push(name),
    () => list.push(`${name} failed`),
  );
}

beforeEach(async () => {
  vi.stubGlobal('WebSocket', BrowserSocket);
  warnings = vi.spyOn(sGLog, 'warn');
  server = await GameServer.start();
  // The server has to run first, because its address is known only then.
  Object.assign(sClientConfig.config, { onlineGame: true, serverURL: server.address });
  sGViewModel.init();
  sGViewModel.start();
});

afterEach(async () => {
  login().initWeakLoginMode();
  // The client model outlives the test, so an open session would reach into the next one.
  network().closeSession('end', false);
  pass(20);
  await server.stop();
  vi.restoreAllMocks();
});

test('a new account gets a player and his tables, and the next start joins with the same player', async () => {
  await enter();
  expect(received('CreatePlayer')).toHaveLength(1);
  expect(clientModel.getModule(ClientInfo).getData()?.oid).toBe(1001);
  expect(sGGame.deviceModel.getModule(DeviceAuth).gameToken).toBe('game-1');

  // Sent without a request. `ClientSync` handles it and changes the data that `ClientInfo` reads.
  server.push('Player.NotifySyncDirty', { data: { update: { playerInfo: { oid: 1001, name: 'Ada' } } } });
  await until(() => clientModel.getModule(ClientInfo).getData()?.name === 'Ada');

  login().initWeakLoginMode();
  network().closeSession('closed', false);
  await enter();
  // The count is still 1 after the second login, while the joins have risen to 2: the existing
  // player was used again.
  expect(received('CreatePlayer')).toHaveLength(1);
  expect(received('PlayerJoin')).toHaveLength(2);
});

test('binding an account to a platform returns a new token, and a refused request keeps the old one', async () => {
  await enter();
  const bind = (token: string) =>
    new Promise((answer) => clientModel.getModule(ClientLogin).requestBind('wechat', token, answer));
  // The elements are evaluated from left to right, so the token is read after the answer has
  // arrived. Result 1 leaves 'game-1' in place, and result 0 below replaces it.
  expect([await bind(''), sGGame.deviceModel.getModule(DeviceAuth).gameToken]).toEqual([1, 'game-1']);
  expect([await bind('ada'), sGGame.deviceModel.getModule(DeviceAuth).gameToken]).toEqual([0, 'wechat-1']);
});

test('frames are handled in order, and each only once', async () => {
  await enter();
  const names: string[] = [];
  network().registerHandler('Command.NotifyTest', (_command, _rid, { content }) => names.push(content));
  // The numbers below are added to this one. 'b' repeats the number of 'a' and is dropped, 'd' is
  // higher and accepted. 0 is sent as it is and marks a frame outside the numbering, so 'c' is
  // accepted too.
  const first = server.session.sid;
  for (const [content, sid] of [
    ['a', 3],
    ['b', 3],
    ['c', 0],
    ['d', 4],
  ] as const) {
    server.push('Command.NotifyTest', { content }, sid && first + sid);
  }
  // 'd' is sent last, so 'b' would be in the list by now if it had been handled.
  await until(() => names.includes('d'));
  expect(names).toEqual(['a', 'c', 'd']);
});

test('after a lost connection, requests are sent again, except those made with onceRequest, which fail', async () => {
  await enter();
  const list: string[] = [];
  server.hold();
  ask(list, 'first', 'onceRequest');
  ask(list, 'second');
  // The ids of the two requests just made, in the order of sending.
  const [once, again] = network().getRidList().slice(-2);
  await until(() => received('SyncDirty').length === 2);
  server.drop();
  // Two lines came before the drop. The third is 'second' sent again with its old id; 'first'
  // isn't repeated. 'third' then makes four.
  await until(() => received('SyncDirty').length === 3);
  expect(received('SyncDirty').at(-1)).toBe(`Player.RequestSyncDirty ${again}`);
  expect(network().getRidList()).not.toContain(once);
  ask(list, 'third');
  await until(() => received('SyncDirty').length === 4);
  server.release('last');
  await until(() => list.length === 3);
  // 'third' ends before 'second', so answers are matched to their requests and not to the order of
  // sending.
  expect(list).toEqual(['first failed', 'third', 'second']);
  // One session and one login show that the session was resumed and not replaced.
  expect(server.sessions).toHaveLength(1);
  expect(received('RequestLogin')).toHaveLength(1);
});

test('if the session cannot be resumed, all requests fail in order, and the player logs in again', async () => {
  await enter();
  const list: string[] = [];
  server.hold();
  ask(list, 'first');
  ask(list, 'second', 'onceRequest');
  ask(list, 'third');
  await until(() => received('SyncDirty').length === 3);
  // The server now refuses to resume the session, so the requests can't be sent again and even
  // those made with `request` fail.
  server.refused['Session.RequestReconnect'] = 1;
  server.drop();
  await until(() => list.length === 3);
  expect(list).toEqual(['first failed', 'second failed', 'third failed']);
  server.release();
  await until(() => login().isLogined);
  // The second session comes from a login that the client started itself. The test only waited for
  // it.
  expect(server.sessions).toHaveLength(2);
});

test('a session survives hiding the game, returning quickly and a server that cannot be reached for a while', async () => {
  await enter();
  const hide = () => {
    // The flag is set before the event, so that listeners already see the new state.
    sThirdPlatformUtil.isShow = false;
    director.emit(sThirdPlatformEvent.onHide);
  };
  const show = () => {
    sThirdPlatformUtil.isShow = true;
    director.emit(sThirdPlatformEvent.onShow);
  };
  hide();
  // Checked without waiting: the connection is closed while the event is handled.
  expect(network().socketConnected()).toBe(false);
  pass(60);
  // The turns follow each other without a pause, so a connection attempt can be overtaken by the
  // next hide. The last turn shows the game.
  for (const turn of [show, hide, show, hide, show]) turn();
  await until(() => network().socketConnected());

  // The next server needs the same port, because the client keeps its address, and the old
  // sessions, or it couldn't resume this one.
  const { port } = new URL(server.address);
  const { sessions } = server;
  await server.stop();
  await until(() => warnings.mock.calls.length || !network().socketConnected());
  pass(25);
  server = await GameServer.start(Number(port), sessions);
  const list: string[] = [];
  ask(list, 'late');
  // Each try advances the game by five seconds, so that the client's timed attempts to reconnect
  // can happen until the request is answered.
  await vi.waitFor(() => {
    pass(5);
    expect(list).toEqual(['late']);
  });
  // The new server has its own list of received lines. No login in it means that the old session
  // went on.
  expect([server.sessions.length, received('RequestLogin').length]).toEqual([1, 0]);
  expect(sGUI.isLoading()).toBe(false);
});

test('after the save was replaced, the player stays logged in, and can log in again', async () => {
  await enter();
  sGViewModel.restart();
  login().activeWeakLoginMode();
  // Checked right after the restart, so the state comes from the session that still exists and not
  // from a new login.
  expect(login().isLogined).toBe(true);
  // Refusing to resume forces a full login, which shows up as the second join.
  server.refused['Session.RequestReconnect'] = 1;
  server.drop();
  await until(() => received('PlayerJoin').length === 2);
});

const frame = (fields: object) => sNetworkProtocol.pack('Network.BasePackage', fields);

// Both cases begin after the client has sent its handshake. Eleven seconds are just over the time
// it waits.
test.each([
  ['no answer', () => pass(11)],
  ['another message', () => server.sendBytes(frame({ cmd: 'Player.RequestSyncDirty', message: [] }))],
])('%s instead of the handshake ends the attempt with one warning', async (_name, happens) => {
  // Set before the start, so that the handshake gets no answer.
  server.silent = true;
  start();
  await until(() => received('RequestConnect').length);
  happens();
  await until(() => !network().socketConnected());
  expect(warnings).toHaveBeenCalledOnce();
  server.silent = false;
  // The client tries again only after some game time. The server answers by then.
  pass(10);
  await until(() => login().isLogined);
});

// Each frame is unusable in another way. In the second, the message alone has 40 bytes, so cutting
// the frame to 30 always removes a part of it.
test.each([
  ['random bytes', () => new Uint8Array(64).fill(255)],
  ['half a frame', () => frame({ cmd: 'Player.NotifySyncDirty', message: new Uint8Array(40) }).slice(0, 30)],
  ['a frame without a command', () => frame({ rid: 0, message: [] })],
  ['a frame of 5 MB', () => frame({ cmd: 'Player.NotifySyncDirty', message: new Uint8Array(5e6) })],
])('%s is skipped with one warning', async (_name, bytes) => {
  await enter();
  server.sendBytes(bytes());
  const list: string[] = [];
  // An answer to this request proves that the bad frame neither closed the session nor blocked the
  // frames after it.
  ask(list, 'next');
  await until(() => list.length);
  expect(warnings).toHaveBeenCalledOnce();
  expect(server.sessions).toHaveLength(1);
});

test('the connection to a server that does not answer is closed after ten seconds, and the session continues', async () => {
  await enter();
  server.silent = true;
  // Six seconds are enough for the second heartbeat, which stays unanswered. Eleven more exceed
  // the limit of ten.
  pass(6);
  await until(() => received('HeartBeat').length === 2);
  pass(11);
  server.silent = false;
  await until(() => received('Reconnect').length === 1 && network().socketConnected());
  await until(() => received('HeartBeat').length === 3);
  expect(server.sessions).toHaveLength(1);
});

test('frames keep their order, even if one takes longer to read', async () => {
  await enter();
  const names: string[] = [];
  network().registerHandler('Command.NotifyTest', (_command, _rid, { content }) => names.push(content));
  const waiting: (() => void)[] = [];
  // Holds back the bytes of each frame until the test calls `finish`.
  vi.spyOn(sThirdPlatformUtil, 'websocketData2ArrayBuffer').mockImplementation((data: Blob, done) => {
    data.arrayBuffer().then((bytes) => waiting.push(() => done?.(bytes)));
  });
  for (const content of ['a', 'b', 'c']) server.push('Command.NotifyTest', { content });
  await until(() => waiting.length === 3);
  // The frames become readable in the order c, b, a. The names must still arrive as a, b, c, so a
  // finished frame waits for those before it.
  for (const finish of waiting.reverse()) finish();
  expect(names).toEqual(['a', 'b', 'c']);
});

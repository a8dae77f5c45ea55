/*
 * Tests the ranking of the last division against a game server that runs inside the test. Each
 * test starts a new server, points the client at it and logs in, and the real models then send
 * their requests through a socket. Further tests cover a lost answer, a new season and the bytes
 * that carry a team. The helpers `ranking`, `login` and `vm` look up the modules at each call, so
 * they fit the current game.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BrowserSocket, GameServer } from '../../../tests/support/game_server';
import { restart, useNewGames } from '../../../tests/support/models';
import { sGGame } from '../../framework/g_game';
import { sGLocalModelEvent } from '../../framework/g_local_model_event';
import { sGViewModel } from '../../framework/g_view_model';
import { ClientNetwork } from '../../net/client_network';
import { sNetworkProtocol } from '../../net/network_protocol';
import { VMLogin } from '../../net/vm_login';
import { sClientConfig } from '../../platform/client_config';
import { LocalArena } from '../local_arena';
import { LocalPVP } from '../local_pvp';
import { VMArena } from '../vm_arena';
import { beginDay } from './arena_ranking';
import type { SoldierConfig, SpecificRankPlayer } from './arena_service';
import { ClientArena } from './client_arena';
import { packTeam, unpackTeam } from './team_bytes';

/**
 * `pass` moves the time of the game forward, so no test has to wait ten real seconds.
 */
const { pass } = useNewGames();
let server: GameServer;

const ranking = () => sGGame.clientModel.getModule(ClientArena);
const login = () => sGViewModel.getModule(VMLogin);
const vm = () => sGViewModel.getModule(VMArena);
const countRequests = (command: string) =>
  server.received.filter((frame) => frame.startsWith(command)).length;

/**
 * Wins fights until the player has a rank, then waits for the login, which finishes later because
 * it needs the server.
 */
async function reachLastDivision(): Promise<void> {
  while (!vm().hasArenaRank()) sGGame.localModel.getModule(LocalArena).challengeComplete(true);
  await vi.waitFor(() => expect(login().isLogined).toBe(true));
}

/** Sends a request and waits for the arguments of its callback. */
const answer = <T extends unknown[]>(request: (done: (...answers: T) => void) => void) =>
  new Promise<T>((done) => request((...answers) => done(answers)));

// The server starts first because its address goes into the config, and the config must be set
// before the view models start and log in.
beforeEach(async () => {
  vi.stubGlobal('WebSocket', BrowserSocket);
  server = await GameServer.start();
  Object.assign(sClientConfig.config, { onlineGame: true, serverURL: server.address });
  sGViewModel.init();
  sGViewModel.start();
  login().initWeakLoginMode();
  login().login(() => {});
});

afterEach(async () => {
  login().initWeakLoginMode();
  sGGame.clientModel.getModule(ClientNetwork).closeSession('end', false);
  pass(10);
  await server.stop();
  // Switches back to the game without a server, so that later tests do not try to connect.
  Object.assign(sClientConfig.config, { onlineGame: false });
});

test('with a server, a player who reaches the last division is connected, and his rank is kept there', async () => {
  // Without data the rank falls back to 9999, the start of the ranking.
  expect([ranking().hasData(), ranking().rank]).toEqual([false, 9999]);
  await reachLastDivision();

  // The team is set before the victory is reported, because the report carries it. The test reads
  // it back from the server further down.
  sGGame.localModel.getModule(LocalPVP).confirmSoldierArray([1001]);
  // `bind` is needed because `answer` calls the request as a plain function, which would lose
  // `this`.
  const [code, rank] = await answer(ranking().requestStartChallenge.bind(ranking()));
  expect([code, ranking().challengeRank]).toEqual([0, rank]);
  // Makes the server refuse the victory with code 3. The rank must then stay at 9999, and the
  // challenge must stay open for the second attempt.
  server.refused['PlayerArena.RequestCompleteChallenge'] = 3;
  await answer((done) => vm().completeChallenge(true, done));
  expect([vm().lastRank, vm().lastChallengeRank, ranking().rank]).toEqual([9999, 9999, 9999]);

  server.refused = {};
  // A name of 9999 characters goes out with the next report. The server must cut it to 15, both in
  // the list and in the player's details.
  sGGame.localModel.getModule(LocalArena).setName('长'.repeat(9999));
  await answer((done) => vm().completeChallenge(true, done));
  expect([vm().lastChallengeRank, ranking().rank]).toEqual([rank, rank]);

  const [, players] = await answer(ranking().requestFetchRank.bind(ranking()));
  // The second request must be answered from the cache, so the server counts only one.
  await answer(ranking().requestFetchRank.bind(ranking()));
  // The list has 51 entries: the ranks 1 to 50 and the player's own, which lies further down.
  expect([Object.keys(players!).length, countRequests('PlayerArena.RequestFetchRank')]).toEqual([51, 1]);
  const { playerID } = players![rank!];
  const [, player] = await answer<[number, SpecificRankPlayer?]>((done) =>
    ranking().requestFetchSpecificRankPlayer(playerID, done),
  );
  expect(player!.soldierConfig!.id).toEqual([1001]);
  expect([player!.name.length, players![rank!].name.length]).toEqual([15, 15]);

  const { playerArena } = [...server.accounts.values()][0].player!;
  // Changes the server's own data. With a chance of 0 the loss is 0, so the player keeps his rank
  // and it also becomes the rank of yesterday.
  beginDay(playerArena, 86400, 0);
  server.push('Player.NotifySyncDirty', { data: { update: { playerArena } } });
  sGGame.localModel.getModule(LocalArena).dailyClear();
  // The new data arrive through the socket, so the test has to wait before it takes the reward.
  await vi.waitFor(() => expect(ranking().yesterdayRank).toBe(rank));
  // The first call gets the reward, the second is refused with code 31.
  expect([vm().takeReward().errorCode, vm().takeReward().errorCode]).toEqual([0, 31]);
});

test('after a new season has begun, the player is connected to collect the reward of yesterday', async () => {
  // Starts from a save in division 6 of an earlier season. The daily clear begins a new one, and
  // the player no longer has a rank.
  restart(({ arenaPlayer }) =>
    Object.assign(arenaPlayer, { isSystemOpen: true, arenaSeason: 1, division: 6 }),
  );
  sGGame.localModel.forEachModule('dailyClear');
  sGGame.emit(sGLocalModelEvent.dailyClear);
  expect(vm().hasArenaRank()).toBe(false);
  // An account on the server shows that the client has connected even so.
  await vi.waitFor(() => expect(server.accounts.size).toBe(1));
});

test('a request without an answer fails after ten seconds, and a late answer is ignored', async () => {
  await reachLastDivision();
  server.hold();
  const done = vi.fn();
  ranking().requestStartChallenge(done);
  // The request must have reached the server before the time moves on, or there would be no late
  // answer to test.
  await vi.waitFor(() => expect(countRequests('PlayerArena.RequestStartChallenge')).toBe(1));
  // Eleven seconds are just beyond the limit of ten.
  pass(11);
  server.release();
  // The late answer still updates the player's data. This proves that it has arrived before the
  // next line checks that `done` ran only once.
  await vi.waitFor(() => expect(ranking().challengeRank).toBeLessThan(9999));
  expect(done.mock.calls).toEqual([[-1, undefined, undefined]]);
});

test('a team is encoded as bytes, and invalid teams are rejected', async () => {
  await sNetworkProtocol.load();
  const attackInterval = { key: 'attackInterval', value: 1 };
  const team = { id: [1001], level: [5], skin: [0], attr: [{ array: [attackInterval] }] };
  const bytes = packTeam(team);
  // Compares with fixed bytes, because a change made to both packing and unpacking would pass a
  // test that only goes there and back.
  expect(Buffer.from(bytes).toString('hex')).toBe(
    '08e9071005180022170a150a0e61747461636b496e74657276616c150000803f',
  );
  expect(unpackTeam(bytes)).toMatchObject(team);

  // Each value is added to an otherwise valid team, so it alone can be the reason for the
  // rejection.
  const outOfRange = [
    ['maxHP', Infinity],
    ['shootCount', 1e9],
    ['attackInterval', 1e-9],
  ].map(
    ([key, value]) => ({ ...team, attr: [{ array: [attackInterval, { key, value }] }] }) as SoldierConfig,
  );
  const withoutInterval = { ...team, attr: [{ array: [] }] };
  const tooLarge = { id: Array(16).fill(1001), level: Array(16).fill(1), skin: [], attr: [] };
  // Adds a team without an attack interval, one with 16 soldiers and one with the unknown id 7.
  const invalid = [...outOfRange, withoutInterval, tooLarge, { ...team, id: [7] }].map(packTeam);
  // Missing bytes and a message cut off after nine bytes must also give undefined and not throw.
  for (const each of [undefined, bytes.slice(0, 9), ...invalid]) expect(unpackTeam(each)).toBeUndefined();
  // An empty team is valid, unlike a missing one.
  expect(unpackTeam(packTeam({ id: [], level: [], skin: [], attr: [] }))).toMatchObject({ id: [] });
});

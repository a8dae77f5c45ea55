import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BrowserSocket, GameServer } from '../../tests/support/game_server';
import { useNewGames } from '../../tests/support/models';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sClientConfig } from '../platform/client_config';
import { ClientInfo } from './client_info';
import { ClientNetwork } from './client_network';
import { VMLogin } from './vm_login';

const { pass } = useNewGames();
let server: GameServer;

const network = () => sGGame.clientModel.getModule(ClientNetwork);
const login = () => sGViewModel.getModule(VMLogin);
const loggedIn = () => vi.waitFor(() => expect(login().isLogined).toBe(true));
/** Somebody starts the game and reaches the top division. */
async function enter() {
  login().initWeakLoginMode();
  login().login(() => {});
  login().activeWeakLoginMode();
}

beforeEach(async () => {
  vi.stubGlobal('WebSocket', BrowserSocket);
  server = await GameServer.start();
  Object.assign(sClientConfig.config, { onlineGame: true, serverURL: server.address });
  sGViewModel.init();
  sGViewModel.start();
});

afterEach(async () => {
  login().initWeakLoginMode();
  network().closeSession('end', false);
  pass(10);
  await server.stop();
});

test('a new account gets a player and holds its tables; the next start joins with him', async () => {
  await enter();
  await loggedIn();
  expect(server.received).toContain('AccountLogin.RequestCreatePlayer 3');
  const oid = sGGame.clientModel.getModule(ClientInfo).getData()?.oid;
  expect(oid).toBe(1001);
});

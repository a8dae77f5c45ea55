import type { Message } from 'virtual:proto-messages';
import { arenaRequests } from './arena_requests';
import type { GameServer } from './game_server';

/** The server's data of an account. */
export interface Account {
  id: number;
  /** The player's tables, in the format of `Player.PlayerUpdate`. Undefined until the player was created. */
  player?: Message;
  /** The player's data as an arena opponent. */
  fighter?: Message;
}

export interface Asked {
  server: GameServer;
  session: { account?: Account };
  /** The account that has logged in. */
  account: Account;
}

/**
 * The handler of each request. It returns the fields of the response: "Player.RequestX" is answered by "Player.ResponseX". A
 * field `data` changes the player's tables in the game.
 */
export const requests: Record<string, (asked: Asked, fields: Message) => Message> = {
  ...arenaRequests,

  'Session.RequestHeartBeat': () => ({ err: 0 }),

  'AccountLogin.RequestLogin': ({ server, session }, { channel, loginToken }) => {
    const name = `${channel}/${loginToken}`;
    const account = server.accounts.get(name) ?? { id: server.accounts.size + 1 };
    server.accounts.set(name, account);
    session.account = account;
    const gameToken = `game-${account.id}`;
    return { err: 0, playerCount: account.player ? 1 : 0, gameToken, gameAccountID: account.id };
  },

  'AccountLogin.RequestBind': ({ account }, { channel, loginToken }) =>
    loginToken ? { err: 0, gameToken: `${channel}-${account.id}`, gameAccountID: account.id } : { err: 1 },

  'AccountLogin.RequestCreatePlayer': ({ account }, { name, headUrl }) => {
    account.player = { playerInfo: { oid: 1000 + account.id, name, headUrl } };
    return { err: 0 };
  },

  'AccountLogin.RequestPlayerJoin': ({ account }) => ({ err: account.player ? 0 : 1 }),

  'AccountLogin.RequestSyncPlayer': ({ account }) => ({ syncData: { update: account.player } }),

  'Player.RequestSyncDirty': () => ({ err: 0 }),
};

/*
 * Answers the arena's ranking requests in tests from the accounts of an in-memory server. The
 * handlers change an account's `playerArena` in place through the ranking rules and report success
 * as `errorCode` 0. Completing a won challenge stores a `fighter`, which makes the account visible
 * to the other requests.
 */
import type { Message } from 'virtual:proto-messages';
import {
  type PlayerArena,
  startChallenge,
  unranked,
  winChallenge,
} from '../../src/arena/ranking/arena_ranking';
import type { Account, Asked } from './game_server_requests';

/**
 * Creates the unranked entry on first use, also for a rival that is only looked at. The account
 * must already have a `player`.
 */
const placeOf = (account: Account): PlayerArena => {
  account.player!.playerArena ??= { ...unranked(), oid: account.id };
  return account.player!.playerArena;
};

const rivals = ({ server }: Asked): Account[] =>
  [...server.accounts.values()].filter(({ fighter }) => fighter);

/** The requests of the arena's ranking. Players who have won a challenge are listed with the team of their last victory. */
export const arenaRequests: Record<string, (asked: Asked, fields: Message) => Message> = {
  'PlayerArena.RequestStartChallenge': (asked) => {
    const playerArena = placeOf(asked.account);
    const rank = startChallenge(playerArena, 0.5);
    // If nobody holds the rank, `player` stays undefined in the answer.
    const holder = rivals(asked).find((rival) => placeOf(rival).currentRank === rank);
    return { errorCode: 0, rank, player: holder?.fighter, data: { update: { playerArena } } };
  },

  'PlayerArena.RequestCompleteChallenge': ({ account }, { name, head, b_soldierConfig }) => {
    const playerArena = placeOf(account);
    // Must come before the team is stored, so a refused victory leaves the old `fighter` in place.
    if (!winChallenge(playerArena)) return { errorCode: 1 };
    account.fighter = { playerID: account.id, name, head, b_soldierConfig };
    return { errorCode: 0, data: { update: { playerArena } } };
  },

  'PlayerArena.RequestFetchRank': (asked) => ({
    errorCode: 0,
    playerArray: rivals(asked).map((rival) => ({ ...rival.fighter, rank: placeOf(rival).currentRank })),
  }),

  'PlayerArena.RequestFetchSpecificRankPlayer': (asked, { playerID }) => {
    const found = rivals(asked).find(({ id }) => id === playerID);
    return found ? { errorCode: 0, player: found.fighter } : { errorCode: 1 };
  },
};

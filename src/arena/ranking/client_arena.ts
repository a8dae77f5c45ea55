/*
 * Gives the rest of the game one way to the ranking, whether a game server or the local save holds
 * it. Requests go to the current service, and `firstAnswer` makes sure that each `done` is called
 * once, with the answer or with `noAnswer` after the time limit. Lists and players from a server
 * are kept for a minute. Rewards for yesterday's rank are passed on to `LocalArena`, which needs
 * the rank and the midnight from the player's data.
 */
import { event } from '../../engine/event';
import { firstAnswer } from '../../engine/first_answer';
import { sGGame } from '../../framework/g_game';
import { GModule } from '../../framework/g_module';
import { sGTime } from '../../framework/g_time';
import { gameServer } from '../../net/game_server';
import { type ArenaRewardAnswer, LocalArena } from '../local_arena';
import { LocalPVP } from '../local_pvp';
import { lastRank, type PlayerArena } from './arena_ranking';
import {
  type Answer,
  type ArenaService,
  noAnswer,
  type SimpleRankPlayer,
  type SpecificRankPlayer,
} from './arena_service';
import { LocalArenaRanking } from './local_arena_ranking';
import { ServerArenaRanking } from './server_arena_ranking';

export const sClientArenaEvent = {
  startChallenge: event<[rank?: number, player?: SpecificRankPlayer]>('sClientArenaEvent.startChallenge'),
  completeChallenge: event('sClientArenaEvent.completeChallenge'),
  fetchRank: event('sClientArenaEvent.fetchRank'),
  fetchSpecificRankPlayer: event('sClientArenaEvent.fetchSpecificRankPlayer'),
} as const;

/** The list shows at least the ranks 1 to 50. Computer teams fill the gaps. */
const listedRanks = 50;
/** Seconds to wait for an answer. After that a request fails with `noAnswer`. */
const timeout = 10;

/** Milliseconds for which an answer of the server is cached. */
const cacheTime = 60_000;

/**
 * A cached answer with the time at which it came, in milliseconds.
 */
interface Fetched<T> {
  value: T;
  time: number;
}

const fetched = <T>(value: T): Fetched<T> => ({ value, time: sGTime.timestamp() });

/**
 * False without a game server, so the local ranking is asked each time. With one, an answer from
 * time 100000 is fresh up to 159999 and old at 160000.
 */
const isFresh = <T>(cached: Fetched<T> | undefined): cached is Fetched<T> =>
  !!cached && !!gameServer() && sGTime.timestamp() - cached.time < cacheTime;

/** The ranking of the last division. Uses the game server, or `LocalArenaRanking` if there is none. */
export class ClientArena extends GModule {
  /**
   * An old list is kept until the next one replaces it. `getRankPlayerDic` can therefore still
   * show it.
   */
  private ranks?: Fetched<Record<number, SimpleRankPlayer>>;
  private readonly players = new Map<number, Fetched<SpecificRankPlayer>>();

  /**
   * Chosen anew at each call, so the ranking follows when a server becomes available or goes away.
   */
  private get service(): ArenaService {
    return gameServer()
      ? sGGame.clientModel.getModule(ServerArenaRanking)
      : sGGame.localModel.getModule(LocalArenaRanking);
  }

  private get arena(): LocalArena {
    return sGGame.localModel.getModule(LocalArena);
  }

  // --- the player -------------------------------------------------------------------------------------------

  /** Undefined until the server has sent the player's data. */
  getData(): PlayerArena | undefined {
    return this.service.data;
  }

  hasData(): boolean {
    return !!this.getData();
  }

  /**
   * Uses `||` and not `??`, because a rank of 0 means no rank yet and must also become 9999.
   */
  get rank(): number {
    return this.getData()?.currentRank || lastRank;
  }

  get yesterdayRank(): number {
    return this.getData()?.yesterdayRank || lastRank;
  }

  /** Rank that the player gets if he wins the current challenge. */
  get challengeRank(): number {
    return this.getData()?.challengeRank || lastRank;
  }

  /** Returns true for the player's own row in the ranking. */
  isOwn({ playerID, rank }: Pick<SimpleRankPlayer, 'playerID' | 'rank'>): boolean {
    // The rank identifies the row. The check for 0 keeps a computer team from being marked when it
    // stands at the player's rank.
    return playerID !== 0 && rank === this.rank;
  }

  // --- requests ---------------------------------------------------------------------------------------------

  /** `done` gets no player if the opponent is a computer team. */
  requestStartChallenge(done: Answer<[rank: number, player: SpecificRankPlayer]>): void {
    type Result = Parameters<typeof done>;
    // The event is sent inside the callback, so an answer after the time limit sends none. It goes
    // out before `done` and only for code 0.
    const answer = firstAnswer<Result>(timeout, [noAnswer], ([code, rank, player]) => {
      if (!code) sGGame.emit(sClientArenaEvent.startChallenge, rank, player);
      done(code, rank, player);
    });
    this.service.startChallenge((...result) => answer(result));
  }

  /** Reports a victory. */
  requestCompleteChallenge(done: Answer): void {
    const answer = firstAnswer(timeout, noAnswer, (code) => {
      if (!code) {
        // The cached list still has the player's old rank.
        if (this.ranks) this.ranks.time = 0;
        sGGame.emit(sClientArenaEvent.completeChallenge);
      }
      done(code);
    });
    // Name, portrait and team are read when the victory is reported, not when the challenge began.
    const { arena } = this;
    const soldierConfig = sGGame.localModel.getModule(LocalPVP).getTeamConfig();
    this.service.completeChallenge({ name: arena.getName(), head: arena.getHead(), soldierConfig }, answer);
  }

  /** `done` gets the players by rank. */
  requestFetchRank(done: Answer<[players: Record<number, SimpleRankPlayer>]>): void {
    // Answers at once, before this method returns, and sends no `fetchRank` event.
    if (isFresh(this.ranks)) {
      done(0, this.ranks.value);
      return;
    }
    const answer = firstAnswer<Parameters<typeof done>>(timeout, [noAnswer], (result) => done(...result));
    // This callback is separate from `answer`, so a list that comes after ten seconds is still
    // cached and announced, although `done` has already been told `noAnswer`.
    this.service.fetchRank((code, players) => {
      if (code === noAnswer) {
        answer([code]);
        return;
      }
      if (!code) this.ranks = fetched(this.fillRanks(players ?? []));
      // If the server has refused the request, `done` gets the error code together with the last
      // list, if there is one.
      answer([code, this.ranks?.value]);
      sGGame.emit(sClientArenaEvent.fetchRank);
    });
  }

  /**
   * Works like `requestFetchRank`, but with one cache entry for each player. A refused request
   * leaves the old entry in place and does not pass it to `done`.
   */
  requestFetchSpecificRankPlayer(playerID: number, done: Answer<[player: SpecificRankPlayer]>): void {
    const known = this.players.get(playerID);
    if (isFresh(known)) {
      done(0, known.value);
      return;
    }
    const answer = firstAnswer<Parameters<typeof done>>(timeout, [noAnswer], (result) => done(...result));
    this.service.fetchSpecificRankPlayer(playerID, (code, player) => {
      if (code === noAnswer) {
        answer([code]);
        return;
      }
      if (!code && player) this.players.set(playerID, fetched(player));
      answer([code, player]);
      sGGame.emit(sClientArenaEvent.fetchSpecificRankPlayer);
    });
  }

  /** The last fetched list, by rank. */
  getRankPlayerDic(): Record<number, SimpleRankPlayer> | undefined {
    return this.ranks?.value;
  }

  /**
   * Turns the list into a record by rank and fills the gaps from 1 to 50. Real players at the
   * ranks 3 and 8900 give 51 entries: 49 computer teams and these two.
   */
  private fillRanks(players: SimpleRankPlayer[]): Record<number, SimpleRankPlayer> {
    const byRank: Record<number, SimpleRankPlayer> = {};
    for (const player of players) byRank[player.rank] = player;
    const opponents = sGGame.localModel.getModule(LocalPVP);
    for (let rank = 1; rank <= listedRanks; rank++) {
      const { name, head } = opponents.getEnemyByRank50(rank)!;
      // `??=` keeps a real player who already holds the rank.
      byRank[rank] ??= { playerID: 0, name, head, rank };
    }
    return byRank;
  }

  // --- reward for yesterday's rank ----------------------------------------------------------------------------

  checkTakeRankReward(): number {
    const data = this.getData();
    return data ? this.arena.checkTakeRankReward(data.yesterdayTimestamp) : -1;
  }

  hasRankRewardTaken(): boolean {
    const data = this.getData();
    return !!data && this.arena.hasRankRewardTaken(data.yesterdayTimestamp);
  }

  /**
   * Uses the getter for yesterday's rank, so a player without one is treated as rank 9999.
   */
  takeRankReward(double = false): ArenaRewardAnswer {
    const data = this.getData();
    if (!data) return { errorCode: -1 };
    return this.arena.takeRankReward(this.yesterdayRank, data.yesterdayTimestamp, double);
  }

  /**
   * An empty array means that the data have not arrived yet.
   */
  getRankRewardCountArray(): number[] {
    return this.hasData() ? this.arena.getRankRewardCountArray(this.yesterdayRank) : [];
  }
}

/*
 * Keeps the player's rank in a saved table and answers ranking requests at once, without a
 * network. The imported rank functions change `data` in place, so the methods that call them
 * report the change to the table before they answer. A fight takes two calls: `startChallenge`
 * draws a rank with a random number, and `completeChallenge` counts the victory. The daily clear
 * and a change of division work on the same record.
 */
import { host } from '../../engine/host';
import { sGGame } from '../../framework/g_game';
import { sGTime } from '../../framework/g_time';
import { LocalModule } from '../../framework/local_module';
import { SaveTable } from '../../framework/save_table';
import { LocalArena, sLocalArenaEvent } from '../local_arena';
import { LocalPVP } from '../local_pvp';
import {
  beginDay,
  lastRank,
  type PlayerArena,
  startChallenge,
  unranked,
  winChallenge,
} from './arena_ranking';
import type { Answer, ArenaService, SimpleRankPlayer, SpecificRankPlayer } from './arena_service';

const playerID = 1;

/**
 * The last midnight in seconds, because `getTime` gives milliseconds.
 */
const lastMidnight = (): number => sGTime.todayMidnight().getTime() / 1000;

/** The ranking in a game without a server. All opponents are computer teams. */
export class LocalArenaRanking extends LocalModule implements ArenaService {
  private readonly table = new SaveTable(this, 'arenaRanking', unranked);

  get data(): PlayerArena {
    return this.table.data;
  }

  override load(): void {
    // Brings saved ranks to whole numbers from 0 to `lastRank`: -3.5 becomes 0. The 0 has to stay
    // possible, because it means that the player has no rank yet.
    for (const field of ['currentRank', 'yesterdayRank', 'challengeRank'] as const) {
      this.data[field] = Math.min(lastRank, Math.max(0, Math.trunc(this.data[field])));
    }
    // A timestamp later than the last midnight, as after the clock was set back, is lowered to
    // that midnight. Earlier ones stay as they are.
    this.data.yesterdayTimestamp = Math.min(lastMidnight(), this.data.yesterdayTimestamp);
  }

  override start(): void {
    sGGame.on(sLocalArenaEvent.divisionChanged, this.resetRank, this);
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  override dailyClear(): void {
    beginDay(this.data, lastMidnight(), host.random());
    this.table.changed();
  }

  startChallenge(done: Answer<[rank: number]>): void {
    const rank = startChallenge(this.data, host.random());
    this.table.changed();
    done(0, rank);
  }

  completeChallenge(_player: unknown, done: Answer): void {
    const isWon = winChallenge(this.data);
    this.table.changed();
    done(isWon ? 0 : 1);
  }

  fetchRank(done: Answer<[players: SimpleRankPlayer[]]>): void {
    const arena = this.localModel.getModule(LocalArena);
    // Without a rank (0) the player is listed at `lastRank`.
    const rank = this.data.currentRank || lastRank;
    done(0, [{ playerID, name: arena.getName(), head: arena.getHead(), rank }]);
  }

  fetchSpecificRankPlayer(id: number, done: Answer<[player: SpecificRankPlayer]>): void {
    const arena = this.localModel.getModule(LocalArena);
    const soldierConfig = this.localModel.getModule(LocalPVP).getTeamConfig();
    done(0, { playerID: id, name: arena.getName(), head: arena.getHead(), soldierConfig });
  }

  /** Resets the rank each time the player reaches the last division. */
  private resetRank(): void {
    if (!this.localModel.getModule(LocalArena).isRankDivision()) return;
    this.data.currentRank = 0;
    this.data.challengeRank = 0;
    this.table.changed();
  }
}

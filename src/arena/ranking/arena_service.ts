import type { SoldierAttributes } from '../../battle/delay_soldier';
import type { PlayerArena } from './arena_ranking';

/** Maximum length of a player's name. */
export const longestName = 15;

/** A row in the ranking. */
export interface SimpleRankPlayer {
  /** 0 for a computer team. */
  playerID: number;
  name: string;
  /** Id of a guardian. */
  head: number;
  rank: number;
}

/** A player's team, as the server gives it to other players. Index i of each array describes the same soldier. */
export interface SoldierConfig {
  id: number[];
  level: number[];
  skin: number[];
  attr: SoldierAttributes[];
}

export interface SpecificRankPlayer {
  playerID: number;
  name: string;
  head: number;
  /** Undefined if the team is missing or invalid. */
  soldierConfig?: SoldierConfig;
}

/** Error code if the server has not answered in time. */
export const noAnswer = -1;

/** `errorCode` is 0 for success, `noAnswer`, or the reason why the request was refused. */
export type Answer<Rest extends unknown[] = []> = (errorCode: number, ...rest: Partial<Rest>) => void;

/** The ranking of the last division, on the game server or in the save. */
export interface ArenaService {
  /** The player's data. Undefined until the server has sent it. */
  readonly data: PlayerArena | undefined;
  /** Gets the opponent's rank, and the opponent himself if he is a player. */
  startChallenge(done: Answer<[rank: number, player: SpecificRankPlayer]>): void;
  /** Reports a victory. `player` is the winner with his team. */
  completeChallenge(player: Omit<SpecificRankPlayer, 'playerID'>, done: Answer): void;
  /** Gets the real players. Ranks of computer teams may be missing. */
  fetchRank(done: Answer<[players: SimpleRankPlayer[]]>): void;
  fetchSpecificRankPlayer(playerID: number, done: Answer<[player: SpecificRankPlayer]>): void;
}

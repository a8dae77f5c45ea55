import type { SoldierAttributes } from '../../battle/delay_soldier';
import type { PlayerArena } from './arena_ranking';

/** Letters of a player's name. */
export const longestName = 15;

/** A place in the list of ranks. */
export interface SimpleRankPlayer {
  /** 0 is nobody: the place belongs to the game itself. */
  playerID: number;
  name: string;
  /** A guardian. */
  head: number;
  rank: number;
}

/** A team as others meet it, four parallel lists. */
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
  /** Absent when it cannot be fought. */
  soldierConfig?: SoldierConfig;
}

export const noAnswer = -1;

/** 0 is success, all codes but `noAnswer` tell why it was refused. */
export type Answer<Rest extends unknown[] = []> = (errorCode: number, ...rest: Partial<Rest>) => void;

/** Whoever keeps the ranking of the last division. */
export interface ArenaService {
  /** What it knows of the player; nothing before it has told. */
  readonly data: PlayerArena | undefined;
  /** Answers the place that is fought for, and its holder if he is a player. */
  startChallenge(done: Answer<[rank: number, player: SpecificRankPlayer]>): void;
  /** The player has won, with this team. */
  completeChallenge(player: Omit<SpecificRankPlayer, 'playerID'>, done: Answer): void;
  /** Answers the living players; other places may be missing. */
  fetchRank(done: Answer<[players: SimpleRankPlayer[]]>): void;
  fetchSpecificRankPlayer(playerID: number, done: Answer<[player: SpecificRankPlayer]>): void;
}

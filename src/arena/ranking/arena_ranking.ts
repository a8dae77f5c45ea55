/**
 * One player's data in the ranking of the last division. The functions below apply the rules to it; their `chance` is a
 * random number from 0 up to 1. Rank 0 means no rank yet.
 */
export interface PlayerArena {
  oid: number;
  currentRank: number;
  /** Rank at the end of the last day. */
  yesterdayRank: number;
  /** The midnight that ended that day, in seconds. */
  yesterdayTimestamp: number;
  /** Rank that the player gets if he wins the current challenge. 0 without a challenge. */
  challengeRank: number;
}

/** Rank at which every player starts. */
export const lastRank = 9999;

export const unranked = (): PlayerArena => ({
  oid: 0,
  currentRank: 0,
  yesterdayRank: 0,
  yesterdayTimestamp: 0,
  challengeRank: 0,
});

/** Picks an opponent 4 to 12 percent further up, but at least one rank, and returns his rank. Rank 1 fights rank 2. */
export function startChallenge(player: PlayerArena, chance: number): number {
  const rank = player.currentRank || lastRank;
  if (rank === 1) {
    player.challengeRank = 1;
    return 2;
  }
  player.challengeRank = Math.min(rank - 1, Math.ceil(rank * (0.88 + 0.08 * chance)));
  return player.challengeRank;
}

/** Moves the player to `challengeRank`. Returns false if there is no challenge. */
export function winChallenge(player: PlayerArena): boolean {
  if (!player.challengeRank) return false;
  player.currentRank = Math.min(player.currentRank || lastRank, player.challengeRank);
  player.challengeRank = 0;
  return true;
}

/** Stores the rank of the day that has ended. Then lowers the rank by chance, as if other players had won fights. */
export function beginDay(player: PlayerArena, midnight: number, chance: number): void {
  player.yesterdayRank = player.currentRank;
  player.yesterdayTimestamp = midnight;
  if (!player.currentRank) return;
  const loss = Math.floor(chance * (2 + player.currentRank / 8));
  player.currentRank = Math.min(lastRank, player.currentRank + loss);
}

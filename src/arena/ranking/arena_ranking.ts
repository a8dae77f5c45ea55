/**
 * The rules of the ranked division, on what the ranking knows of one player. Whoever keeps the ranking calls them with
 * a chance from 0 up to 1. A rank of 0 is none yet.
 */
export interface PlayerArena {
  oid: number;
  currentRank: number;
  /** When the last day ended. */
  yesterdayRank: number;
  /** The midnight that ended it, in seconds; later days have larger stamps. */
  yesterdayTimestamp: number;
  /** Held by whoever is being fought; a victory brings the player there. */
  challengeRank: number;
}

/** Where everybody begins. */
export const lastRank = 9999;

export const unranked = (): PlayerArena => ({
  oid: 0,
  currentRank: 0,
  yesterdayRank: 0,
  yesterdayTimestamp: 0,
  challengeRank: 0,
});

/** Draws an opponent, and answers his place: a few percent further up, and among the first places the next one. */
export function startChallenge(player: PlayerArena, chance: number): number {
  const rank = player.currentRank || lastRank;
  if (rank === 1) {
    player.challengeRank = 1;
    return 2;
  }
  player.challengeRank = Math.min(rank - 1, Math.ceil(rank * (0.88 + 0.08 * chance)));
  return player.challengeRank;
}

/** The player has won. False without a challenge. */
export function winChallenge(player: PlayerArena): boolean {
  if (!player.challengeRank) return false;
  player.currentRank = Math.min(player.currentRank || lastRank, player.challengeRank);
  player.challengeRank = 0;
  return true;
}

/** Writes down the place of the day that is over. Others have fought as well: it may have slipped by the morning. */
export function beginDay(player: PlayerArena, midnight: number, chance: number): void {
  player.yesterdayRank = player.currentRank;
  player.yesterdayTimestamp = midnight;
  if (!player.currentRank) return;
  const slip = Math.floor(chance * (2 + player.currentRank / 8));
  player.currentRank = Math.min(lastRank, player.currentRank + slip);
}

/** What a save holds of the player's way through the arena. */
export class LocalArenaPlayerRecord {
  oid = 0;
  isSystemOpen = false;
  name = '';
  /** A guardian. */
  head = 0;
  division = 1;
  score = 0;
  /** Today. */
  remainChallengeTimes = 0;
  /** Packs of challenges bought with videos today. */
  addRemainChallengeTimes = 0;
  yesterdayDivisionRewardTaken = true;
  /** 0 before the first new day. */
  yesterdayDivision = 0;
  /** The ranking's day whose reward was taken last. */
  yesterdayRankRewardTimestamp = 0;
  /** The highest division whose feast the player has seen. */
  topDivisionShown = 1;
  lastSeasonDivision = 1;
  lastSeasonScore = 0;
  /** 0 while the entrance of the new season waits to be shown. */
  newArenaSeasonShown = 1;
  /** 0 before it is known. */
  arenaSeason = 0;
  /** When this season reset the division, in milliseconds. 0 if no season ever did. */
  seasonResetTime = 0;
}

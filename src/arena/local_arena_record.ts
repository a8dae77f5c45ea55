/** The player's arena data in the save. */
export class LocalArenaPlayerRecord {
  oid = 0;
  isSystemOpen = false;
  name = '';
  /** Id of a guardian, 0 for none. */
  head = 0;
  division = 1;
  score = 0;
  /** Challenges left today. */
  remainChallengeTimes = 0;
  /** How many videos gave more challenges today. */
  addRemainChallengeTimes = 0;
  yesterdayDivisionRewardTaken = true;
  /** 0 on the player's first day. */
  yesterdayDivision = 0;
  /** Day of the last rank reward that was collected: the midnight that ended it, in seconds. */
  yesterdayRankRewardTimestamp = 0;
  /** Highest division for which the player has seen the congratulations. */
  topDivisionShown = 1;
  lastSeasonDivision = 1;
  lastSeasonScore = 0;
  /** 0 until the animation of the new season has been shown. */
  newArenaSeasonShown = 1;
  /** Season of `division` and `score`. 0 until `enterSeason()` sets it. */
  arenaSeason = 0;
  /** When the last new season reset the division, in milliseconds. 0 if that never happened. */
  seasonResetTime = 0;
}

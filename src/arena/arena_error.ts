/** Why a request failed. The text key is "localArenaError." and the name; `takeReward_illegalDivision` has no text. */
export enum eLocalArenaError {
  ok = 0,
  takeReward_alreadyTakenReward = 1,
  takeReward_isRankDivision = 2,
  takeReward_illegalDivision = 3,
  challenge_notEnoughTimes = 11,
  challenge_isRankDivision = 12,
  challenge_noSoldierArray = 13,
  addRemainChallengeTimes_notEnoughTimes = 21,
  takeRankReward_alreadyTakenReward = 31,
  takeRankReward_notRankDivision = 32,
}

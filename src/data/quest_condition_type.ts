/** What a quest can ask for. Quests name a goal by its name, events by its number. */
export enum eConditionType {
  invalid = 0,
  /** The campaign's stage that was passed last. */
  passStage = 1,
  /** 1 for an unlocked building; its "id" is a parameter. */
  unlockBuilding = 2,
  /** The level of a building; its "id" is a parameter. */
  upgradeBuilding = 3,

  // These count from the moment when the quest begins.
  collectBuildingUpgradePointTimes = 4,
  /** 1 after a battle for the stage of the parameter "id" has begun. */
  joinStage = 5,
  /** Sweeps count as well. */
  passStageTimes = 6,
  upgradeBuildingTimes = 7,
  pullCardTimes = 8,
  useSkillTimes = 9,
  rewardedVideoAdTimes = 10,
  /** In the track of the parameter "fubenType". */
  passFubenTimes = 11,
  passPataTimes = 12,

  // These know all that the player has ever done: each is the statistic of its name.
  statPlayOnlineSeconds = 14,
  statPlaySecondsSinceFirstLogin = 15,
  statTopStage = 16,
  statPassStageTimes = 17,
  statUpgradeBuildingTimes = 18,
  statPullCardTimes = 19,
  statUseSkillTimes = 20,
  statUnlockCardCount = 21,
  statRewardedVideoAdTimes = 22,
  statTopFuben0 = 23,
  statTopFuben1 = 24,
  statTopPata = 25,
  statNianDamage = 26,
  statTopPataActivity = 27,
}

export type ConditionType = keyof typeof eConditionType;

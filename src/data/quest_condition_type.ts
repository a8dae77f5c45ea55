/** Types of quest conditions. Only the event `valueChanged` uses the numbers. They are not saved. */
export enum eConditionType {
  invalid = 0,
  /** The last campaign stage that the player has passed. */
  passStage = 1,
  /** 1 if the building with the parameter "id" is unlocked. */
  unlockBuilding = 2,
  /** The level of the building with the parameter "id". */
  upgradeBuilding = 3,

  // The following count from the moment when the quest starts.
  collectBuildingUpgradePointTimes = 4,
  /** 1 after the player has started a battle on the stage with the parameter "id". */
  joinStage = 5,
  /** Includes sweeps. */
  passStageTimes = 6,
  upgradeBuildingTimes = 7,
  pullCardTimes = 8,
  useSkillTimes = 9,
  rewardedVideoAdTimes = 10,
  /** In the dungeon with the parameter "fubenType". */
  passFubenTimes = 11,
  passPataTimes = 12,

  // The following count from the player's first day, but `statTopPataActivity` only in the current season. `eQuestStat`
  // has the same names.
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

/**
 * Chinese arena texts by key: division names numbered 1 to 6, and error messages whose keys join
 * an error group, the refused action and the reason, as in
 * `localArenaError.challenge_notEnoughTimes` for a challenge with no attempts left.
 */
export default {
  'arena.prename': '原始人',

  'arenaDivision.name1': '青铜',
  'arenaDivision.name2': '白银',
  'arenaDivision.name3': '黄金',
  'arenaDivision.name4': '钻石',
  'arenaDivision.name5': '铂金',
  'arenaDivision.name6': '传奇',

  'localArenaError.takeReward_alreadyTakenReward': '奖励已领取',
  'localArenaError.takeReward_isRankDivision': '无法领取排行奖励',
  'localArenaError.challenge_notEnoughTimes': '暂无挑战次数',
  'localArenaError.challenge_isRankDivision': '不允许挑战排行榜玩家',
  'localArenaError.challenge_noSoldierArray': '当前没有卡牌配置',
  'localArenaError.addRemainChallengeTimes_notEnoughTimes': '今日次数已用完',
  'localArenaError.takeRankReward_alreadyTakenReward': '奖励已领取',
  'localArenaError.takeRankReward_notRankDivision': '无法领取段位奖励',
  'clientArenaError.normal': '竞技场服务异常，请稍后再试',
};

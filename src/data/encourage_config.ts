/*
 * Builds the table of video offers from one object, `comments`. Its keys give both the type
 * `EncourageId` and the ids of the rows, its values the report names, so an offer is added in one
 * place.
 */
import { table } from './table';

export interface EncourageRow {
  id: EncourageId;
  /** Name of the offer in the publisher's reports. */
  comment: string;
  /** Id of the offer's row in `sRewardedVideoAdConfig`. */
  adId: string;
}

/**
 * There is no type annotation on purpose of typing: with `Record<string, string>`, `EncourageId`
 * would accept any string and a misspelled id would compile. The key also becomes `adId`, so
 * `pullCard` gives a row whose `id` and `adId` are both `pullCard`, and it refers to the row of
 * that id in `sRewardedVideoAdConfig`.
 */
const comments = {
  pullCard: '抽卡',
  collectAllBattleBuff: '选择所有战斗增益',
  collectAllBattleReward: '选择所有战斗奖励',
  firstADChest: '新手礼包',
  collectActionPointDaily: '每日体力',
  collectActionPointActivity: '活动体力',
  checkinDouble: '签到双倍',
  techAirDrop: '空投科技点',
  collectDoubleBattleReward: '领取双倍战斗奖励',
  effectSweep: '延长扫荡有效时长',
  effectDoubleSpeed: '延长双倍加速有效时长',
  collectDoubleOfflineReward: '双倍离线',
  turnTable: '转盘',
  normalSacrifice: '普通祭祀',
  advancedSacrifice: '高级祭祀',
  moreQuestTokenReward: '更多任务点奖励',
  doubleCollect: '双倍领取科技点',
  upgradeCardWhenNotEnoughPoint: '经验值不足时立即升级卡牌',
  store201: '商店固定项',
  manualRefreshStore: '手动刷新商店',
  patchDoubleCheckInReward: '补签双倍奖励',
  stageTreasureChestReward: '远征宝箱奖励',
  collectAllPataBattleBuff: '获取所有爬塔增益',
  collectDoublePataReward: '获取双倍爬塔奖励',
  resetPata: '重置爬塔',
  collectDoubleFuben1Reward: '科技点副本双倍奖励',
  collectDoubleFuben2Reward: '碎片副本双倍奖励',
  fuben1Sweep: '科技点副本扫荡',
  fuben2Sweep: '碎片副本扫荡',
  nhoursQuestAge: '里程碑双倍奖励',
  nhoursQuest: '里程碑任务双倍奖励',
  nhoursQuestAge2: '里程碑双倍奖励2',
  nhoursQuest2: '里程碑任务双倍奖励2',
  questActivityPata: '冲击爬塔活动',
  addArenaChallengeTimes: '增加竞技场挑战次数',
  arenaDoubleReward: '竞技场双倍奖励',
  questNian: '年任务',
  nianAddTimes: '增加年次数',
  collectDoubleXbjqReward: '小兵崛起双倍奖励',
  resetXbjqTimes: '重置小兵崛起次数',
  resetPataTimes: '重置爬塔次数',
  collectDoubleNianReward: '领取年双倍奖励',
};

export type EncourageId = keyof typeof comments;

/** All offers that a player can pay for with a video. */
export const sEncourageConfig = table<EncourageRow>(
  (Object.keys(comments) as EncourageId[]).map((id) => ({ id, comment: comments[id], adId: id })),
);

/*
 * Describes the analytics events: the id to report, a readable name and the names of the
 * parameters. Five groups are written as compact objects, turned into rows by `rows` when the
 * module loads, and joined into one table. The optional second argument of `rows` applies to a
 * whole group. TypeScript rejects a repeated id inside one group, but nothing here compares ids
 * between groups, so a new id must be checked against all five.
 */
import { table } from './table';

/**
 * `Id` keeps the ids as literal types: `rows` infers it from the keys of its argument.
 */
export interface EventRow<Id extends string = string> {
  /** The name under which the event is reported. */
  id: Id;
  displayName: string;
  /** Names of the parameters. Undefined if there are none. */
  params?: string[];
  UMEventType?: string;
}

/** Makes rows from ids, each with a display name and the names of its parameters. */
function rows<Id extends string>(
  texts: Record<Id, [displayName: string, ...params: string[]]>,
  UMEventType?: string,
): EventRow<Id>[] {
  return (Object.keys(texts) as Id[]).map((id) => {
    // The first text is the name and the rest are parameters: `passStage: ['完成关卡', 'days',
    // 'stage']` gives `params` the value `['days', 'stage']`.
    const [displayName, ...params] = texts[id];
    const row: EventRow<Id> = { id, displayName };
    // Without parameters the key is left out, not set to an empty array, so readers must allow for
    // `undefined`.
    if (params.length) row.params = params;
    // The string `'0'` is truthy and is therefore stored; a number 0 would be dropped by this
    // test.
    if (UMEventType) row.UMEventType = UMEventType;
    return row;
  });
}

/**
 * `encourageSkipped` and `encourageFinished` carry one parameter more than `encourageRequest` and
 * `encourageStart`: `encourageTypeAndID`.
 */
const counted = rows(
  {
    databaseReadLocalStorageNotExists: ['读取字串数据库失败'],
    databaseReadFileNotExists: ['读取文件数据库失败'],
    launchGame: ['启动游戏'],
    initLanguageFail: ['初始化多语言失败'],
    createPlayer: ['创建角色'],
    adStart: ['广告启动', 'days'],
    adNotFinished: ['广告未观看完整', 'days'],
    adFinished: ['广告观看完毕', 'days', 'totalTimes'],
    adFailed: ['广告加载播放失败', 'days'],
    adLoaded: ['广告加载完毕', 'days'],
    splashAdStart: ['开屏广告开始播放'],
    splashAdFinished: ['开屏广告观看完毕'],
    splashAdLoaded: ['开屏广告加载完毕'],
    splashAdFailed: ['开屏广告加载失败'],
    joinGame: ['进入游戏', 'days'],
    dailyFirstLoginGame: ['每日首次进入游戏', 'days'],
    firstLoginGame: ['首次进入游戏'],
    setLanguageFail: ['设置语言失败'],
    guideFinish: ['引导完成', 'guideID'],
    encourageRequest: ['激励请求', 'encourageID', 'encourageType', 'days'],
    encourageStart: ['激励展示', 'encourageID', 'encourageType', 'days'],
    encourageSkipped: ['激励跳过', 'encourageID', 'encourageType', 'days', 'encourageTypeAndID'],
    encourageFinished: ['激励完成', 'encourageID', 'encourageType', 'days', 'encourageTypeAndID'],
    onlineTime: ['在线时长', 'days', 'mins'],
    clickButton: ['点击按钮', 'buttonID'],
    checkinBeginner: ['新手签到', 'days'],
    finishBeginning: ['过完开场剧情'],
    passStage: ['完成关卡', 'days', 'stage'],
    passPata: ['完成爬塔', 'days', 'stage'],
    turnTableStart: ['转盘', 'days', 'times'],
    vipLevelUp: ['VIP升级', 'level'],
    startChallengeArena: ['竞技场挑战', 'days', 'division', 'rank', 'currentPassStage'],
    completeChallengeArena: ['竞技场结果', 'days', 'division', 'rank', 'currentPassStage', 'isWin'],
  },
  '0',
);

/**
 * Without a second argument these rows get no `UMEventType`, unlike `passStage` and `passPata`
 * above.
 */
const battles = rows({
  passXbjq: ['完成小兵崛起', 'days', 'stage'],
  pvpDefeated: ['PVP失败', 'days'],
  pvpVictory: ['PVP成功', 'days'],
  nianDefeated: ['年兽失败', 'days'],
  nianVictory: ['年兽成功', 'days'],
});

/**
 * The number in the id runs on through the chapters, while the name restarts in each: 15 is 1-15
 * and 16 is 2-1, so chapter 2 is offset by 15 and chapter 3 by 35 (36 is 3-1, 75 is 3-40). Only
 * selected stages have a row; 17, for example, has none, so code that builds an id from a stage
 * must allow for a miss. The id already tells the stage, which leaves `days` as the only
 * parameter.
 */
const stageMilestones = rows(
  {
    passStage_stage_1: ['通过1-1', 'days'],
    passStage_stage_2: ['通过1-2', 'days'],
    passStage_stage_3: ['通过1-3', 'days'],
    passStage_stage_4: ['通过1-4', 'days'],
    passStage_stage_5: ['通过1-5', 'days'],
    passStage_stage_6: ['通过1-6', 'days'],
    passStage_stage_7: ['通过1-7', 'days'],
    passStage_stage_8: ['通过1-8', 'days'],
    passStage_stage_9: ['通过1-9', 'days'],
    passStage_stage_10: ['通过1-10', 'days'],
    passStage_stage_11: ['通过1-11', 'days'],
    passStage_stage_12: ['通过1-12', 'days'],
    passStage_stage_13: ['通过1-13', 'days'],
    passStage_stage_14: ['通过1-14', 'days'],
    passStage_stage_15: ['通过1-15', 'days'],
    passStage_stage_16: ['通过2-1', 'days'],
    passStage_stage_25: ['通过2-10', 'days'],
    passStage_stage_35: ['通过2-20', 'days'],
    passStage_stage_36: ['通过3-1', 'days'],
    passStage_stage_45: ['通过3-10', 'days'],
    passStage_stage_55: ['通过3-20', 'days'],
    passStage_stage_65: ['通过3-30', 'days'],
    passStage_stage_75: ['通过3-40', 'days'],
  },
  '0',
);

/**
 * This list has gaps too: guides 2, 4 to 7, 9, 11 and 13 have no row. The number is part of the
 * id, so `guideID` is not a parameter as it is in `guideFinish`.
 */
const guideMilestones = rows(
  {
    guideFinish_guideID_1: ['引导进入1-1'],
    guideFinish_guideID_3: ['科技树体魄引导'],
    guideFinish_guideID_8: ['科技树激活弹弓兵引导'],
    guideFinish_guideID_10: ['抽卡引导'],
    guideFinish_guideID_12: ['释放技能引导'],
    guideFinish_guideID_14: ['战前增益引导'],
    guideFinish_guideID_15: ['完成天工之路引导'],
  },
  '0',
);

/**
 * These rows have no `UMEventType` either. Similar events differ in their parameters:
 * `mirawen_game_show` has `rit_scene` and `rit_scene_describe`, which `mirawen_game_button_show`
 * and `mirawen_game_show_end` lack.
 */
const publisher = rows({
  mirawen_game_init: ['游戏初始化阶段', 'initid', 'initname'],
  mirawen_game_guide: ['新手引导', 'guideid', 'guidedesc', 'growth_deepevent'],
  mirawen_game_moneyflow: [
    '虚拟货币',
    'moneytype',
    'moneyid',
    'moneyname',
    'addorreduce',
    'mchage',
    'moneyleft',
    'reason',
    'subreason',
  ],
  mirawen_game_button_show: ['广告按钮展示', 'ad_type', 'ad_position', 'ad_position_type', 'rit_id', 'level'],
  mirawen_game_show: [
    '广告播放',
    'ad_type',
    'ad_position',
    'ad_position_type',
    'rit_id',
    'rit_scene',
    'rit_scene_describe',
    'level',
  ],
  mirawen_game_show_end: [
    '广告播放结束',
    'ad_type',
    'ad_position',
    'ad_position_type',
    'rit_id',
    'result',
    'level',
  ],
  mirawen_game_battlemap: [
    '战斗',
    'battletype',
    'mapchapter',
    'mapid',
    'battleresult',
    'passed',
    'skill',
    'costtime',
    'growth_deepevent',
  ],
  mirawen_game_otherlevelup: [
    '升级',
    'othertype',
    'otherid',
    'othername',
    'uptype',
    'bef',
    'af',
    'befvalue',
    'afvalue',
    'reason',
    'subreason',
  ],
  mirawen_game_task: [
    '签到，vip',
    'tasktype',
    'taskid',
    'taskname',
    'taskdesc',
    'taskresult',
    'growth_deepevent',
  ],
  mirawen_game_impression: ['激活首日广告展示', 'ad_count', 'growth_deepevent'],
  mirawen_game_adcounts: ['首日广告展示达标', 'ad_count', 'growth_deepevent'],
  mirawen_game_feedback: ['玩家反馈', 'feedback'],
  mirawen_sfyy_signup: ['首发活动登记', 'phone_number', 'player_name', 'device_id'],
});

/** All analytics events. Pass the row itself to `reportAnalytics`, not a copy: listeners compare rows with `===`. */
export const sEventConfig = table([
  ...counted,
  ...battles,
  ...stageMilestones,
  ...guideMilestones,
  ...publisher,
]);

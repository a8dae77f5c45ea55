/*
 * Checks how `VMChannel` turns game events into the publisher's reports. A spy on
 * `reportAnalytics` collects what would be sent, and `heard` empties that collection and keeps
 * only events whose names begin with 'mirawen'. Each test starts the publisher on a channel,
 * triggers events through `sGGame` or the models, and compares the names and values. Because
 * `heard` removes what it returns, each check sees only the reports since the last one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useBattles } from '../../tests/support/models';
import { LocalBattle } from '../battle/local_battle';
import { sLocalBattleStageEvent, sLocalStageEvent } from '../campaign/local_stage_event';
import { sLocalCardEvent } from '../cards/local_card_event';
import { LocalCardPackage } from '../cards/local_card_package';
import { sCurrencyConfig } from '../data/currency_config';
import { sEventConfig } from '../data/event_config';
import { LocalCurrency } from '../economy/local_currency';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { type GuideEntry, sGuideConfig } from '../guide/common_guide_config';
import { sGuideEventType } from '../guide/guide_event';
import { sLocalBuildingEvent } from '../home/local_building_event';
import { LocalBuildingPackage } from '../home/local_building_package';
import { enumChannelType } from '../platform/common_channel_config';
import { sGAnalytics } from '../platform/ganalytics';
import { LocalAd } from '../platform/local_ad';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sVMAdEventType } from '../platform/vm_ad_event_type';
import { LocalQuest } from '../quests/local_quest';
import { sQuestMainEvent } from '../quests/quest_event';
import { sLocalVIPEvent } from '../shop/local_vip_event';
import { i18n } from '../ui/i18n';
import { VMChannel } from './vm_channel';

const { pass } = useBattles();
const { localModel } = sGGame;
const { pullCardPoint, actionPoint } = sCurrencyConfig.config;
/**
 * Replaced by a new array before each test. `heard` and the spy read the variable when they run,
 * so they work on the current array.
 */
let reports: [event: string, values?: Record<string, unknown>][];

/** The reports to the publisher since the last call. */
const heard = () => reports.splice(0).filter(([event]) => event.startsWith('mirawen'));

/**
 * One instance serves all tests, so `afterEach` has to stop it; otherwise its listeners would
 * reach into the next test.
 */
const publisher = new VMChannel();

/**
 * The channel is set first, because it decides whether the publisher reports anything once
 * started.
 */
function start(channel: enumChannelType): void {
  sThirdPlatformUtil.initChannel(channel);
  publisher.start();
}

afterEach(() => {
  publisher.stop();
});

beforeEach(() => {
  reports = [];
  // Replaces the real method, so nothing leaves the test; each call's arguments are stored as one
  // tuple of event and values.
  vi.spyOn(sThirdPlatformUtil, 'reportAnalytics').mockImplementation((...report) => {
    reports.push(report);
  });
});

test("events are reported with the publisher's names", () => {
  start(enumChannelType.bytedance);
  // Starting alone already produces one report, the loading step with ID 1. Joining the game below
  // is step 2.
  expect(heard()).toEqual([['mirawen_game_init', { initid: '1', initname: '加载流程' }]]);

  sGAnalytics.reportAnalytics(sEventConfig.config.joinGame, { days: '0' });
  expect(heard()).toEqual([['mirawen_game_init', { initid: '2', initname: '进入游戏' }]]);

  // Three changes give only two reports, since the use of `actionPoint` isn't reported. The
  // balance follows the changes: 0 + 50 = 50, then 50 - 30 = 20. Leaving out the reason when
  // adding gives an empty text.
  const currencies = localModel.getModule(LocalCurrency);
  currencies.add(pullCardPoint, 50);
  currencies.use(actionPoint, 1);
  currencies.use(pullCardPoint, 30, eReasonType.pullCard);
  const diamonds = { moneytype: '1', moneyname: '钻石' };
  expect(heard()).toEqual([
    ['mirawen_game_moneyflow', { ...diamonds, addorreduce: '1', mchage: '50', moneyleft: '50', reason: '' }],
    [
      'mirawen_game_moneyflow',
      { ...diamonds, addorreduce: '0', mchage: '30', moneyleft: '20', reason: 'pullCard' },
    ],
  ]);

  // Set before the start event, yet the start must report zeros; only the victory carries them.
  // The time 61.9 is cut to '61', not rounded to 62.
  Object.assign(localModel.getModule(LocalBattle), { skillTimes: 4, battlePassTime: 61.9 });
  sGGame.emit(sLocalBattleStageEvent.start, 12);
  sGGame.emit(sLocalBattleStageEvent.victory, 12);
  // The sweep of stage 12 with the value 3 gives a single report, marked as already passed and
  // with no skills or time.
  sGGame.emit(sLocalStageEvent.sweep, 12, 3);
  const stage = { mapchapter: '12', mapid: '12' };
  const fight = { ...stage, battletype: '普攻模式', passed: '0' };
  const idle = { skill: '0', costtime: '0', growth_deepevent: '0' };
  expect(heard().map(([, values]) => values)).toEqual([
    { ...fight, battleresult: '0', ...idle },
    { ...fight, battleresult: '3', skill: '4', costtime: '61', growth_deepevent: '1' },
    { ...stage, battletype: '扫荡', passed: '1', battleresult: '3', ...idle },
  ]);

  // An unlocked card is reported as a rise from level 0 to 1. The new age 2 is reported as a rise
  // from 1 to 2, with the ID '0' and no name.
  const card = localModel.getModule(LocalCardPackage).getCard(1)!;
  sGGame.emit(sLocalCardEvent.unlockCard, card);
  sGGame.emit(sLocalBuildingEvent.upgradeAge, 2);
  const level = { uptype: 'level', bef: '0', af: '0', reason: '', subreason: '' };
  const cardLevel = { othertype: '技能卡牌', otherid: '1', othername: i18n.t(card.entry.name), ...level };
  expect(heard().map(([, values]) => values)).toEqual([
    { ...cardLevel, befvalue: '0', afvalue: '1' },
    { othertype: '时代', otherid: '0', othername: '', ...level, befvalue: '1', afvalue: '2' },
  ]);

  sGGame.emit(sLocalVIPEvent.levelChanged, 3);
  const task = { taskname: '', taskdesc: '', taskresult: '1', growth_deepevent: '1' };
  expect(heard()).toEqual([['mirawen_game_task', { tasktype: 'VIP', taskid: '3', ...task }]]);

  expect(publisher.sendFeedback('太难了')).toBe(true);
  expect(heard()).toEqual([['mirawen_game_feedback', { feedback: '太难了' }]]);

  // After `stop`, the same event that was reported above with level 3 must produce nothing.
  publisher.stop();
  sGGame.emit(sLocalVIPEvent.levelChanged, 4);
  expect(heard()).toEqual([]);
});

test('the first videos of the first day are counted, those of later days are not', () => {
  start(enumChannelType.vorlane_android);
  // Throws away the reports of the start, so that only those of the videos are compared.
  heard();
  // Counts one video and returns just the reports that carry an `ad_count`, as pairs of event and
  // count.
  const watch = () => {
    localModel.getModule(LocalAd).addRewardedVideoAdShownCount();
    // A first video also gives a VIP level.
    return heard().flatMap(([event, values]) => (values?.ad_count ? [[event, values.ad_count]] : []));
  };
  // The first video gives two reports, both with count 1. The second gives only an impression with
  // count 2, and after the change of day a video gives none.
  expect(watch()).toEqual([
    ['mirawen_game_adcounts', '1'],
    ['mirawen_game_impression', '1'],
  ]);
  expect(watch()).toEqual([['mirawen_game_impression', '2']]);
  // 86,400 seconds are one full day, so the next video falls on the player's second day.
  pass(86_400);
  expect(watch()).toEqual([]);
});

test('videos, guides, levels and quests are reported with their details', () => {
  start(enumChannelType.bytedance);
  heard();
  const video = {
    ad_type: '激励视频',
    ad_position: '双倍',
    ad_position_type: '定制',
    rit_id: 'unit',
    level: '1',
  };
  const { preShowRewardedVideoAd, startShowRewardedVideoAd, endShowRewardedVideoAd } = sVMAdEventType;
  sGGame.emit(preShowRewardedVideoAd, 'unit', '双倍');
  sGGame.emit(startShowRewardedVideoAd, 'unit', '双倍');
  // The last argument is the outcome: true must become '成功' and false '失败'. The unit and position
  // are passed along unchanged from the event.
  sGGame.emit(endShowRewardedVideoAd, 'unit', '双倍', true);
  sGGame.emit(endShowRewardedVideoAd, 'unit', '双倍', false);
  // Only guide 3 exists for this test. Opening guide 9999 finds no entry and must give no report,
  // which is why the expected list has a single guide event.
  vi.spyOn(sGuideConfig, 'getGuide').mockImplementation((id) =>
    id === 3 ? ({ comment: '第一座房子' } as GuideEntry) : undefined,
  );
  sGGame.emit(sGuideEventType.openGuide, 3);
  sGGame.emit(sGuideEventType.openGuide, 9999);
  // Emitting the event doesn't raise the level here. The report takes the building's current level
  // as the value after the upgrade and one less as the value before.
  const building = localModel.getModule(LocalBuildingPackage).getBuilding(1001)!;
  sGGame.emit(sLocalBuildingEvent.upgrade, building);
  const card = localModel.getModule(LocalCardPackage).getCard(31)!;
  sGGame.emit(sLocalCardEvent.upgrade, card);
  // Quest 20001 has no name of its own, so its description fills both the name and the
  // description. Quest 60001 has separate texts for the two.
  const [unnamed, named] = [20001, 60001].map((id) => localModel.getModule(LocalQuest).getQuest(id)!);
  for (const quest of [unnamed, named]) sGGame.emit(sQuestMainEvent.completed, quest);
  const level = { uptype: 'level', bef: '0', af: '0', reason: '', subreason: '' };
  // A level of 5 gives '4' before and '5' after, as texts, like the other values in the reports.
  const raised = (value: number) => ({ befvalue: `${value - 1}`, afvalue: `${value}`, ...level });
  const task = { taskresult: '1', growth_deepevent: '1' };
  const desc = i18n.t('quest.unlockBuilding');
  expect(heard()).toEqual([
    ['mirawen_game_button_show', video],
    ['mirawen_game_show', { ...video, rit_scene: '0', rit_scene_describe: '双倍' }],
    ['mirawen_game_show_end', { ...video, result: '成功' }],
    ['mirawen_game_show_end', { ...video, result: '失败' }],
    ['mirawen_game_guide', { guideid: '3', guidedesc: '第一座房子', growth_deepevent: '1' }],
    [
      'mirawen_game_otherlevelup',
      {
        othertype: '建筑',
        otherid: '1001',
        othername: i18n.t(building.entry.name),
        ...raised(building.getLevel()),
      },
    ],
    [
      'mirawen_game_otherlevelup',
      {
        othertype: '兵种卡牌',
        otherid: '31',
        othername: i18n.t(card.entry.name),
        ...raised(card.getLevel()),
      },
    ],
    ['mirawen_game_task', { tasktype: '主线任务', taskid: '20001', taskname: desc, taskdesc: desc, ...task }],
    [
      'mirawen_game_task',
      {
        tasktype: '主线任务',
        taskid: '60001',
        taskname: i18n.t('quest.questName60001'),
        taskdesc: i18n.t('quest.questDesc60001'),
        ...task,
      },
    ],
  ]);
});

// The publisher is started here too, but on the test channel a currency change gives no report,
// and `sendFeedback` returns false to tell the caller that nothing was sent.
test('no other channel reports to the publisher', () => {
  start(enumChannelType.test);
  localModel.getModule(LocalCurrency).add(pullCardPoint, 50);
  expect([publisher.sendFeedback('太难了'), heard()]).toEqual([false, []]);
});

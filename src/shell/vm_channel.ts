/*
 * On the channels in `channels`, turns events of the game into analytics rows with fixed field
 * names and Chinese labels. `start` subscribes the listeners through `on`, which ties them to the
 * instance so that `stop` can drop them together. A listener builds a flat object of values and
 * hands it with its event row to `report`, which turns the values into text and passes them to
 * `sGAnalytics`. Nothing is kept between events: levels, stage and battle figures come from the
 * event or from the local model at that moment. On other channels `start` subscribes nothing and
 * `sendFeedback` returns false.
 */
import { LocalBattle } from '../battle/local_battle';
import { LocalStage } from '../campaign/local_stage';
import { sLocalBattleStageEvent, sLocalStageEvent } from '../campaign/local_stage_event';
import type { LocalCard } from '../cards/local_card';
import { sLocalCardEvent } from '../cards/local_card_event';
import { type CurrencyRow, sCurrencyConfig } from '../data/currency_config';
import { type EventRow, sEventConfig } from '../data/event_config';
import { sLocalCurrencyEvent } from '../economy/local_currency_event';
import { eReasonType } from '../economy/reason_type';
import type { ListenerOf } from '../engine/event';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGuideConfig } from '../guide/common_guide_config';
import { sGuideEventType } from '../guide/guide_event';
import type { LocalBuilding } from '../home/local_building';
import { sLocalBuildingEvent } from '../home/local_building_event';
import { sAnalyticsEventType } from '../platform/analytics_event_type';
import { enumChannelType } from '../platform/common_channel_config';
import { sGAnalytics } from '../platform/ganalytics';
import { sLocalPlayerAdEvent } from '../platform/local_player_ad_event';
import { Publisher } from '../platform/owners';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sVMAdEventType } from '../platform/vm_ad_event_type';
import type { Quest } from '../quests/quest';
import { sQuestMainEvent } from '../quests/quest_event';
import { VMQuest } from '../quests/vm_quest';
import { sLocalCheckinBeginnerEventType } from '../shop/local_check_in_event';
import { sLocalVIPEvent } from '../shop/local_vip_event';
import { i18n } from '../ui/i18n';
import { LocalInfo } from './local_info';

/**
 * The fields of one report by name. Numbers may stay numbers here, because `report` converts them
 * last.
 */
type Values = Record<string, string | number>;

/** The channels with additional reports for their publisher. */
const channels = [enumChannelType.vorlane_android, enumChannelType.vorlane_ios, enumChannelType.bytedance];

/** The currencies that are reported, with the publisher's numbers and names for them. */
const moneys = new Map<CurrencyRow, Values>([
  [sCurrencyConfig.config.pullCardPoint, { moneytype: 1, moneyname: '钻石' }],
  [sCurrencyConfig.config.cardUpgradePoint, { moneytype: 2, moneyname: '经验石' }],
]);

/** Reports events to the publisher, with the publisher's names. */
export class VMChannel extends Publisher {
  /**
   * Read anew at each use, so the channel type must already be known when `start` runs: a later
   * change would not add the listeners.
   */
  private get hears(): boolean {
    return channels.includes(sThirdPlatformUtil.channelType);
  }

  /**
   * The first of the two loading steps is reported by this call itself. The second waits until the
   * `joinGame` row is reported. Rows are compared by identity, so a copy of that row would not
   * count.
   */
  override start(): void {
    if (!this.hears) return;
    const { config } = sEventConfig;
    report(config.mirawen_game_init, { initid: 1, initname: '加载流程' });
    this.on(sAnalyticsEventType.report, (row: EventRow) => {
      if (row === config.joinGame) report(config.mirawen_game_init, { initid: 2, initname: '进入游戏' });
    });
    this.on(sLocalCurrencyEvent.changed, reportMoney);
    // A guide id without an entry in the guide config is skipped, because its comment is needed as
    // the description.
    this.on(sGuideEventType.openGuide, (guideid: number) => {
      const guide = sGuideConfig.getGuide(guideid);
      if (guide)
        report(config.mirawen_game_guide, { guideid, guidedesc: guide.comment, growth_deepevent: 1 });
    });
    this.hearVideos();
    this.hearBattles();
    this.hearLevels();
    this.hearTasks();
  }

  /**
   * One call is enough because `on` registers each listener with this instance as its target.
   */
  override stop(): void {
    sGGame.targetOff(this);
  }

  /**
   * The result tells the caller whether the feedback was passed on. It is false on a channel
   * outside `channels`.
   */
  sendFeedback(feedback: string): boolean {
    if (this.hears) report(sEventConfig.config.mirawen_game_feedback, { feedback });
    return this.hears;
  }

  /**
   * `Name` is inferred from the event, so the compiler checks the listener's parameters against
   * that event. Subscribing without the target `this` would leave the listener behind after
   * `stop`.
   */
  private on<Name extends string>(event: Name, listener: ListenerOf<Name>): void {
    sGGame.on(event, listener, this);
  }

  private hearVideos(): void {
    const { config } = sEventConfig;
    // Builds the fields that the three video reports share. The stage is read when the event
    // arrives, not when the listener is added. A missing unit becomes an empty text, since
    // `String(undefined)` would send the word "undefined".
    const video = (rit_id: string | undefined, ad_position: string) => ({
      ad_type: '激励视频',
      ad_position,
      ad_position_type: '定制',
      rit_id: rit_id ?? '',
      level: sGGame.localModel.getModule(LocalStage).getCurrentBattleStageID(),
    });
    this.on(sVMAdEventType.preShowRewardedVideoAd, (unit, comment) =>
      report(config.mirawen_game_button_show, video(unit, comment)),
    );
    this.on(sVMAdEventType.startShowRewardedVideoAd, (unit, comment) =>
      report(config.mirawen_game_show, {
        ...video(unit, comment),
        rit_scene: 0,
        rit_scene_describe: comment,
      }),
    );
    this.on(sVMAdEventType.endShowRewardedVideoAd, (unit, comment, ended) =>
      report(config.mirawen_game_show_end, { ...video(unit, comment), result: ended ? '成功' : '失败' }),
    );
    // Counts only while the play day count is 0. The first video sends both rows, the second and
    // later ones only `mirawen_game_impression`.
    this.on(sLocalPlayerAdEvent.rewardedVideoAdTimesChanged, (ad_count: number) => {
      if (sGGame.localModel.getModule(LocalInfo).getPlayDayCount() !== 0) return;
      const count = { ad_count, growth_deepevent: 1 };
      if (ad_count === 1) report(config.mirawen_game_adcounts, count);
      report(config.mirawen_game_impression, count);
    });
  }

  private hearBattles(): void {
    const row = sEventConfig.config.mirawen_game_battlemap;
    const { start, pause, resume, victory, defeat } = sLocalBattleStageEvent;
    // The position in this array is the reported `battleresult`: start 0, pause 1, resume 2,
    // victory 3, defeat 4. Reordering the array or inserting an event changes the reported
    // numbers.
    for (const [battleresult, event] of [start, pause, resume, victory, defeat].entries()) {
      this.on(event, (id: number) => {
        const { skillTimes, battlePassTime } = sGGame.localModel.getModule(LocalBattle);
        // Skill count and time are sent only with victory and defeat, and are 0 before. The time
        // is cut to a whole number, so 61.8 becomes 61.
        const isOver = event === victory || event === defeat;
        report(row, {
          ...{ battletype: '普攻模式', mapchapter: id, mapid: id, battleresult, passed: 0 },
          skill: isOver ? skillTimes : 0,
          costtime: isOver ? Math.floor(battlePassTime) : 0,
          growth_deepevent: event === victory ? 1 : 0,
        });
      });
    }
    // A sweep has the same `battleresult` as a victory, 3, but differs in `battletype`, in
    // `passed`, and in `growth_deepevent`, which stays 0.
    this.on(sLocalStageEvent.sweep, (id: number) => {
      const swept = { battletype: '扫荡', mapchapter: id, mapid: id, battleresult: 3, passed: 1 };
      report(row, { ...swept, skill: 0, costtime: 0, growth_deepevent: 0 });
    });
  }

  private hearLevels(): void {
    // The old level is not looked up but taken as one less than the new one: level 5 gives
    // `befvalue` 4 and `afvalue` 5. A listener must therefore pass the level after the rise, and
    // call this once for each single step.
    const rise = (othertype: string, otherid: number, othername: string, level: number) =>
      report(sEventConfig.config.mirawen_game_otherlevelup, {
        ...{ othertype, otherid, othername, uptype: 'level', bef: 0, af: 0 },
        ...{ befvalue: level - 1, afvalue: level, reason: '', subreason: '' },
      });
    const card = ({ isSoldierCard, entry }: LocalCard, level: number) =>
      rise(isSoldierCard ? '兵种卡牌' : '技能卡牌', entry.id, i18n.t(entry.name), level);
    // An age has no id or name to report, so 0 and an empty text fill these fields.
    this.on(sLocalBuildingEvent.upgradeAge, (age: number) => rise('时代', 0, '', age));
    // The level is read when the event arrives, so the event must come after the building's level
    // was raised.
    this.on(sLocalBuildingEvent.upgrade, (building: LocalBuilding) =>
      rise('建筑', building.entry.id, i18n.t(building.entry.name), building.getLevel()),
    );
    // Unlocking counts as a rise from 0 to 1. The level is given here instead of being read from
    // the card.
    this.on(sLocalCardEvent.unlockCard, (unlocked: LocalCard) => card(unlocked, 1));
    this.on(sLocalCardEvent.upgrade, (risen: LocalCard) => card(risen, risen.getLevel()));
  }

  private hearTasks(): void {
    // `taskid` holds whatever number identifies the task: the VIP level, the day of the check-in,
    // or the id of the quest. Only quests fill in name and description.
    const done = (tasktype: string, taskid: number, taskname = '', taskdesc = '') =>
      report(sEventConfig.config.mirawen_game_task, {
        ...{ tasktype, taskid, taskname, taskdesc, taskresult: 1, growth_deepevent: 1 },
      });
    this.on(sLocalVIPEvent.levelChanged, (level: number) => done('VIP', level));
    this.on(sLocalCheckinBeginnerEventType.checkin, (day: number) => done('签到', day));
    this.on(sQuestMainEvent.completed, (quest: Quest) => {
      const texts = sGViewModel.getModule(VMQuest);
      const desc = texts.getQuestDesc(quest);
      // The current main quests have no names.
      done('主线任务', quest.entry.id, texts.getQuestName(quest) || desc, desc);
    });
  }
}

/**
 * Currencies without an entry in `moneys` are ignored. The sign and the size of a change are sent
 * apart: a change of -30 gives `addorreduce` 0 and `mchage` 30. The reason is compared with
 * undefined, because a plain truth test would also drop a reason whose number is 0.
 */
function reportMoney(currency: CurrencyRow, moneyleft: number, change: number, reason?: eReasonType): void {
  const money = moneys.get(currency);
  if (!money) return;
  report(sEventConfig.config.mirawen_game_moneyflow, {
    ...money,
    addorreduce: change > 0 ? 1 : 0,
    mchage: Math.abs(change),
    moneyleft,
    reason: reason === undefined ? '' : eReasonType[reason],
  });
}

/** Sends a report. All values are converted to text. */
function report(row: EventRow, values: Values): void {
  const texts = Object.entries(values).map(([name, value]) => [name, String(value)]);
  sGAnalytics.reportAnalytics(row, Object.fromEntries(texts));
}

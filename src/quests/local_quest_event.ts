/*
 * Translates events of the game into quest progress and statistics. `start` first reads the
 * present state of stages, buildings and cards, then subscribes to the events. Levels and other
 * states are set as absolute values, while actions such as a won battle are added up. A statistic
 * is stored first, and its new total then goes to the conditions of the same name, so those follow
 * the whole total and not just what happened since the quest began.
 */
import { sLocalBattleEvent } from '../battle/local_battle_event';
import { sLocalBattleFubenEvent, sLocalFubenEvent } from '../campaign/local_fuben_event';
import { LocalStage } from '../campaign/local_stage';
import { sLocalBattleStageEvent, sLocalStageEvent } from '../campaign/local_stage_event';
import { sLocalCardEvent } from '../cards/local_card_event';
import { LocalCardPackage } from '../cards/local_card_package';
import { sBuildingConfig } from '../data/building_config';
import type { ListenerOf } from '../engine/event';
import { sLocalBattleNianEvent } from '../events/local_nian_event';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import type { LocalBuilding } from '../home/local_building';
import { sLocalBuildingEvent } from '../home/local_building_event';
import { LocalBuildingPackage } from '../home/local_building_package';
import { sLocalPlayerAdEvent } from '../platform/local_player_ad_event';
import { sLocalBattlePataEvent, sLocalPataEvent } from '../towers/pata/local_pata_event';
import { LocalQuest } from './local_quest';
import type { LocalQuestCondition } from './local_quest_condition';
import { LocalQuestStat, type QuestStat } from './local_quest_stat';

/** Turns events of the game into progress of quests and into statistics. */
export class LocalQuestEvent extends LocalModule {
  /**
   * `start` reads the first three modules and writes to the last two, so they have to come earlier
   * in the order.
   */
  static override readonly registerAfter = [
    LocalStage,
    LocalBuildingPackage,
    LocalCardPackage,
    LocalQuestStat,
    LocalQuest,
  ];

  private get conditions(): LocalQuestCondition {
    return this.localModel.getModule(LocalQuest).localQuestCondition;
  }

  private get stats(): LocalQuestStat {
    return this.localModel.getModule(LocalQuestStat);
  }

  /** Subscribes before the models that own quests. When they get an event, its progress is already counted. */
  override start(): void {
    this.readLevels();
    this.listenToCampaign();
    this.listenToHome();
    this.listenToBattles();
    this.listenToTower();
  }

  override stop(): void {
    // Removes the listeners in one go, which works because `on` registers them with this object as
    // the target.
    sGGame.targetOff(this);
  }

  /** Sets the progress for stages, buildings and cards again, because a save of another version may have wrong values. */
  private readLevels(): void {
    const { localModel } = this;
    this.conditions.setNumber('passStage', localModel.getModule(LocalStage).getCurrentPassStageID());
    this.readBuildings();
    const cards = localModel.getModule(LocalCardPackage).getCardArray();
    // Replaces the running count with the number of cards that are active now.
    this.setStat('statUnlockCardCount', cards.filter((card) => card.isActive()).length);
  }

  private readBuildings(): void {
    const buildings = this.localModel.getModule(LocalBuildingPackage);
    // Expects the package to have a building for each row of the config.
    for (const { id } of Object.values(sBuildingConfig.config)) this.readBuilding(buildings.getBuilding(id)!);
  }

  private readBuilding(building: LocalBuilding): void {
    const { id } = building.entry;
    // The `id` limits the change to conditions about this building. Levels are set and not added,
    // so reading a building twice does no harm.
    this.conditions.setNumber('upgradeBuilding', building.getLevel(), { id });
    this.conditions.setNumber('unlockBuilding', building.isUnlock() ? 1 : 0, { id });
  }

  private listenToCampaign(): void {
    const { conditions } = this;
    this.on(sLocalStageEvent.currentPassStageChanged, (stageID: number) => {
      this.setStat('statTopStage', stageID);
      conditions.setNumber('passStage', stageID);
    });
    // Set to 1 and not added, so joining the same stage again changes nothing.
    this.on(sLocalBattleStageEvent.start, (id: number) => conditions.setNumber('joinStage', 1, { id }));
    // A victory counts once, and a sweep counts as often as it was run: sweeping 3 times adds 3.
    const passed = (times: number) => {
      conditions.addNumber('passStageTimes', times);
      this.count('statPassStageTimes', times);
    };
    this.on(sLocalBattleStageEvent.victory, () => passed(1));
    this.on(sLocalStageEvent.sweep, (_stageID: number, times: number) => passed(times));

    const passedDungeon = (fubenType: number) => conditions.addNumber('passFubenTimes', 1, { fubenType });
    this.on(sLocalBattleFubenEvent.victory, passedDungeon);
    this.on(sLocalFubenEvent.sweep, passedDungeon);
    // Track 0 goes to `statTopFuben0`, any other track to `statTopFuben1`.
    this.on(sLocalFubenEvent.lastPassedFubenChanged, (track: number, _id: number, place: number) =>
      this.setIfHigher(track ? 'statTopFuben1' : 'statTopFuben0', place),
    );
  }

  private listenToHome(): void {
    const { conditions } = this;
    // The method is passed unbound, so it needs the target that `on` supplies as its `this`.
    this.on(sLocalBuildingEvent.unlock, this.readBuilding);
    this.on(sLocalBuildingEvent.upgrade, (building: LocalBuilding) => {
      this.readBuilding(building);
      // Counts the action, whereas `readBuilding` sets the level. An upgrade from level 4 to 5
      // sets `upgradeBuilding` to 5 and adds 1 here.
      conditions.addNumber('upgradeBuildingTimes', 1);
      this.count('statUpgradeBuildingTimes');
    });
    // A new age unlocks its first building.
    this.on(sLocalBuildingEvent.upgradeAge, this.readBuildings);
    this.on(sLocalBuildingEvent.collected, () => conditions.addNumber('collectBuildingUpgradePointTimes', 1));
    this.on(sLocalCardEvent.pullCard, (_result: unknown, cards: number) => {
      // Counts cards and not pulls: one pull of 10 cards adds 10.
      conditions.addNumber('pullCardTimes', cards);
      this.count('statPullCardTimes', cards);
    });
    for (const event of [sLocalCardEvent.unlockCard, sLocalCardEvent.merge]) {
      this.on(event, () => this.count('statUnlockCardCount'));
    }
    this.on(sLocalPlayerAdEvent.rewardedVideoAdTimesChanged, () => {
      conditions.addNumber('rewardedVideoAdTimes', 1);
      this.count('statRewardedVideoAdTimes');
    });
  }

  private listenToBattles(): void {
    this.on(sLocalBattleEvent.useSkillCard, () => {
      this.conditions.addNumber('useSkillTimes', 1);
      this.count('statUseSkillTimes');
    });
    this.on(sLocalBattleNianEvent.victory, (damage: number) =>
      this.count('statNianDamage', Math.max(0, damage)),
    );
  }

  private listenToTower(): void {
    this.on(sLocalBattlePataEvent.victory, () => this.conditions.addNumber('passPataTimes', 1));
    this.on(sLocalPataEvent.currentPassPataChanged, (nextFloor: number) => {
      // Each statistic is compared with its own stored value, so one can rise while the other
      // stays.
      this.setIfHigher('statTopPata', nextFloor);
      this.setIfHigher('statTopPataActivity', nextFloor);
    });
  }

  private on<Name extends string>(event: Name, listener: ListenerOf<Name>): void {
    sGGame.on(event, listener, this);
  }

  private count(stat: QuestStat, amount = 1): void {
    // Passes on the new total and not the amount: with 41 stored, one more sets the conditions to
    // 42.
    this.conditions.setNumber(stat, this.stats.addValue(stat, amount));
  }

  private setStat(stat: QuestStat, value: number): void {
    this.conditions.setNumber(stat, this.stats.setValue(stat, value));
  }

  private setIfHigher(stat: QuestStat, value: number): void {
    // Keeps the record: with 12 stored, a 9 or another 12 is ignored, and 13 is saved.
    if (this.stats.getValue(stat).lt(value)) this.setStat(stat, value);
  }
}

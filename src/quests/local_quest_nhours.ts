/*
 * Puts a time limit on the shared logic of long activities. The clock starts once, when the player
 * has passed the configured stage, and ages are saved as long as time remains. The activity then
 * ends with the time or, for a player who reached the last age, when all its quests are finished.
 * Both cases are worked out from the saved start time and age on each call.
 */
import { LocalStage } from '../campaign/local_stage';
import { sLocalStageEvent } from '../campaign/local_stage_event';
import { sNhoursAgeConfig, sNhoursConstConfig, sNhoursQuestConfig } from '../data/nhours_config';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { SaveTable } from '../framework/save_table';
import { holdToPast } from '../framework/stored_moments';
import { sLocalBuildingEvent } from '../home/local_building_event';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LongActivity } from './long_activity';
import { sQuestNhoursEvent } from './quest_event';

export class LocalPlayerQuestNhoursRecord {
  oid = 0;
  /** Start of the 72 hours in milliseconds. 0 until they start. */
  activeTimestamp = 0;
  /** The age that the player has reached within the 72 hours. */
  unlockAgeWithinTimeLimit = 0;
}

/** A player who reaches this age in time can take the other rewards without a time limit. */
const lastAge = 4;

/** The activity of the first 72 hours. */
export class LocalQuestNhours extends LongActivity {
  private readonly player = new SaveTable(
    this,
    'playerQuestNhours',
    () => new LocalPlayerQuestNhoursRecord(),
  );

  constructor() {
    super({
      ageTable: 'questNhoursAge',
      questTable: 'questNhours',
      ages: sNhoursAgeConfig,
      list: sNhoursQuestConfig,
      reasons: {
        age: eReasonType.commintNhoursAgeQuest,
        ageAgain: eReasonType.adCollectNhoursAgeQuest,
        questAgain: eReasonType.adCollectNhoursQuest,
      },
      events: sQuestNhoursEvent,
    });
  }

  override load(): void {
    holdToPast(this.player, 'activeTimestamp');
  }

  override start(): void {
    super.start();
    const age = this.localModel.getModule(LocalBuildingPackage).getCurrentAge();
    // Saves an age that was reached before the clock started. This must run before `tryActive`,
    // while the start time is still 0. Age 1 isn't saved, so the record then stays at 0.
    if (!this.player.data.activeTimestamp && age > 1) this.saveAge(age);
    sGGame.on(sLocalStageEvent.currentPassStageChanged, this.tryActive, this);
    sGGame.on(sLocalBuildingEvent.upgradeAge, this.saveAge, this);
    // Starts the clock at once for a player who is already past the stage, instead of waiting for
    // the next one.
    this.tryActive();
  }

  isInActivePeriod(): boolean {
    if (!this.player.data.activeTimestamp) return false;
    return this.reachedAge >= lastAge ? !this.isAllQuestFinished() : this.getRemainTime() > 0;
  }

  isFinished(): boolean {
    // The first test tells an activity that has ended from one that hasn't started, since neither
    // is in its active period.
    return this.player.data.activeTimestamp > 0 && !this.isInActivePeriod();
  }

  /** Seconds. */
  getRemainTime(): number {
    const { activeTimestamp } = this.player.data;
    if (!activeTimestamp) return 0;
    const elapsed = (sGTime.timestamp() - activeTimestamp) / 1000;
    // With a total of 259200 seconds, 70 hours of play time or absence leave 7200. After the end
    // it stays 0.
    return Math.max(0, sNhoursConstConfig.config.totalSeconds - elapsed);
  }

  protected get reachedAge(): number {
    return this.player.data.unlockAgeWithinTimeLimit;
  }

  private tryActive(): void {
    const stage = this.localModel.getModule(LocalStage).getCurrentPassStageID();
    // A start time that is already set is kept, so passing more stages doesn't restart the clock.
    if (this.player.data.activeTimestamp || stage < sNhoursConstConfig.config.unlockStage) return;
    this.player.data.activeTimestamp = sGTime.timestamp();
    this.player.changed();
  }

  private saveAge(age: number): void {
    // Refuses only after the time has run out, because a remaining time of 0 also occurs before
    // the start. A player with age 3 at the end keeps 3 here, even on reaching age 4 later.
    if (this.player.data.activeTimestamp && !this.getRemainTime()) return;
    this.player.data.unlockAgeWithinTimeLimit = age;
    this.player.changed();
  }
}

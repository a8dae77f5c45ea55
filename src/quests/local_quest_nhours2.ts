/*
 * Runs the follow-up activity by giving the shared claim logic of `LongActivity` its own tables,
 * reasons and events. `saveAge` copies the age of the buildings into the save, and `reachedAge`
 * hands that copy to the base class, which uses it to list quests and to allow age rewards. No
 * clock ends the copying here, so later ages count too.
 */
import { sNhours2AgeConfig, sNhours2QuestConfig } from '../data/nhours2_config';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { SaveTable } from '../framework/save_table';
import { sLocalBuildingEvent } from '../home/local_building_event';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalQuestNhours } from './local_quest_nhours';
import { LongActivity } from './long_activity';
import { sQuestNhours2Event } from './quest_event';

export class LocalPlayerQuestNhours2Record {
  oid = 0;
  /** The player's current age. */
  unlockAgeWithinTimeLimit = 0;
}

/** The activity after the first 72 hours. It has no time limit. */
export class LocalQuestNhours2 extends LongActivity {
  private readonly player = new SaveTable(
    this,
    'playerQuestNhours2',
    () => new LocalPlayerQuestNhours2Record(),
  );

  constructor() {
    super({
      ageTable: 'questNhours2Age',
      questTable: 'questNhours2',
      ages: sNhours2AgeConfig,
      list: sNhours2QuestConfig,
      reasons: {
        age: eReasonType.commintNhours2AgeQuest,
        ageAgain: eReasonType.adCollectNhours2AgeQuest,
        questAgain: eReasonType.adCollectNhours2Quest,
      },
      events: sQuestNhours2Event,
    });
  }

  override start(): void {
    super.start();
    // Copies the age once by hand, because the event reports only later upgrades.
    this.saveAge(this.localModel.getModule(LocalBuildingPackage).getCurrentAge());
    sGGame.on(sLocalBuildingEvent.upgradeAge, this.saveAge, this);
  }

  /**
   * Worked out on each call, not saved. A newly reached age with an unclaimed reward therefore
   * makes a finished activity active again.
   */
  isInActivePeriod(): boolean {
    return this.localModel.getModule(LocalQuestNhours).isFinished() && !this.isAllQuestFinished();
  }

  protected get reachedAge(): number {
    return this.player.data.unlockAgeWithinTimeLimit;
  }

  private saveAge(age: number): void {
    // `start` often brings the age that is already saved, and this keeps the save from being
    // marked as changed for nothing.
    if (this.player.data.unlockAgeWithinTimeLimit === age) return;
    this.player.data.unlockAgeWithinTimeLimit = age;
    this.player.changed();
  }
}

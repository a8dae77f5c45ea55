import { sNhours2AgeConfig, sNhours2QuestConfig } from '../data/nhours2_config';
import { eReasonType } from '../economy/reason_type';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalQuestNhours } from './local_quest_nhours';
import { LongActivity } from './long_activity';
import { sQuestNhours2Event } from './quest_event';

/** What follows the first 72 hours: to Mars, without a clock. */
export class LocalQuestNhours2 extends LongActivity {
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

  isInActivePeriod(): boolean {
    return this.localModel.getModule(LocalQuestNhours).isFinished() && !this.isAllQuestFinished();
  }

  protected get reachedAge(): number {
    return this.localModel.getModule(LocalBuildingPackage).getCurrentAge();
  }
}

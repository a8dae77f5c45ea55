import { GModule } from '../framework/g_module';

/** The activity that follows the first 72 hours is closed. */
export class LocalQuestNhours2 extends GModule {
  isInActivePeriod(): boolean {
    return false;
  }

  hasReward(): boolean {
    return false;
  }
}

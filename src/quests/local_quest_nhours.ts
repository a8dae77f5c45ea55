import { GModule } from '../framework/g_module';

/** The activity of the first 72 hours is closed. */
export class LocalQuestNhours extends GModule {
  isInActivePeriod(): boolean {
    return false;
  }

  hasReward(): boolean {
    return false;
  }
}

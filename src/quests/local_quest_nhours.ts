import { LocalModule } from '../framework/local_module';

/** The activity of the first 72 hours is closed. */
export class LocalQuestNhours extends LocalModule {
  isInActivePeriod(): boolean {
    return false;
  }

  hasReward(): boolean {
    return false;
  }
}

import { LocalModule } from '../framework/local_module';

/** The activity that follows the first 72 hours is closed. */
export class LocalQuestNhours2 extends LocalModule {
  isInActivePeriod(): boolean {
    return false;
  }

  hasReward(): boolean {
    return false;
  }
}

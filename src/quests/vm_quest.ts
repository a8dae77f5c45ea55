import { GModule } from '../framework/g_module';

/** Quests open in a later version: there are none to show or to claim yet. */
export class VMQuest extends GModule {
  canShowQuestButton(): boolean {
    return false;
  }

  hasAnyQuestCanCommit(): boolean {
    return false;
  }
}

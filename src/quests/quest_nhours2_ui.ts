/*
 * Runs the shared long activity view on `LocalQuestNhours2`, which is looked up at each access.
 */
import { sGGame } from '../framework/g_game';
import { LocalQuestNhours2 } from './local_quest_nhours2';
import { LongActivityUI } from './long_activity_ui';

export class QuestNhours2UI extends LongActivityUI {
  protected get model(): LocalQuestNhours2 {
    return sGGame.localModel.getModule(LocalQuestNhours2);
  }
}

/*
 * Runs the shared long activity view on `LocalQuestNhours`, looked up at each access.
 */
import { sGGame } from '../framework/g_game';
import { LocalQuestNhours } from './local_quest_nhours';
import { LongActivityUI } from './long_activity_ui';

export class QuestNhoursUI extends LongActivityUI {
  protected get model(): LocalQuestNhours {
    return sGGame.localModel.getModule(LocalQuestNhours);
  }
}

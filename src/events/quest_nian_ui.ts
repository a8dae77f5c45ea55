/*
 * Ties the shared quest list and its rows to the quests of `LocalQuestNian`.
 */
import { sGGame } from '../framework/g_game';
import { ActivityCellUI } from '../quests/activity_cell_ui';
import { QuestClaimsUI } from '../quests/quest_claims_ui';
import { LocalQuestNian } from './local_quest_nian';

export class QuestNianUI extends QuestClaimsUI {
  protected get model(): LocalQuestNian {
    return sGGame.localModel.getModule(LocalQuestNian);
  }
}

export class QuestNianCellUI extends ActivityCellUI {
  /**
   * The row gets the class, while the list above looks up the module itself at each access.
   */
  override owner = LocalQuestNian;
  override readonly commitText = 'ui.labelHappyNewYearButtonReceiveName';
  override offer = 'questNian' as const;
}

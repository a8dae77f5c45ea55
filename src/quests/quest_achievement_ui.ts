/*
 * Adds a total to the shared quest list: each refresh of the list also rewrites the label as the
 * model's count over its total, for example "3/20". The base class gets its model and its
 * completed event from here.
 */
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { LocalQuestAchievement } from './local_quest_achievement';
import { sQuestAchievementEvent } from './quest_event';
import { QuestListUI } from './quest_list_ui';

export class QuestAchievementUI extends QuestListUI {
  totalProgressLabel!: Label;
  protected readonly completed = sQuestAchievementEvent.completed;

  protected get model(): LocalQuestAchievement {
    return sGGame.localModel.getModule(LocalQuestAchievement);
  }

  protected override refresh(): void {
    super.refresh();
    this.totalProgressLabel.text = `${this.model.count}/${this.model.total}`;
  }
}

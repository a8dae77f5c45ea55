/*
 * Tells the tab dialog whether a tab has something to do. The daily tab asks `LocalDailyQuest`,
 * and any other value is answered by the achievements.
 */
import { sGGame } from '../framework/g_game';
import { TabDialogUI } from '../ui/widgets/tab_dialog_ui';
import { LocalDailyQuest } from './local_daily_quest';
import { LocalQuestAchievement } from './local_quest_achievement';

export enum eQuestTabType {
  daily = 0,
  achievement = 1,
}

/** The dialog of the daily quests and the achievements. */
export class QuestRootUI extends TabDialogUI {
  protected override hasWork(tab: eQuestTabType): boolean {
    const { localModel } = sGGame;
    return tab === eQuestTabType.daily
      ? localModel.getModule(LocalDailyQuest).hasAnyThingTodo()
      : localModel.getModule(LocalQuestAchievement).isAnyThingTodo();
  }
}

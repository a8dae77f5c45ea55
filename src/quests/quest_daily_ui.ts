/*
 * Fills the shared quest list with the series of `LocalDailyQuest` and has it rebuilt when
 * `dailyQuestComplete` is emitted.
 */
import { sGGame } from '../framework/g_game';
import { LocalDailyQuest } from './local_daily_quest';
import { sDailyQuestEvent } from './quest_event';
import { QuestListUI } from './quest_list_ui';

export class QuestDailyUI extends QuestListUI {
  protected readonly completed = sDailyQuestEvent.dailyQuestComplete;

  protected get model(): LocalDailyQuest {
    return sGGame.localModel.getModule(LocalDailyQuest);
  }
}

/*
 * Turns a quest statistic into text, choosing the format by its name. The two time statistics are
 * read as seconds; others are formatted from the decimal value itself.
 */
import { sGDecimal } from '../framework/g_decimal';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { LocalQuestStat, type QuestStat } from '../quests/local_quest_stat';
import { i18n } from '../ui/i18n';

const day = 86400;

/** Formats the value of a statistic for the player. */
export function getStringValue(stat: QuestStat): string {
  const value = sGGame.localModel.getModule(LocalQuestStat).getValue(stat);
  const seconds = value.toNumber();
  switch (stat) {
    case 'statPlayOnlineSeconds':
      return sGTime.toTimeSpanString(seconds, true);
    case 'statPlaySecondsSinceFirstLogin':
      // Up to 86399 seconds the text is 0 with the word for days; from 86400 on,
      // `toTimeSpanString2` formats it.
      return seconds < day ? `0 ${i18n.t('time.day')}` : sGTime.toTimeSpanString2(seconds);
    default:
      return sGDecimal.toHuman(value);
  }
}

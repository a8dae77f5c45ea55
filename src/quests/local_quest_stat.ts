import { Decimal } from 'decimal.js';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveDictionary } from '../framework/save_table';
import { PlayDays } from '../platform/owners';
import { sQuestStatEvent } from './quest_event';
import { fromSaved, toSaved } from './saved_decimal';

/** What the game counts of a player's whole life. Each is also a kind of condition of the same name. */
export enum eQuestStat {
  /** These two are read from the clocks of the game, and not kept here. */
  statPlayOnlineSeconds = 1,
  statPlaySecondsSinceFirstLogin = 2,
  /** The campaign's stage that was passed last. */
  statTopStage = 3,
  /** Sweeps count as well. */
  statPassStageTimes = 4,
  statUpgradeBuildingTimes = 5,
  statPullCardTimes = 6,
  statUseSkillTimes = 7,
  statUnlockCardCount = 8,
  statRewardedVideoAdTimes = 9,
  /** The highest level of each track of dungeons that was won. */
  statTopFuben0 = 10,
  statTopFuben1 = 11,
  /** The highest floor of the tower that was reached, though not yet won. */
  statTopPata = 12,
  /** The same in this season. */
  statTopPataActivity = 13,
  /** Damage that the new-year beast has taken in all battles. */
  statNianDamage = 14,
}

export type QuestStat = keyof typeof eQuestStat;

export const isQuestStat = (name: string): name is QuestStat => name in eQuestStat;

export class LocalQuestStatRecord {
  oid = 0;
  cid = 0;
  value = '0';
}

/** Counts whether or not a quest asks for it. */
export class LocalQuestStat extends LocalModule {
  private readonly table = new SaveDictionary(this, 'questStat', () => new LocalQuestStatRecord());

  getValue(stat: QuestStat): Decimal {
    const clocks = this.localModel.getModule(PlayDays);
    if (stat === 'statPlayOnlineSeconds') return new Decimal(clocks.getOnlineSeconds());
    if (stat === 'statPlaySecondsSinceFirstLogin') return new Decimal(clocks.getSecondsSinceFirstLogin());
    return fromSaved(this.table.get(eQuestStat[stat])?.value);
  }

  /** This and the two below answer the value that is now held. */
  setValue(stat: QuestStat, value: Decimal.Value): Decimal {
    const former = this.getValue(stat);
    const next = new Decimal(value);
    if (next.eq(former)) return former;
    const record = this.table.get(eQuestStat[stat]) ?? this.table.create(eQuestStat[stat]);
    record.value = toSaved(next);
    this.table.changed();
    sGGame.emit(sQuestStatEvent.valueChanged, eQuestStat[stat]);
    return next;
  }

  /** A negative amount changes nothing. */
  addValue(stat: QuestStat, amount: Decimal.Value): Decimal {
    const former = this.getValue(stat);
    return this.setValue(stat, Decimal.max(former, former.add(amount)));
  }

  /** Only a higher value counts. */
  setTopValue(stat: QuestStat, value: Decimal.Value): Decimal {
    return this.setValue(stat, Decimal.max(this.getValue(stat), value));
  }
}

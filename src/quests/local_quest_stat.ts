import { Decimal } from 'decimal.js';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveDictionary } from '../framework/save_table';
import { PlayDays } from '../platform/owners';
import { sQuestStatEvent } from './quest_event';
import { fromSaved, toSaved } from './saved_decimal';

/** Statistics since the player's first day. Each one is also a condition type with the same name. */
export enum eQuestStat {
  /** This value and the next one come from `PlayDays`. They are not saved here. */
  statPlayOnlineSeconds = 1,
  statPlaySecondsSinceFirstLogin = 2,
  /** The last stage of the campaign that the player has passed. */
  statTopStage = 3,
  /** Includes sweeps. */
  statPassStageTimes = 4,
  statUpgradeBuildingTimes = 5,
  statPullCardTimes = 6,
  statUseSkillTimes = 7,
  statUnlockCardCount = 8,
  statRewardedVideoAdTimes = 9,
  /** Highest dungeon level that was won. Each of the two tracks has its own value. */
  statTopFuben0 = 10,
  statTopFuben1 = 11,
  /** The highest floor of the dungeon of time that a victory has opened. Not beaten yet, unless it is the last floor. */
  statTopPata = 12,
  /** Like `statTopPata`, but only for the current season. */
  statTopPataActivity = 13,
  /** Total damage to the New Year beast in all battles. */
  statNianDamage = 14,
}

export type QuestStat = keyof typeof eQuestStat;

export const isQuestStat = (name: string): name is QuestStat => name in eQuestStat;

export class LocalQuestStatRecord {
  oid = 0;
  cid = 0;
  value = '0';
}

/** The statistics. They are counted even if no quest uses them. */
export class LocalQuestStat extends LocalModule {
  private readonly table = new SaveDictionary(this, 'questStat', () => new LocalQuestStatRecord());

  getValue(stat: QuestStat): Decimal {
    const clocks = this.localModel.getModule(PlayDays);
    if (stat === 'statPlayOnlineSeconds') return new Decimal(clocks.getOnlineSeconds());
    if (stat === 'statPlaySecondsSinceFirstLogin') return new Decimal(clocks.getSecondsSinceFirstLogin());
    return fromSaved(this.table.get(eQuestStat[stat])?.value);
  }

  /** This method and the next two return the new value. */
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

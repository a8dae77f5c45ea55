/*
 * Keeps the saved levels of the hero's talents, and derives prices and effects from them and the
 * config rows on demand. `upgradeTalent` relies on `checkUpgradeTalent` for the order of talents,
 * the highest level and the points, then raises the level, pays and tells the listeners.
 * `getMaxHPAdd` and `getAttackAdd` add up the effects of the learnt talents.
 */
import { TalentOwner } from '../../army/owners';
import { LocalSkinPackage } from '../../cards/local_skin_package';
import { sCurrencyConfig } from '../../data/currency_config';
import { sXbjqTalentConfig, type XbjqTalentRow } from '../../data/xbjq_talent_config';
import { LocalCurrency } from '../../economy/local_currency';
import { eReasonType } from '../../economy/reason_type';
import { sGGame } from '../../framework/g_game';
import { SaveDictionary, SaveTable } from '../../framework/save_table';
import { sLocalTalentEvent } from './local_talent_event';

export { sLocalTalentEvent } from './local_talent_event';

const { talentPoint } = sCurrencyConfig.config;

export class LocalTalentPlayerRecord {
  oid = 0;
}

export class LocalTalentRecord {
  oid = 0;
  cid = 0;
  /** 0 if the talent isn't learnt. */
  level = 0;
}

export class LocalTalent {
  constructor(
    readonly entry: XbjqTalentRow,
    readonly record: LocalTalentRecord,
  ) {}

  isFullLevel(): boolean {
    return this.record.level >= this.entry.maxLevel;
  }

  isZeroLevel(): boolean {
    return this.record.level === 0;
  }

  /** Price of the upgrade from `level` to the next level. 0 means the current level. */
  getPointNeed(level = 0): number {
    // With an `initPoint` of 2 and a `levelAddPoint` of 3, the first upgrade costs 2 and the one
    // from level 4 costs 2 + 4 * 3 = 14.
    return this.entry.initPoint + (level || this.record.level) * this.entry.levelAddPoint;
  }

  /** Effect of the talent at `level`. 0 means the current level. */
  getEffectValue(level = 0): number {
    const { initValue = 0, levelAddValue = 0 } = this.entry;
    return initValue + (level || this.record.level) * levelAddValue;
  }
}

/**
 * `ok` must stay 0, because `isAnyCanUpgrade` and `upgradeTalent` treat any truthy code as a
 * refusal.
 */
export enum eUpgradeTalentCode {
  ok = 0,
  /** The previous talent isn't at its highest level yet. */
  locked = 1,
  /**
   * Also the answer for an id without a config row.
   */
  full = 2,
  pointsNotEnough = 3,
}

/** The hero's talents. They are learnt in order and survive a reset of the tower. */
export class LocalTalentPackage extends TalentOwner {
  private readonly player = new SaveTable(this, 'talentPlayer', () => new LocalTalentPlayerRecord());
  private readonly records = new SaveDictionary(this, 'talentDic', () => new LocalTalentRecord());

  override load(): void {
    for (const { id, maxLevel } of Object.values(sXbjqTalentConfig.config)) {
      const record = this.records.get(id);
      // Brings a saved level back into the range of the config: 3.7 becomes 3, -2 becomes 0, and
      // 12 becomes 10 if `maxLevel` is 10.
      if (record) record.level = Math.min(Math.max(Math.floor(record.level), 0), maxLevel);
    }
  }

  getTalent(id: number): LocalTalent | undefined {
    const entry = sXbjqTalentConfig.getEntry(id);
    // Reading a talent for the first time creates its record. Each call returns a new
    // `LocalTalent`, so compare talents by id and not by reference.
    return entry && new LocalTalent(entry, this.records.get(id) ?? this.records.create(id));
  }

  getPointNeed(id: number): number {
    return this.getTalent(id)?.getPointNeed() ?? 0;
  }

  getEffectValue(id: number): number {
    const talent = this.getTalent(id);
    // An unlearnt talent must give 0 here, since `LocalTalent.getEffectValue` would already return
    // `initValue` at level 0.
    return talent?.entry.initValue && !talent.isZeroLevel() ? talent.getEffectValue() : 0;
  }

  override getMaxHPAdd(): number {
    return this.sum('maxHP');
  }

  override getAttackAdd(): number {
    return this.sum('attack');
  }

  checkUpgradeTalent(id: number): eUpgradeTalentCode {
    // The previous talent is found by id, so the ids have to be consecutive. If there is no row
    // for `id - 1`, as before the first talent, nothing is locked.
    const former = this.getTalent(id - 1);
    if (former && !former.isFullLevel()) return eUpgradeTalentCode.locked;
    const talent = this.getTalent(id);
    if (!talent || talent.isFullLevel()) return eUpgradeTalentCode.full;
    const points = this.localModel.getModule(LocalCurrency).get(talentPoint);
    return points < talent.getPointNeed() ? eUpgradeTalentCode.pointsNotEnough : eUpgradeTalentCode.ok;
  }

  /** Also returns true if only the points are missing. */
  isCanUpgrade(id: number): boolean {
    const code = this.checkUpgradeTalent(id);
    return code === eUpgradeTalentCode.ok || code === eUpgradeTalentCode.pointsNotEnough;
  }

  isAnyCanUpgrade(): boolean {
    return Object.values(sXbjqTalentConfig.config).some(({ id }) => !this.checkUpgradeTalent(id));
  }

  upgradeTalent(id: number): eUpgradeTalentCode {
    const code = this.checkUpgradeTalent(id);
    if (code) return code;
    const talent = this.getTalent(id)!;
    // Take the price before the level rises. With an `initPoint` of 2 and a `levelAddPoint` of 3,
    // the upgrade from level 1 costs 5, but reading it afterwards would give 8.
    const price = talent.getPointNeed();
    talent.record.level++;
    this.player.changed();
    this.records.changed();
    this.localModel.getModule(LocalCurrency).use(talentPoint, price, eReasonType.upgradeTalent);
    if (talent.entry.skin) this.localModel.getModule(LocalSkinPackage).activeSkin(talent.entry.skin);
    // Emitted last, so that listeners find the new level and the points already paid.
    sGGame.emit(sLocalTalentEvent.upgrade, talent);
    return code;
  }

  /** For development. */
  resetByDebug(): void {
    for (const { id } of Object.values(sXbjqTalentConfig.config)) this.getTalent(id)!.record.level = 0;
    this.records.changed();
    sGGame.emit(sLocalTalentEvent.resetByDebug);
  }

  private sum(attribute: XbjqTalentRow['attributeType2']): number {
    return Object.values(sXbjqTalentConfig.config)
      .filter(({ attributeType2 }) => attributeType2 === attribute)
      .reduce((total, { id }) => total + this.getEffectValue(id), 0);
  }
}

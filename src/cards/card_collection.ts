import { LocalAttribute } from '../army/local_attribute';
import { CardOwner } from '../army/owners';
import { sCardConfig } from '../data/card_config';
import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import type { GivenRewards } from '../economy/local_reward_result';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { holdToPast } from '../framework/stored_moments';
import { storedStep } from '../framework/stored_step';
import { LocalCard, LocalCardRecord } from './local_card';
import { sLocalCardEvent } from './local_card_event';

export class LocalCardPlayerRecord {
  oid = 0;
  totalPullTimes = 0;
  currencyPullTimes = 0;
  adPullTimes = 0;
  adPullTimesToday = 0;
  normalPullTimestamp = 0;
  advancedPullTimestamp = 0;
  adUpgradeTimes = 0;
  pullCardTimesForBox = 0;
}

const maxSoldierSlots = 5;
const maxAdUpgradeTimes = 3;

/**
 * The player's cards, their upgrades and their slots. The soldiers must start earlier, because they set
 * `isSoldierCard`.
 */
export abstract class CardCollection extends CardOwner {
  /** The equipped skill cards, by type. */
  equipSkillCardDic: Record<string, LocalCard> = {};
  /** The equipped soldier cards, by id. */
  equipSoldierCardDic: Record<number, LocalCard> = {};
  private readonly player = new SaveTable(this, 'cardPlayer', () => new LocalCardPlayerRecord());
  private readonly records = new SaveDictionary(this, 'card', () => new LocalCardRecord());
  private cards = new Map<number, LocalCard>();

  get cardPlayerRecord(): LocalCardPlayerRecord {
    return this.player.data;
  }

  // --- lifecycle -------------------------------------------------------------------------------------------

  override load(): void {
    holdToPast(this.player, 'normalPullTimestamp', 'advancedPullTimestamp');
    this.cards = new Map(
      Object.values(sCardConfig.config).map((row) => {
        const record = this.records.get(row.id) ?? this.records.create(row.id);
        const card = new LocalCard(this.localModel, row, record);
        record.level = storedStep(record.level, card.getMaxLevel());
        return [row.id, card];
      }),
    );
  }

  override start(): void {
    for (const card of this.cards.values()) this.addBonus(card);
    for (const id of sConstConfig.config.initCardIDArray) if (id) this.addCard(id);
  }

  override afterStart(): void {
    this.equipSoldierCardDic = {};
    for (const card of this.getSoldierCardArray()) {
      if (card.record.equiped) this.equipSoldierCardDic[card.entry.id] = card;
    }
    this.equipSkillCardDic = {};
    const skillCards = this.getSkillCardArray();
    for (const card of skillCards) if (card.record.equiped) this.equipSkillCardDic[card.entry.type] = card;
    for (const card of skillCards) {
      if (!card.isActive() || this.equipSkillCardDic[card.entry.type]) continue;
      this.equipSkillCardDic[card.entry.type] = card;
      card.record.equiped = true;
      this.changed();
    }
  }

  override dailyClear(): void {
    this.cardPlayerRecord.adPullTimesToday = 0;
    this.cardPlayerRecord.adUpgradeTimes = 0;
    this.changed();
  }

  override stop(): void {
    this.cards.clear();
    this.equipSkillCardDic = {};
    this.equipSoldierCardDic = {};
  }

  // --- queries ---------------------------------------------------------------------------------------------

  getCard(id: number): LocalCard | undefined {
    return this.cards.get(id);
  }

  getCardArray(type?: string): LocalCard[] {
    return this.filter((card) => !type || card.entry.type === type);
  }

  getSkillCardArray(type?: string): LocalCard[] {
    return type ? this.getCardArray(type) : this.filter((card) => !card.isSoldierCard);
  }

  getSoldierCardArray(type?: string): LocalCard[] {
    return type ? this.getCardArray(type) : this.filter((card) => card.isSoldierCard);
  }

  getActivedSoldierCardArray(): LocalCard[] {
    return this.filter((card) => card.isSoldierCard && card.isActive());
  }

  getCardArrayByAge(age: number): LocalCard[] {
    return this.filter((card) => card.entry.unlockAge === age);
  }

  /** Sum of the scores of all equipped cards and all owned totems. */
  getBattleScore(): number {
    return this.filter((card) => (card.canEquip() ? card.isEquiped() : card.isActive())).reduce(
      (sum, card) => sum + (card.entry.scoreByLevel[card.getLevel() - 1] ?? 0),
      0,
    );
  }

  // --- new cards -------------------------------------------------------------------------------------------

  /**
   * Adds the card at level 1, and equips it if a slot is free. Returns 1 if the player already owns it, otherwise 0.
   */
  addCard(id: number): number {
    const card = this.getCard(id)!;
    if (card.isActive()) return 1;
    card.record.level = 1;
    if (card.isSoldierCard) {
      if (this.hasFreeSoldierSlot()) this.equip(card);
    } else if (!this.equipSkillCardDic[card.entry.type]) this.equip(card);
    this.addBonus(card);
    this.changed();
    sGGame.emit(sLocalCardEvent.unlockCard, card);
    return 0;
  }

  addCardFragment(id: number, count: number): void {
    const { record } = this.getCard(id)!;
    record.fragment += count;
    record.fragmentTotal += count;
    this.changed();
  }

  /** Returns 0 if the card can be made, -1 if the player already owns it, 2 without enough fragments. */
  checkMergeCard(id: number): number {
    const card = this.getCard(id)!;
    if (card.isActive()) return -1;
    return card.getFragment() < card.getMergeNeed() ? 2 : 0;
  }

  /** Makes a card from its fragments. Calls the callback only on success. */
  mergeCard(id: number, callback?: (given: GivenRewards) => void): number {
    const code = this.checkMergeCard(id);
    if (code) return code;
    const card = this.getCard(id)!;
    card.record.fragment -= card.getMergeNeed();
    card.record.fragmentTotal -= card.getMergeNeed();
    card.record.level = 1;
    this.addBonus(card);
    this.changed();
    sGGame.emit(sLocalCardEvent.merge, card);
    const given = new RewardList() as GivenRewards;
    given.add(eRewardType.card, id, 1);
    callback?.(given);
    return 0;
  }

  // --- upgrades --------------------------------------------------------------------------------------------

  getMaxAdUpgradeTimes(): number {
    return maxAdUpgradeTimes;
  }

  getRemainAdUpgradeTimes(): number {
    return Math.max(0, maxAdUpgradeTimes - this.cardPlayerRecord.adUpgradeTimes);
  }

  /**
   * Returns 0 if the upgrade is possible, -1 if the player doesn't own the card or its level is full, 2 without enough
   * fragments, 3 without enough points. With `byAd`, an ad replaces the points, but only a few times a day.
   */
  checkUpgrade(id: number, byAd = false): number {
    const card = this.getCard(id)!;
    if (!card.isActive() || card.isLevelFull()) return -1;
    if (!card.isFragmentReadyUpgrade()) return 2;
    return card.isReadyUpgrade() || (byAd && this.getRemainAdUpgradeTimes() > 0) ? 0 : 3;
  }

  upgrade(id: number, byAd = false): number {
    const code = this.checkUpgrade(id, byAd);
    if (code) return code;
    const card = this.getCard(id)!;
    if (byAd) this.cardPlayerRecord.adUpgradeTimes++;
    else {
      const currency = sCurrencyConfig.config.cardUpgradePoint;
      this.localModel.getModule(LocalCurrency).use(currency, card.getPointNeed(), eReasonType.upgradeCard);
    }
    card.record.fragment -= card.getUpgradeNeed();
    this.setLevel(card, card.getLevel() + 1);
    return 0;
  }

  /** For developers: gives all cards at their highest level. */
  addAllCard(): void {
    for (const card of this.getCardArray()) {
      this.addCard(card.entry.id);
      if (!card.isLevelFull()) this.setLevel(card, card.getMaxLevel());
    }
  }

  private setLevel(card: LocalCard, level: number): void {
    this.addBonus(card, -1);
    card.record.level = level;
    this.addBonus(card);
    this.changed();
    sGGame.emit(sLocalCardEvent.upgrade, card);
  }

  // --- slots ------------------------------------------------------------------------------------------------

  /** Puts a skill card into the slot of its type. */
  changeSkillEquip(card?: LocalCard): number {
    if (!card?.isActive()) return 1;
    const former = this.equipSkillCardDic[card.entry.type];
    if (former) former.record.equiped = false;
    this.equip(card);
    return 0;
  }

  /** Returns 0 on success, 1 if the player doesn't own the card, 2 if all slots are taken. */
  addSoldierEquip(card?: LocalCard): number {
    if (!card?.isActive()) return 1;
    if (!this.hasFreeSoldierSlot()) return 2;
    this.equip(card);
    return 0;
  }

  removeSoldierEquip(card?: LocalCard): number {
    if (!card?.isActive()) return 1;
    card.record.equiped = false;
    delete this.equipSoldierCardDic[card.entry.id];
    this.changed();
    sGGame.emit(sLocalCardEvent.changeEquip, card);
    return 0;
  }

  private hasFreeSoldierSlot(): boolean {
    return Object.keys(this.equipSoldierCardDic).length < maxSoldierSlots;
  }

  private equip(card: LocalCard): void {
    card.record.equiped = true;
    if (card.isSoldierCard) this.equipSoldierCardDic[card.entry.id] = card;
    else this.equipSkillCardDic[card.entry.type] = card;
    this.changed();
    sGGame.emit(sLocalCardEvent.changeEquip, card);
  }

  // ----------------------------------------------------------------------------------------------------------

  protected filter(matches: (card: LocalCard) => boolean): LocalCard[] {
    return [...this.cards.values()].filter(matches);
  }

  protected changed(): void {
    this.player.changed();
    this.records.changed();
  }

  /**
   * Adds the bonus of a skill card, or removes it when `sign` is -1. A soldier reads the values of his card himself.
   */
  private addBonus(card: LocalCard, sign = 1): void {
    if (!card.isActive() || card.isSoldierCard) return;
    const { attributeObjectType1, attributeObjectID1, attributeType1, attributePos1 } = card.entry;
    const value = sign * card.getAttributeValue1();
    this.localModel
      .getModule(LocalAttribute)
      .addPosValue(attributeObjectType1, attributeObjectID1, 'card', attributeType1, attributePos1, value);
  }
}

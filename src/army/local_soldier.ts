import { GameDefine } from '../data/game_define';
import { sSoldierAttributeConfig } from '../data/soldier_attribute_config';
import { type SoldierRow, sSoldierConfig } from '../data/soldier_config';
import type { GLocalModel } from '../framework/g_local_model';
import { LocalModule } from '../framework/local_module';
import type { AttributePos } from './attribute_slot';
import { AttributeSystem } from './attribute_system';
import { CardOwner, type OwnedCard, PlayerAttributes, SkinOwner, TalentOwner, type WornSkin } from './owners';
import { applySoldierPercents } from './soldier_percents';

/** A soldier kind with its card and its bonuses. The card's level is the soldier's level. */
export class LocalSoldier {
  localModel!: GLocalModel;
  entry!: SoldierRow;
  /** Undefined for kinds without a card. */
  card?: OwnedCard;
  /** Shared by all soldiers of the kind: values of the table, equipment and tower stars. */
  _attributeSystem!: AttributeSystem;

  init(localModel: GLocalModel, soldierID: number): void {
    this.localModel = localModel;
    this.entry = sSoldierConfig.getEntry(soldierID)!;
    this._attributeSystem = this.makeSystem();
  }

  get active(): boolean {
    return this.getCardLevel() > 0;
  }

  get skin(): WornSkin | undefined {
    return this.localModel.findModule(SkinOwner)?.getActiveSkinBySoldierID(this.entry.id);
  }

  get icon(): string {
    return this.skin?.entry.icon ?? this.iconWithoutSkin;
  }

  get iconWithoutSkin(): string {
    return this.card?.entry.icon ?? this.entry.icon ?? '';
  }

  get bigIcon(): string {
    return this.skin?.entry.bigIcon ?? this.card?.entry.bigIcon ?? '';
  }

  get avatar(): number {
    return this.skin?.entry.avatar ?? this.entry.avatar;
  }

  getLevel(): number {
    return this.card ? this.card.getLevel() : 1;
  }

  /** The level in tower battles, where buffs add stars. */
  getPataLevel(): number {
    return this._attributeSystem.getValue('pataAddStar') + this.getLevel();
  }

  isFullLevel(): boolean {
    return !!this.card?.isLevelFull();
  }

  isPataFullLevel(): boolean {
    return !!this.card?.isLevelFullWithLevel(this.getPataLevel());
  }

  /** Attributes of the player's soldier at this level. */
  getPlayerSoldierLevelAttributeSystem(level: number): AttributeSystem {
    return this.addCardValues(this._attributeSystem.clone(), level);
  }

  /** Attributes of an enemy soldier at this level, without the player's bonuses. */
  getEnemySoldierLevelAttributeSystem(level: number): AttributeSystem {
    return this.addCardValues(this.makeSystem(), level);
  }

  /**
   * The attributes that the player sees: at the current level, without the bonuses of buildings and of the dungeon of
   * time.
   */
  getSoldierFullAttributeSystem(): AttributeSystem {
    const system = this.getPlayerSoldierLevelAttributeSystem(this.getLevel() || 1);
    const player = this.localModel.getModule(PlayerAttributes).attributeSystem;
    applySoldierPercents(system, player, this.card?.entry.type);
    this.addTalents(system);
    return system;
  }

  addTalents(system: AttributeSystem): void {
    const talents = this.entry.id === GameDefine.towerHero && this.localModel.getModule(TalentOwner);
    if (!talents) return;
    const slot = system.getSlot('talent');
    slot.addPosValue('maxHP', 'add', talents.getMaxHPAdd());
    slot.addPosValue('attack', 'add', talents.getAttackAdd());
  }

  private getCardLevel(): number {
    return this.card?.getLevel() ?? 0;
  }

  private makeSystem(): AttributeSystem {
    const system = new AttributeSystem();
    system.init(sSoldierAttributeConfig);
    const slot = system.getSlot('init');
    slot.setPosValue('attackInterval', 'init', this.entry.attackInterval);
    slot.setPosValue('moveSpeed', 'init', this.entry.moveSpeed);
    return system;
  }

  private addCardValues(system: AttributeSystem, level: number): AttributeSystem {
    if (level <= 0 || !this.card) return system;
    const { attributeType1, attributePos1, attributeType2, attributePos2 } = this.card.entry;
    const slot = system.getSlot('card');
    slot.addPosValue(attributeType1, attributePos1 as AttributePos, this.card.getLevelAttributeValue1(level));
    if (attributeType2) {
      slot.addPosValue(
        attributeType2,
        attributePos2 as AttributePos,
        this.card.getLevelAttributeValue2(level),
      );
    }
    return system;
  }
}

/**
 * All soldier kinds. Must start before the cards, because it sets `isSoldierCard`. Otherwise the hit points and the
 * attack of a soldier's card would count twice.
 */
export class LocalSoldierPackage extends LocalModule {
  /** By soldier id, in ascending order. */
  _soldierDic = new Map<number, LocalSoldier>();

  override load(): void {
    this._soldierDic.clear();
    for (const { id } of Object.values(sSoldierConfig.config)) {
      const soldier = new LocalSoldier();
      soldier.init(this.localModel, id);
      this._soldierDic.set(id, soldier);
    }
  }

  override start(): void {
    const cards = this.localModel.getModule(CardOwner);
    for (const soldier of this._soldierDic.values()) {
      const card = cards?.getCard(soldier.entry.cardID);
      if (!card) continue;
      card.isSoldierCard = true;
      card.soldier = soldier;
      soldier.card = card;
    }
  }

  override stop(): void {
    this._soldierDic.clear();
  }

  getSoldier(soldierID: number): LocalSoldier | undefined {
    return this._soldierDic.get(soldierID);
  }

  getSoldierByCard(cardID: number): LocalSoldier | undefined {
    return this.filter((soldier) => soldier.card?.entry.id === cardID)[0];
  }

  /** The soldiers that the player takes into battle. */
  getSoldierArrayEquiped(): LocalSoldier[] {
    return this.filter((soldier) => soldier.active && !!soldier.card?.record.equiped);
  }

  getActiveSoldierArray(): LocalSoldier[] {
    return this.filter((soldier) => soldier.active);
  }

  getSoldierActiveCount(): number {
    return this.getActiveSoldierArray().length;
  }

  getSoldierArrayByAge(age: number): LocalSoldier[] {
    return this.filter((soldier) => soldier.card?.entry.unlockAge === age);
  }

  private filter(matches: (soldier: LocalSoldier) => boolean): LocalSoldier[] {
    return [...this._soldierDic.values()].filter(matches);
  }
}

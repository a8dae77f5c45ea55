/*
 * Turns a bare node into a soldier with a team, attributes, hit points and skills. Every init
 * method follows the same path: _beforeInit adds the components and picks the soldier and avatar,
 * then the method chooses the skin and the attribute values, and _afterInit derives the hit points
 * and skills from them. The methods differ in where the values come from: a level, the player's
 * own soldier, that soldier at reduced strength, or a ready list.
 */
import { AttributeSystem, eAttributeValueType } from '../../army/attribute_system';
import { LocalSoldierPackage } from '../../army/local_soldier';
import { sAvatarConfig } from '../../data/avatar_config';
import { sSoldierAttributeConfig } from '../../data/soldier_attribute_config';
import { type SoldierSkinRow, sSoldierSkinConfig } from '../../data/soldier_skin_config';
import { sGGame } from '../../framework/g_game';
import { sGLog } from '../../framework/g_log';
import { sClientConfig } from '../../platform/client_config';
import { sGNode } from '../../ui/g_node';
import { i18n } from '../../ui/i18n';
import type { BattleField } from '../battle_field';
import { enumTeam, enumUnitType } from '../battle_type';
import type { LocalBattleMode } from '../local_battle_mode';
import { Unit } from '../unit/unit';
import { UnitAttribute } from '../unit/unit_attribute';
import { UnitHealth } from '../unit/unit_health';
import { UnitSkillBuffPackage } from '../unit/unit_skill_buff_package';
import { UnitSkillPackage } from '../unit/unit_skill_package';
import { SoldierFigure } from './soldier_figure';
import { scaleStrength, valuesByLevel, valuesOfOwn } from './soldier_values';

/** For soldiers without a card, which have no hit points in the table. */
const defaultMaxHP = 10000;

/** Initializes a soldier. Call one of the `init…` methods before the node is added to the scene. */
export abstract class SoldierRecruit extends SoldierFigure {
  /**
   * Null without a skin, as for enemies made by initByLevel. It must be set before _afterInit,
   * which takes skills from it.
   */
  skinEntry: SoldierSkinRow | null = null;
  isBuy = false;
  /** Ids of the skills that he uses automatically. */
  protected ownSkills: number[] = [];

  /** Use this instead of `soldier.icon`, which shows the player's skin also for enemies. */
  get icon(): string {
    return this.skinEntry?.icon ?? this.soldier.iconWithoutSkin;
  }

  initByLevel(
    unitID: number,
    soldierID: number,
    team: enumTeam,
    battleManager: BattleField | null,
    level: number,
    percent = 0,
  ): void {
    this._beforeInit(unitID, soldierID, team, battleManager);
    this.extraPercent = percent;
    if (team === enumTeam.player) this.wearOwnSkin();
    // The mode is read through the unit, so this works only after _beforeInit.
    this._afterInit(valuesByLevel(this.soldier, team, this.mode, level, percent));
  }

  initByBuy(unitID: number, soldierID: number, team: enumTeam, battleManager: BattleField | null): void {
    this._beforeInit(unitID, soldierID, team, battleManager);
    this.isBuy = true;
    // Unlike initByLevel, this doesn't ask for the team: a bought soldier has the player's skin
    // and values on either side. The same holds for initBySummon.
    this.wearOwnSkin();
    this._afterInit(valuesOfOwn(this.soldier, this.mode));
  }

  initBySummon(
    unitID: number,
    soldierID: number,
    team: enumTeam,
    battleManager: BattleField | null,
    percent = 100,
  ): void {
    this._beforeInit(unitID, soldierID, team, battleManager);
    this.wearOwnSkin();
    const values = valuesOfOwn(this.soldier, this.mode);
    // Changes the values in place. With 50 percent, a soldier of 180 hit points starts with 90;
    // the default of 100 means full strength.
    scaleStrength(values, percent);
    this._afterInit(values);
  }

  initByAttr(
    unitID: number,
    soldierID: number,
    team: enumTeam,
    battleManager: BattleField | null,
    skinID: number,
    attr: { array: { key: string; value: number }[] },
  ): void {
    this._beforeInit(unitID, soldierID, team, battleManager);
    // The skin comes from the caller, not from the player's own soldier. An unknown id gives null,
    // and the avatar chosen by _beforeInit stays.
    this.skinEntry = sSoldierSkinConfig.getEntry(skinID) ?? null;
    if (this.skinEntry) this.avatarEntry = sAvatarConfig.getEntry(this.skinEntry.avatar)!;
    // The values are taken from the list as they are; neither a level nor the mode has a part in
    // them.
    const values = new AttributeSystem();
    values.init(sSoldierAttributeConfig);
    values.fromArray(attr.array);
    this._afterInit(values);
  }

  /** Undefined for a soldier that is only displayed. */
  private get mode(): LocalBattleMode | undefined {
    return this.unit.battleManager?.mode;
  }

  private _beforeInit(
    unitID: number,
    soldierID: number,
    team: enumTeam,
    battleManager: BattleField | null,
  ): void {
    const { node } = this;
    const soldier = sGGame.localModel.getModule(LocalSoldierPackage).getSoldier(soldierID)!;
    this.soldier = soldier;
    this.unit = sGNode.addUniqueComponent(node, Unit);
    this.unitHealth = sGNode.addUniqueComponent(node, UnitHealth);
    this.unitAttribute = sGNode.addUniqueComponent(node, UnitAttribute);
    this.unitSkillPackage = sGNode.addUniqueComponent(node, UnitSkillPackage);
    this.unitBuffPackage = sGNode.addUniqueComponent(node, UnitSkillBuffPackage);
    // The unit gets its team and battle here, which mode, the figure and the log rely on later.
    this.unit.init(unitID, enumUnitType.soldier, team, battleManager);
    const { entry } = soldier;
    // soldier.avatar is used for the player's team only; other soldiers get the avatar from the
    // table, so the player's choice doesn't show on enemies.
    this.avatarEntry = sAvatarConfig.getEntry(team === enumTeam.player ? soldier.avatar : entry.avatar)!;
  }

  private wearOwnSkin(): void {
    // Without a skin the id is undefined, no row is found and the result is null.
    this.skinEntry = sSoldierSkinConfig.getEntry(this.soldier.skin?.entry.id) ?? null;
  }

  private _afterInit(values: AttributeSystem): void {
    const { soldier, unitHealth, skinEntry } = this;
    // The order counts from here on: readMaxHP reads these attributes, and the hit points are then
    // filled up to the maximum it sets.
    this.unitAttribute.attributeSystem = values;
    this.readMaxHP();
    unitHealth.hp = unitHealth.maxHP;
    // The soldier's own skill comes first, then those of the skin: 5 with a skin of 7 and 8 gives
    // 5, 7, 8. The filter drops the entry of a soldier without a skill, so the list can be empty.
    this.ownSkills = [soldier.entry.skillID, ...(skinEntry?.skillID ?? [])].filter((id) => id !== undefined);
    for (const id of this.ownSkills) this.unitSkillPackage.addSkill(id);
    // Everything below only writes to the log. Soldiers without a card are left out, as their name
    // is read from it.
    if (!sClientConfig.config.devMode || !soldier.card) return;
    sGLog.info('----------');
    sGLog.info(`soldier(${soldier.entry.id}:${i18n.t(soldier.card.entry.name)})team(${this.unit.teamID})`);
    for (const id of ['maxHP', 'attack', 'attackInterval', 'moveSpeed']) {
      sGLog.info(this._attributeToString(id));
    }
    sGLog.info('----------');
  }

  private _attributeToString(id: string): string {
    const { init, add, percent, total } = eAttributeValueType;
    const [i, a, p, t] = [init, add, percent, total].map((type) =>
      this.unitAttribute.attributeSystem.getValue(id, type),
    );
    // Shows how the total comes about, for example (100+20)*150/100=180.
    return `${id}: (${i}+${a})*${p}/100=${t}`;
  }

  /** Updates `maxHP` from his attributes. */
  protected readMaxHP(): void {
    // The || also replaces a maximum of 0, so a soldier never starts with no hit points for lack
    // of a table value. Only the maximum changes here; the caller has to fill up hp.
    this.unitHealth.maxHP = this.unitAttribute.attributeSystem.getValue('maxHP') || defaultMaxHP;
  }
}

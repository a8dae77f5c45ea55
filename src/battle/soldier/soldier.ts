import { AttributeSystem, eAttributeValueType } from '../../army/attribute_system';
import { LocalSoldierPackage } from '../../army/local_soldier';
import { sAudioConfig } from '../../data/audio_config';
import { sAvatarConfig } from '../../data/avatar_config';
import { sSoldierAttributeConfig } from '../../data/soldier_attribute_config';
import { sSoldierSkillConfig } from '../../data/soldier_skill_config';
import { type SoldierSkinRow, sSoldierSkinConfig } from '../../data/soldier_skin_config';
import type { Animation } from '../../engine/components/animation';
import type { Label } from '../../engine/components/label';
import type { Figure, FigureTrackEntry } from '../../engine/figure/figure';
import { sGGame } from '../../framework/g_game';
import { sGLog } from '../../framework/g_log';
import { sGNumber } from '../../framework/g_number';
import { sClientConfig } from '../../platform/client_config';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { i18n } from '../../ui/i18n';
import type { BattleField } from '../battle_field';
import { enumBattleType, enumTeam, enumUnitType } from '../battle_type';
import { sLocalBattleEvent } from '../local_battle_event';
import { Fighter } from '../unit/fighter';
import { Unit } from '../unit/unit';
import { UnitAttribute } from '../unit/unit_attribute';
import type { eUnitHurtType } from '../unit/unit_event';
import { UnitHealth } from '../unit/unit_health';
import { eFlagType, UnitSkillBuffPackage } from '../unit/unit_skill_buff_package';
import { eUseSkillError, UnitSkillPackage } from '../unit/unit_skill_package';
import { dealBlow, takeBlow } from './soldier_blow';
import { shoot } from './soldier_shot';
import {
  animationNameDic,
  enumAnimationState,
  enumSoldierAttackState,
  enumSoldierMoveState,
} from './soldier_state';
import { applyBattleBuff, scaleStrength, valuesByLevel, valuesOfOwn } from './soldier_values';

/** The beast of the new year walks up to its enemies and lets itself be beaten. */
const nianBeast = 900001;
/** For soldiers without a card, who have no hit points of their own. */
const defaultMaxHP = 10000;
/** Seconds between two hit points that a soldier recovers. */
const recoverInterval = 0.025;

/** Legs and falls play on the first track, blows over them on the second. */
const body = 0;
const arms = 1;

const { idle, waitAttack, melee, range } = enumSoldierAttackState;

/** One soldier on the lane. The field moves him; his figure's time line says when a blow lands. */
export class Soldier extends Fighter {
  unitSpine!: Figure;
  /** Played when an enemy falls; its parent is hidden until then. */
  dropGoldAnim: Animation | null = null;
  dropGoldLabel: Label | null = null;

  skinEntry: SoldierSkinRow | null = null;
  attackState = idle;
  moveState = enumSoldierMoveState.idle;
  /** The unit at which the present blow is aimed. */
  targetUnitID = 0;
  spineLoaded = false;
  /** The soldier's own clock. */
  updatePassTime = 0;
  lastAttackPassTime = 0;
  attackPassTime = 0;
  spineTimeScale = 1;
  autoRecoverSeconds = 0;
  autoRecoverTriggerPassTime = 0;
  isBuy = false;

  /** Skills that he may use by himself. */
  private ownSkills: number[] = [];
  private halfWidth = 0;
  /** Values that count in every moment, as of a revision of all attributes. */
  private readonly pace = { revision: -1, attackInterval: 0, moveSpeed: 0 };
  /** A blow is under way, whatever has become of him meanwhile. */
  private striking = false;

  get icon(): string {
    return this.skinEntry?.icon ?? this.soldier.icon;
  }

  // --- beginnings -------------------------------------------------------------------------------------------

  initByLevel(
    unitID: number,
    soldierID: number,
    team: enumTeam,
    battleManager: BattleField | null,
    level: number,
    percent = 0,
  ): void {
    this._beforeInit(unitID, soldierID, team, battleManager);
    if (team === enumTeam.player) this.wearOwnSkin();
    this._afterInit(valuesByLevel(this.soldier, team, this.mode, level, percent));
  }

  initByBuy(unitID: number, soldierID: number, team: enumTeam, battleManager: BattleField | null): void {
    this._beforeInit(unitID, soldierID, team, battleManager);
    this.isBuy = true;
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
    this.skinEntry = sSoldierSkinConfig.getEntry(skinID) ?? null;
    if (this.skinEntry) this.avatarEntry = sAvatarConfig.getEntry(this.skinEntry.avatar)!;
    const values = new AttributeSystem();
    values.init(sSoldierAttributeConfig);
    values.fromArray(attr.array);
    this._afterInit(values);
  }

  private get mode(): enumBattleType {
    return this.unit.battleManager?.battleModeType ?? enumBattleType.invalid;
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
    this.unit.init(unitID, enumUnitType.soldier, team, battleManager);
    const { entry } = soldier;
    this.avatarEntry = sAvatarConfig.getEntry(team === enumTeam.player ? soldier.avatar : entry.avatar)!;
    this.halfWidth = entry.bodyWidth / 2;
    for (const id of [entry.skillID, ...(soldier.skin?.entry.skillID ?? [])]) {
      if (id) this.unitSkillPackage.addSkill(id);
    }
  }

  private wearOwnSkin(): void {
    this.skinEntry = sSoldierSkinConfig.getEntry(this.soldier.skin?.entry.id) ?? null;
  }

  private _afterInit(values: AttributeSystem): void {
    const { soldier, unitHealth, skinEntry } = this;
    this.unitAttribute.attributeSystem = values;
    unitHealth.maxHP = values.getValue('maxHP') || defaultMaxHP;
    unitHealth.hp = unitHealth.maxHP;
    this.ownSkills = [soldier.entry.skillID, ...(skinEntry?.skillID ?? [])].filter((id) => id !== undefined);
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
    return `${id}: (${i}+${a})*${p}/100=${t}`;
  }

  // --- figure -----------------------------------------------------------------------------------------------

  override onEnable(): void {
    const gold = this.dropGoldAnim?.node.parent;
    if (gold) gold.opacity = 0;
    this.setSpine();
    sGGame.on(sLocalBattleEvent.battleTimeScaleChanged, this.resetSpineScale, this);
    sGGame.on(sLocalBattleEvent.buffChanged, this.renewBattleBuff, this);
  }

  override onDisable(): void {
    this.spineLoaded = false;
    sGNode.targetOff(this);
    sGGame.targetOff(this);
  }

  setSpine(): void {
    const { unitSpine, avatarEntry } = this;
    this.spineLoaded = false;
    sGNode.setSpine(
      unitSpine,
      avatarEntry.spine,
      undefined,
      undefined,
      (loaded) => {
        if (loaded) this.prepareFigure(loaded);
        else sGLog.error('spine is missing', avatarEntry.spine);
      },
      this,
    );
  }

  private prepareFigure(figure: Figure): void {
    figure.setEventListener((_entry, event) => {
      if (event.name === 'hit') this.hit();
    });
    figure.setCompleteListener((entry) => this.finishBlow(entry));
    const mirrored = figure.node.parent;
    if (mirrored) mirrored.scaleX = Math.abs(mirrored.scaleX) * (this.isFaceRight() ? 1 : -1);
    figure.setMix('attack', 'idle', 0.2);
    this.spineLoaded = true;
    this.resetSpineScale();
    this.play(enumAnimationState.idle);
  }

  /** Whether the figure is shown as it was drawn. */
  isFaceRight(): boolean {
    return (this.unit.teamID === enumTeam.player) === this.avatarEntry.spineFaceRight;
  }

  resetSpineScale(): void {
    if (!this.spineLoaded) return;
    const battleTimeScale = this.unit.battleManager?.localBattle.battleTimeScale ?? 1;
    this.unitSpine.timeScale = battleTimeScale * this.spineTimeScale;
  }

  private play(state: enumAnimationState): void {
    this.unitSpine.setAnimation(body, animationNameDic[state], true);
  }

  // --- attack -----------------------------------------------------------------------------------------------

  /** `target` is the nearest unit that he may attack. */
  updateAttack(target: Unit, dt: number): void {
    this.updatePassTime += dt;
    this.followAttributes();
    if (this.unitBuffPackage.hasFlag(eFlagType.cantAction)) {
      this.attackState = idle;
      return;
    }
    const { entry } = this.soldier;
    const widths = this.halfWidth + (target.fighter ? target.fighter.soldier.entry.bodyWidth / 2 : 0);
    const distance = Math.abs(target.node.x - this.node.x);
    const meleeReach = entry.meleeAttackDistance > 0 ? entry.meleeAttackDistance + widths : 0;
    const rangeReach = entry.rangeAttackDistance > 0 ? entry.rangeAttackDistance + widths : 0;
    if (entry.id === nianBeast && (distance < meleeReach || distance < rangeReach)) {
      this.attackState = waitAttack;
      return;
    }
    if (this.attackState === melee || this.attackState === range || !this.spineLoaded) return;
    this.attackPassTime = this.updatePassTime - this.lastAttackPassTime;
    this.targetUnitID = 0;
    if (distance < (rangeReach || meleeReach)) this.engage(target, rangeReach ? range : melee);
    else this.attackState = idle;
  }

  /** Strikes as often as he can, and uses his skills. */
  private engage(target: Unit, kind: typeof melee | typeof range): void {
    const ready = this.attackPassTime > this.pace.attackInterval;
    if (ready) this.unitSpine.setAnimation(arms, animationNameDic[enumAnimationState.melee]);
    if (this.tryUseSkill()) {
      const gesture = sSoldierSkillConfig.getEntry(this.soldier.entry.skillID)?.skillAnimation;
      if (gesture) this.unitSpine.setAnimation(arms, gesture);
    }
    this.attackState = ready ? kind : waitAttack;
    if (!ready) return;
    this.targetUnitID = target.unitID;
    this.lastAttackPassTime = this.updatePassTime;
    this.striking = true;
  }

  private finishBlow(entry: FigureTrackEntry): void {
    if (entry.trackIndex !== arms) return;
    if (this.striking) {
      this.striking = false;
      this.attackState = waitAttack;
      this.attackPassTime = 0;
    }
    this.unitSpine.clearTrack(arms);
  }

  /** The moment of the blow. It is lost when another enemy has come nearer, or the target is gone. */
  private hit(): void {
    const target = this.unit.battleManager?.getNearestHostileUnit(this, this.unit.teamID);
    if (!target || target.unitID !== this.targetUnitID) return;
    const damage = this._getAttack();
    if (this.attackState === range && this.soldier.entry.bullet)
      shoot(this, target, damage, this.isFaceRight());
    else this.unit.onAttackDamage(target, damage);
    const { hitSound, rangeHitSound } = this.avatarEntry;
    if (this.attackState === melee) sGAudio.playEffect(sAudioConfig.getEntry(hitSound));
    if (this.attackState === range) sGAudio.playEffect(sAudioConfig.getEntry(rangeHitSound));
  }

  /** Uses every skill that is ready; true when there was one. */
  tryUseSkill(): boolean {
    let used = false;
    for (const id of this.ownSkills) {
      if (this.unitSkillPackage.checkUseSkill(id) !== eUseSkillError.ok) continue;
      this.unitSkillPackage.useSkill(id);
      used = true;
    }
    return used;
  }

  onAttackDamage(target: Unit, damage: number): void {
    dealBlow(this, target, damage);
  }

  onHurt(source: Unit | null, damage: number, hurtType: eUnitHurtType): void {
    this.tryUseSkill();
    takeBlow(this, source, damage, hurtType);
  }

  private _getAttack(): number {
    return Math.floor(this.unitAttribute.attributeSystem.getValue('attack'));
  }

  private followAttributes(): void {
    const { attributeSystem } = this.unitAttribute;
    const { pace } = this;
    if (pace.revision === attributeSystem.revision) return;
    pace.attackInterval = attributeSystem.getValue('attackInterval');
    pace.moveSpeed = Math.abs(attributeSystem.getValue('moveSpeed'));
    this.spineTimeScale = attributeSystem.getValue('spineScale') / 100;
    pace.revision = attributeSystem.revision;
    this.resetSpineScale();
  }

  // --- movement ---------------------------------------------------------------------------------------------

  /** He walks on as the last update left him: who has just found an enemy takes one more step. */
  updateMove(_target: unknown, dt: number): void {
    if (!this.spineLoaded) return;
    const { stand, move } = enumSoldierMoveState;
    const wanted = this.attackState === idle && this.canMove() ? move : stand;
    if (this.moveState === move) this.node.x += dt * this._getMoveSpeed();
    if (this.moveState === wanted) return;
    this.moveState = wanted;
    this.play(wanted === move ? enumAnimationState.move : enumAnimationState.idle);
  }

  get isWalking(): boolean {
    return this.moveState === enumSoldierMoveState.move;
  }

  private canMove(): boolean {
    const buffs = this.unitBuffPackage;
    return !buffs.hasFlag(eFlagType.cantAction) && !buffs.hasFlag(eFlagType.cantMove);
  }

  private _getMoveSpeed(): number {
    if (!this.canMove()) return 0;
    const { moveSpeed } = this.pace;
    return this.unit.teamID === enumTeam.player ? moveSpeed : -moveSpeed;
  }

  // --- hit points -------------------------------------------------------------------------------------------

  updateAutoRecover(dt: number): void {
    if (!this.autoRecoverSeconds) return;
    this.autoRecoverSeconds = Math.max(0, this.autoRecoverSeconds - dt);
    if (!this.autoRecoverSeconds) return;
    this.autoRecoverTriggerPassTime += dt;
    if (this.autoRecoverTriggerPassTime <= recoverInterval) return;
    this.autoRecoverTriggerPassTime = 0;
    if (this.unitHealth.hp < this.unitAttribute.attributeSystem.getValue('maxHP')) this.unitHealth.hp++;
  }

  /** A picked buff strengthens and heals everybody. */
  private renewBattleBuff(): void {
    const { attributeSystem } = this.unitAttribute;
    applyBattleBuff(attributeSystem);
    this.unitHealth.maxHP = attributeSystem.getValue('maxHP');
    this.unitHealth.onHeal(null, this.unitHealth.maxHP);
  }

  /** Falls, and is gone when he lies. */
  destorySelf(): void {
    const { dropGoldAnim, dropGoldLabel, unitSpine, node } = this;
    if (dropGoldLabel) dropGoldLabel.text = sGNumber.toHuman(this.soldier.entry.dropGold);
    if (dropGoldAnim && this.unit.teamID === enumTeam.enemy) {
      if (dropGoldAnim.node.parent) dropGoldAnim.node.parent.opacity = 255;
      dropGoldAnim.play();
    }
    if (!this.spineLoaded) {
      sGNode.destoryNode(node);
      return;
    }
    unitSpine.clearTrack(arms);
    unitSpine.setCompleteListener(() => sGNode.destoryNode(node));
    unitSpine.setAnimation(body, animationNameDic[enumAnimationState.die]);
    sGAudio.playEffect(sAudioConfig.getEntry(this.avatarEntry.dieSound));
  }
}

import { sAudioConfig } from '../../data/audio_config';
import { sSoldierSkillConfig } from '../../data/soldier_skill_config';
import type { FigureTrackEntry } from '../../engine/figure/figure';
import { sGGame } from '../../framework/g_game';
import { sGAudio } from '../../ui/g_audio';
import { enumTeam } from '../battle_type';
import { sLocalBattleEvent } from '../local_battle_event';
import { attack } from '../unit/damage';
import { eFlagType } from '../unit/flag_type';
import type { Unit } from '../unit/unit';
import { eUseSkillError } from '../unit/unit_skill_package';
import { arms } from './soldier_figure';
import { SoldierRecruit } from './soldier_recruit';
import { shoot } from './soldier_shot';
import {
  animationNameDic,
  enumAnimationState,
  enumSoldierAttackState,
  enumSoldierMoveState,
} from './soldier_state';
import { applyBattleBuff } from './soldier_values';

/** Seconds between two hit points that a soldier recovers. */
const recoverInterval = 0.025;

const { idle, waitAttack, melee, range } = enumSoldierAttackState;

/** A soldier on the lane. The battle field calls his update methods. */
export class Soldier extends SoldierRecruit {
  attackState = idle;
  moveState = enumSoldierMoveState.idle;
  /** Id of the unit that he attacks now. 0 without an attack. */
  targetUnitID = 0;
  /** Battle seconds since he appeared. */
  updatePassTime = 0;
  lastAttackPassTime = 0;
  attackPassTime = 0;
  autoRecoverSeconds = 0;
  autoRecoverTriggerPassTime = 0;

  /** Cached attributes. Outdated when `revision` differs from that of the attribute system. */
  private readonly pace = { revision: -1, attackInterval: 0, moveSpeed: 0 };
  /** True from the start of an attack until its animation ends, even if `attackState` changes before that. */
  private isAttacking = false;

  override onEnable(): void {
    super.onEnable();
    sGGame.on(sLocalBattleEvent.buffChanged, this.renewBattleBuff, this);
  }

  // --- attack -----------------------------------------------------------------------------------------------

  /** `target` is the nearest hostile soldier ahead that he can attack, or the hostile base if there is none. */
  updateAttack(target: Unit, dt: number): void {
    this.updatePassTime += dt;
    this.followAttributes();
    if (this.unitBuffPackage.hasFlag(eFlagType.cantAction)) {
      this.attackState = idle;
      return;
    }
    const { entry } = this.soldier;
    const widths = (entry.bodyWidth + (target.fighter?.soldier.entry.bodyWidth ?? 0)) / 2;
    const distance = Math.abs(target.node.x - this.node.x);
    const meleeReach = entry.meleeAttackDistance > 0 ? entry.meleeAttackDistance + widths : 0;
    const rangeReach = entry.rangeAttackDistance > 0 ? entry.rangeAttackDistance + widths : 0;
    if (entry.endures && (distance < meleeReach || distance < rangeReach)) {
      this.attackState = waitAttack;
      return;
    }
    if (this.attackState === melee || this.attackState === range || !this.spineLoaded) return;
    this.attackPassTime = this.updatePassTime - this.lastAttackPassTime;
    this.targetUnitID = 0;
    if (distance < (rangeReach || meleeReach)) this.engage(target, rangeReach ? range : melee);
    else this.attackState = idle;
  }

  /** Attacks as soon as the attack interval has passed, and uses his skills. */
  private engage(target: Unit, kind: typeof melee | typeof range): void {
    const ready = this.attackPassTime > this.pace.attackInterval;
    if (ready) this.playAttack();
    if (this.tryUseSkill()) {
      const gesture = sSoldierSkillConfig.getEntry(this.soldier.entry.skillID)?.skillAnimation;
      if (gesture) this.unitSpine.setAnimation(arms, gesture);
    }
    this.attackState = ready ? kind : waitAttack;
    if (!ready) return;
    this.targetUnitID = target.unitID;
    this.lastAttackPassTime = this.updatePassTime;
    this.isAttacking = true;
  }

  /** Speeds up an animation that is longer than the attack interval, because the next attack waits for its end. */
  private playAttack(): void {
    const entry = this.unitSpine.setAnimation(arms, animationNameDic[enumAnimationState.melee]);
    if (!entry) return;
    const seconds = entry.animation.duration / this.spineTimeScale;
    entry.timeScale = Math.max(1, seconds / this.pace.attackInterval);
  }

  protected finishAttack(entry: FigureTrackEntry): void {
    if (entry.trackIndex !== arms) return;
    if (this.isAttacking) {
      this.isAttacking = false;
      this.attackState = waitAttack;
      this.attackPassTime = 0;
    }
    this.unitSpine.clearTrack(arms);
  }

  /** The moment of the attack's hit. It misses if the target is gone or another enemy is nearer now. */
  protected hit(): void {
    const target = this.unit.battleManager?.getNearestHostileUnit(this, this.unit.teamID);
    if (!target || target.unitID !== this.targetUnitID) return;
    const damage = this._getAttack();
    if (this.attackState === range && this.soldier.entry.bullet)
      shoot(this, target, damage, this.isFaceRight());
    else attack(this, target, damage);
    const { hitSound, rangeHitSound } = this.avatarEntry;
    if (this.attackState === melee) sGAudio.playEffect(sAudioConfig.getEntry(hitSound));
    if (this.attackState === range) sGAudio.playEffect(sAudioConfig.getEntry(rangeHitSound));
  }

  /** Uses every skill that is ready, but a heal only when a soldier is wounded. Returns true if a skill was used. */
  tryUseSkill(): boolean {
    const { unitSkillPackage: skills } = this;
    let used = false;
    for (const id of this.ownSkills) {
      if (skills.checkUseSkill(id) !== eUseSkillError.ok || skills.isHealInVain(id)) continue;
      skills.useSkill(id);
      used = true;
    }
    return used;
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

  /** Moves by the state of the previous update, so a soldier that has just found an enemy still takes one step. */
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

  /** Applies a newly chosen battle bonus and restores all hit points. */
  private renewBattleBuff(): void {
    applyBattleBuff(this.unitAttribute.attributeSystem);
    this.readMaxHP();
    this.unitHealth.onHeal(null, this.unitHealth.maxHP);
  }
}

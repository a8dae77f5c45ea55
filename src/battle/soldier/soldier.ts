import type { Animation } from '../../engine/components/animation';
import type { Label } from '../../engine/components/label';
import type { Figure } from '../../engine/figure/figure';
import type { BattleField } from '../battle_field';
import type { enumTeam } from '../battle_type';
import { Fighter } from '../unit/fighter';
import type { Unit } from '../unit/unit';
import type { eUnitHurtType } from '../unit/unit_event';
import { enumSoldierAttackState, enumSoldierMoveState } from './soldier_state';

/** One soldier on the lane. */
export class Soldier extends Fighter {
  unitSpine!: Figure;
  dropGoldAnim: Animation | null = null;
  dropGoldLabel: Label | null = null;
  attackState = enumSoldierAttackState.idle;
  moveState = enumSoldierMoveState.idle;
  autoRecoverSeconds = 0;
  isBuy = false;

  initByLevel(
    _unitID: number,
    _soldierID: number,
    _team: enumTeam,
    _battleManager: BattleField | null,
    _level: number,
    _percent = 0,
  ): void {}

  initByBuy(_unitID: number, _soldierID: number, _team: enumTeam, _battleManager: BattleField | null): void {}

  initBySummon(
    _unitID: number,
    _soldierID: number,
    _team: enumTeam,
    _battleManager: BattleField | null,
    _percent = 100,
  ): void {}

  initByAttr(
    _unitID: number,
    _soldierID: number,
    _team: enumTeam,
    _battleManager: BattleField | null,
    _skinID: number,
    _attr: { array: { key: string; value: number }[] },
  ): void {}

  updateAutoRecover(_dt: number): void {}
  updateAttack(_target: Unit, _dt: number): void {}
  updateMove(_target: unknown, _dt: number): void {}
  /** Falls, and is gone when it lies. */
  destorySelf(): void {}

  onAttackDamage(_target: Unit, _damage: number): void {}
  onHurt(_source: Unit | null, _damage: number, _hurtType: eUnitHurtType): void {}
}

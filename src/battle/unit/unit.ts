/*
 * Joins the components of one node, so that other code can treat soldiers and bases alike. Attacks
 * and damage go on to `attack` and `hurt`, heals and the question of death to the health
 * component. `init` sets the identity and the battle field that those functions read.
 */
import { Component } from '../../engine/component';
import type { BattleField } from '../battle_field';
import { enumTeam, enumUnitType } from '../battle_type';
import { attack, hurt } from './damage';
import { Fighter } from './fighter';
import { HitPoints } from './hit_points';
import { eUnitHurtType } from './unit_event';

/** A soldier or a base on the lane. */
export class Unit extends Component {
  unitID = 0;
  teamID = enumTeam.enemy;
  /** Null for soldiers outside a battle. */
  battleManager: BattleField | null = null;
  unitType = enumUnitType.invalid;
  /**
   * Undefined means not looked up yet, null means that there is none.
   */
  private own: Fighter | null | undefined;
  private hitPoints: HitPoints | null = null;

  init(unitID: number, unitType: enumUnitType, teamID: enumTeam, battleManager: BattleField | null): void {
    this.unitID = unitID;
    this.unitType = unitType;
    this.teamID = teamID;
    this.battleManager = battleManager;
  }

  /** The soldier on this node. Null for a base. */
  get fighter(): Fighter | null {
    // Null is kept as well, so this must not be read before the soldier component is on the node.
    if (this.own === undefined) this.own = this.getComponent(Fighter);
    return this.own;
  }

  get health(): HitPoints | null {
    // Unlike `fighter`, a missing component is looked up again at the next read.
    this.hitPoints ??= this.getComponent(HitPoints);
    return this.hitPoints;
  }

  onAttackDamage(target: Unit, damage: number): void {
    // Without a soldier there are no bonuses and no attack event, just one normal hit.
    if (this.fighter) attack(this.fighter, target, damage);
    else hurt(target, this, damage, eUnitHurtType.normal);
  }

  onHurt(source: Unit | null, damage: number, hurtType: eUnitHurtType): void {
    hurt(this, source, damage, hurtType);
  }

  onHeal(source: Unit | null, amount: number): void {
    this.health?.onHeal(source, amount);
  }

  isDead(): boolean {
    // A unit without a health component counts as dead.
    return this.health?.isDead() ?? true;
  }
}

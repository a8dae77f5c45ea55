import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import type { BattleField } from '../battle_field';
import { sBattleManagerEvent } from '../battle_manager_event';
import { enumTeam } from '../battle_type';
import type { Fighter } from '../unit/fighter';
import { eUnitHurtType, sUnitHealthEvent, type UnitDamageResult } from '../unit/unit_event';
import { standInRows } from './crowd';
import { SkillMarks } from './skill_marks';
import { SoldierFeel } from './soldier_feel';
import { Sparks } from './sparks';

/** Kinds of blows that shake a body. */
const blows = new Set([
  eUnitHurtType.normal,
  eUnitHurtType.critical,
  eUnitHurtType.extra,
  eUnitHurtType.splash,
  eUnitHurtType.oneHitKill,
]);
const heaviest = new Set([eUnitHurtType.critical, eUnitHurtType.oneHitKill]);
/** A blow that takes this part of all hit points is as heavy as can be. */
const heavyPart = 0.35;

/** Lets everybody on the lane feel the blows that land. Stands on the battle field, when somebody looks. */
export class BattleFeel extends Component {
  field!: BattleField;
  private sparks!: Sparks;
  private marks!: SkillMarks;

  override onLoad(): void {
    this.sparks = new Sparks(this.field.unitRoot);
    this.marks = new SkillMarks(this.field);
    this.schedule(() => {
      standInRows(this.field.playerSoldierDic.values());
      standInRows(this.field.enemySoldierDic.values());
    }, 0.2);
  }

  override onEnable(): void {
    sGGame.on(sUnitHealthEvent.damageResult, this.feel, this);
    sGGame.on(sBattleManagerEvent.skillStrike, this.marks.leave, this);
    sGGame.on(
      sBattleManagerEvent.destroySoldier,
      (fighter: Fighter) => fighter.getComponent(SoldierFeel)?.fall(),
      this,
    );
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private feel({ unitID, damage, hurtType }: UnitDamageResult): void {
    const fighter = this.field.getUnit(unitID)?.fighter;
    if (!fighter || !damage || !blows.has(hurtType)) return;
    const weight = heaviest.has(hurtType) ? 1 : Math.min(1, damage / fighter.unitHealth.maxHP / heavyPart);
    fighter.getComponent(SoldierFeel)?.suffer(weight);
    this.spark(fighter, weight, heaviest.has(hurtType) ? 'critical' : 'hit');
  }

  private spark({ node, unit, avatarEntry }: Fighter, weight: number, look: 'hit' | 'critical'): void {
    const toward = unit.teamID === enumTeam.player ? 1 : -1;
    const [x, y] = avatarEntry.hitOffset;
    const size = 0.55 + 0.6 * weight;
    this.sparks.fly(node.x + toward * (x + 14), node.y + y, -toward * size, node.zIndex + 1, look);
  }
}

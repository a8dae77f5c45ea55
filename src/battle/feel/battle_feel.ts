/*
 * Turns damage and death events of the battle into visual reactions. A damage result is traced
 * from the unit's id to its fighter and then to the SoldierFeel on it, which shows the hit, and
 * sparks are added at the drawn figure. Skill marks and the spacing of the crowd run beside this.
 * Sparks and marks are created on loading, before the listeners that need them are added.
 */
import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import type { BattleField } from '../battle_field';
import { sBattleManagerEvent } from '../battle_manager_event';
import type { Fighter } from '../unit/fighter';
import { eUnitHurtType, sUnitHealthEvent, type UnitDamageResult } from '../unit/unit_event';
import { standApart } from './crowd';
import { SkillMarks } from './skill_marks';
import { SoldierFeel } from './soldier_feel';
import { Sparks } from './sparks';

/** Kinds of damage that make a soldier move back. */
const hits = new Set([
  eUnitHurtType.normal,
  eUnitHurtType.critical,
  eUnitHurtType.extra,
  eUnitHurtType.splash,
  eUnitHurtType.oneHitKill,
]);
const heaviest = new Set([eUnitHurtType.critical, eUnitHurtType.oneHitKill]);
/** Hits that take at least this fraction of the maximum hit points have the strongest visual effect. */
const heavyPart = 0.35;

/** Shows the effects of hits on soldiers. Only added to the battle field when the battle is visible. */
export class BattleFeel extends Component {
  field!: BattleField;
  private sparks!: Sparks;
  private marks!: SkillMarks;

  override onLoad(): void {
    this.sparks = new Sparks(this.field.unitRoot);
    this.marks = new SkillMarks(this.field);
    // The sides are handled separately, so only soldiers of the same side make room for each
    // other.
    this.schedule(() => {
      standApart(this.field.playerSoldierDic.values());
      standApart(this.field.enemySoldierDic.values());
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
    const feel = fighter?.getComponent(SoldierFeel);
    // Units without a SoldierFeel, results without damage and other kinds of damage show nothing.
    if (!feel || !damage || !hits.has(hurtType)) return;
    const { maxHP } = feel.fighter.unitHealth;
    // At 200 maximum hit points, 35 damage is a fraction of 0.175 and gives weight 0.5. From 70
    // damage on, the weight stays at 1.
    const weight = heaviest.has(hurtType) ? 1 : Math.min(1, damage / maxHP / heavyPart);
    feel.showHit(weight);
    this.spark(feel, weight, heaviest.has(hurtType) ? 'critical' : 'hit');
  }

  private spark({ fighter, look, way }: SoldierFeel, weight: number, kind: 'hit' | 'critical'): void {
    const { node, avatarEntry } = fighter;
    const [hitX, hitY] = avatarEntry.hitOffset;
    // A weight of 0.5 gives 0.85, and the full weight gives 1.15.
    const size = 0.55 + 0.6 * weight;
    // Adds the drawn offset, because a soldier in a crowd is shown beside its real position.
    const x = node.x + look.x + way * (hitX + 14);
    this.sparks.fly(x, node.y + look.y + hitY * look.scale, -way * size, node.zIndex + 1, kind);
  }
}

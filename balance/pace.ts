import { enumTeam } from '../src/battle/battle_type';
import { eUnitHurtType, sUnitHealthEvent, type UnitDamageResult } from '../src/battle/unit/unit_event';
import { screen } from '../src/engine/screen';
import { sGGame } from '../src/framework/g_game';
import type { BattlePlayer, Strategy } from '../tests/support/battle_player';

/** How much the player can do in a battle. Times are in battle seconds. */
export interface Pace {
  /** Part of the first seconds, 0 to 1, in which no soldier could be bought and no skill was ready. */
  idle: number;
  /** The longest time without anything to do in the whole battle, and its end. */
  longestWait: number;
  waitedUntil: number;
  /** Time when the first enemy was visible. */
  firstEnemy: number;
  /** Time of the first hit. */
  firstHit: number;
}

/** Number of first seconds that count for `idle`, and seconds between two checks. */
const [opening, interval] = [16, 0.2];

/** Measures the pace of one battle. */
export class PaceWatch {
  private looks = 0;
  private idleLooks = 0;
  private wait = 0;
  private longestWait = 0;
  private waitedUntil = 0;
  private passTime = 0;
  private firstEnemy = Infinity;
  private firstHit = Infinity;

  constructor(private readonly strategy: Strategy) {
    sGGame.on(sUnitHealthEvent.damageResult, this.onDamage, this);
  }

  /** Read this after the battle has ended. */
  get pace(): Pace {
    sGGame.targetOff(this);
    const { longestWait, waitedUntil, firstEnemy, firstHit } = this;
    return { idle: (this.idleLooks * interval) / opening, longestWait, waitedUntil, firstEnemy, firstHit };
  }

  /** Checks what the player can do, and then lets him act. */
  readonly act: Strategy = (battle) => {
    if (!battle.model.pauseBattle()) this.look(battle);
    this.strategy(battle);
  };

  private look(battle: BattlePlayer): void {
    this.passTime = battle.field.passTime;
    if (this.firstEnemy === Infinity && seesEnemy(battle)) this.firstEnemy = this.passTime;
    if (this.passTime < this.looks * interval) return;
    this.looks++;
    this.wait = hasSomethingToDo(battle) ? 0 : this.wait + interval;
    if (this.wait > this.longestWait) {
      this.longestWait = this.wait;
      this.waitedUntil = this.passTime;
    }
    if (this.wait && this.passTime < opening) this.idleLooks++;
  }

  private onDamage({ hurtType }: UnitDamageResult): void {
    if (hurtType === eUnitHurtType.heal) return;
    this.firstHit = this.passTime;
    sGGame.targetOff(this);
  }
}

function hasSomethingToDo({ model }: BattlePlayer): boolean {
  return (
    model.soldierArrayEquiped.some(({ entry }) => !model.checkBuySoldier(entry.id)) ||
    model.army.skills.some((skill) => !model.checkUseLocalSkill(skill))
  );
}

function seesEnemy({ field }: BattlePlayer): boolean {
  const { camera } = field.mapManager.mapCamera;
  const edge = camera.screenToWorld({ x: screen.visibleSize.width, y: 0 }).x;
  return field.getTeamSoldierArray(enumTeam.enemy).some(({ node }) => node.toWorld().x < edge);
}

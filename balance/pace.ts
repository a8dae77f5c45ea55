import { enumTeam } from '../src/battle/battle_type';
import { eUnitHurtType, sUnitHealthEvent, type UnitDamageResult } from '../src/battle/unit/unit_event';
import { screen } from '../src/engine/screen';
import { sGGame } from '../src/framework/g_game';
import type { BattlePlayer, Strategy } from '../tests/support/battle_player';

/** How a battle keeps the thumb busy, in battle seconds. */
export interface Pace {
  /** The share of the opening without anything to do: no soldier could be bought, and no skill was ready. */
  idle: number;
  /** The longest such wait of the whole battle, and when it ended. */
  longestWait: number;
  waitedUntil: number;
  /** Until the first enemy was seen. */
  sight: number;
  /** Until the first blow fell. */
  blow: number;
}

/** Seconds of the opening, and from one look to the next. */
const [opening, interval] = [16, 0.2];

/** Looks over the shoulder of somebody who fights one battle. */
export class PaceWatch {
  private looks = 0;
  private idleLooks = 0;
  private wait = 0;
  private longestWait = 0;
  private waitedUntil = 0;
  private passTime = 0;
  private sight = Infinity;
  private blow = Infinity;

  constructor(private readonly strategy: Strategy) {
    sGGame.on(sUnitHealthEvent.damageResult, this.hearBlow, this);
  }

  /** When the battle is over. */
  get pace(): Pace {
    sGGame.targetOff(this);
    const { longestWait, waitedUntil, sight, blow } = this;
    return { idle: (this.idleLooks * interval) / opening, longestWait, waitedUntil, sight, blow };
  }

  /** Sees what can be done, and then what the player does. */
  readonly act: Strategy = (battle) => {
    if (!battle.model.pauseBattle()) this.look(battle);
    this.strategy(battle);
  };

  private look(battle: BattlePlayer): void {
    this.passTime = battle.field.passTime;
    if (this.sight === Infinity && seesEnemy(battle)) this.sight = this.passTime;
    if (this.passTime < this.looks * interval) return;
    this.looks++;
    this.wait = hasSomethingToDo(battle) ? 0 : this.wait + interval;
    if (this.wait > this.longestWait) {
      this.longestWait = this.wait;
      this.waitedUntil = this.passTime;
    }
    if (this.wait && this.passTime < opening) this.idleLooks++;
  }

  private hearBlow({ hurtType }: UnitDamageResult): void {
    if (hurtType === eUnitHurtType.heal) return;
    this.blow = this.passTime;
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

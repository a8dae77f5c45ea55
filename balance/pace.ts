import { enumTeam } from '../src/battle/battle_type';
import { eUnitHurtType, sUnitHealthEvent, type UnitDamageResult } from '../src/battle/unit/unit_event';
import { screen } from '../src/engine/screen';
import { sGGame } from '../src/framework/g_game';
import type { BattlePlayer, Strategy } from '../tests/support/battle_player';

/** How a battle keeps the thumb busy, in battle seconds. */
export interface Pace {
  /** The share of the opening without anything to do: no soldier could be bought, and no skill was ready. */
  idle: number;
  /** The longest such wait of the whole battle. */
  longestWait: number;
  /** Until the first enemy was seen. */
  sight: number;
  /** Until the first blow fell. */
  blow: number;
}

/** Seconds of the opening, and from one look to the next. */
const [opening, interval] = [16, 0.2];

/** Looks over the shoulder of somebody who fights. */
export class PaceWatch {
  private looks = 0;
  private idleLooks = 0;
  private wait = 0;
  private longestWait = 0;
  private sight = Infinity;
  private blow = Infinity;

  constructor(
    private readonly battle: BattlePlayer,
    private readonly strategy: Strategy,
  ) {
    sGGame.on(sUnitHealthEvent.damageResult, this.hearBlow, this);
  }

  get pace(): Pace {
    const { longestWait, sight, blow } = this;
    return { idle: (this.idleLooks * interval) / opening, longestWait, sight, blow };
  }

  /** What the player does in a frame, and what he could do then. */
  readonly act = (): void => {
    this.strategy(this.battle);
    const { field, model } = this.battle;
    if (field.hasBattleResult || model.pauseBattle()) return;
    if (this.sight === Infinity && this.seesEnemy()) this.sight = field.passTime;
    if (field.passTime >= this.looks * interval) this.look();
  };

  private look(): void {
    this.looks++;
    this.wait = this.hasSomethingToDo() ? 0 : this.wait + interval;
    this.longestWait = Math.max(this.longestWait, this.wait);
    if (this.wait && this.battle.field.passTime < opening) this.idleLooks++;
  }

  private hasSomethingToDo(): boolean {
    const { model } = this.battle;
    return (
      model.soldierArrayEquiped.some(({ entry }) => !model.checkBuySoldier(entry.id)) ||
      model.army.skills.some((skill) => !model.checkUseLocalSkill(skill))
    );
  }

  private seesEnemy(): boolean {
    const { field } = this.battle;
    const { camera } = field.mapManager.mapCamera;
    const edge = camera.screenToWorld({ x: screen.visibleSize.width, y: 0 }).x;
    return field.getTeamSoldierArray(enumTeam.enemy).some(({ node }) => node.toWorld().x < edge);
  }

  private hearBlow({ hurtType }: UnitDamageResult): void {
    if (hurtType === eUnitHurtType.heal) return;
    this.blow = this.battle.field.passTime;
    sGGame.targetOff(this);
  }
}

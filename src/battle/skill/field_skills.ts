/*
 * Turns a skill id or a direct call into a running skill: `launch` shakes the camera, gets a node
 * from a layout or makes an empty one, puts the skill component on it and adds it to the units.
 * From there the component drives itself by battle updates and removes its node. Recovery is the
 * exception, as it only sets a field on the soldiers. Nothing starts while the field's node is
 * inactive.
 */
import { type LocalSkill, LocalSkillPackage } from '../../army/local_skill';
import { GameDefine } from '../../data/game_define';
import type { ConcreteComponentClass } from '../../engine/component';
import { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import type { BattleManager } from '../field/battle_manager';
import type { BattleSkill } from './battle_skill';
import { BattleSkillEarthquake, BattleSkillTornado } from './battle_skill_pick';
import { BattleSkillPlane } from './battle_skill_plane';
import { BattleSkillArrow, BattleSkillStone, BattleSkillTonecastn } from './battle_skill_rain';
import { BattleSkillSummon } from './battle_skill_summon';
import { BattleSkillConnon, BattleSkillTank, BattleSkillTsunami } from './battle_skill_sweep';

/** Amplitude of the camera's shake. */
const shakeRange = 5;
/** Seconds for which soldiers recover. */
const healthSeconds = 15;

/** Starts the player's skills on the battle field. */
export class FieldSkills {
  constructor(private readonly field: BattleManager) {}

  /** An unknown id starts the stone skill. */
  useSkill(skillID: number): void {
    // Ids 8 to 13 share one class and differ only in the id passed on. Id 1 has no entry in `byID`
    // and gets its stones through the fallback.
    if (skillID >= 8 && skillID <= 13) this.useSkillCallSoldier(skillID);
    else (this.byID[skillID] ?? this.useSkillStone).call(this);
  }

  /**
   * Holds the methods unbound, so `useSkill` has to call them with `this`.
   */
  private readonly byID: Record<number, () => void> = {
    2: this.useSkillEarthquake,
    3: this.useSkillTsunami,
    4: this.useSkillTornado,
    5: this.useSkillArrow,
    6: this.useSkillStonecastn,
    7: this.useSkillCannon,
  };

  useSkillStone(): void {
    this.launch(BattleSkillStone, this.stepsFor(0.225, getSkill(1).getAttr1()));
  }

  useSkillEarthquake(): void {
    this.launch(BattleSkillEarthquake, this.stepsFor(0.125, getSkill(2).getAttr1()));
  }

  useSkillTsunami(): void {
    this.launch(BattleSkillTsunami, 800, GameDefine.prefabBattleSkillTsunami);
  }

  useSkillTornado(): void {
    this.launch(BattleSkillTornado, this.stepsFor(0.125, getSkill(4).getAttr1()));
  }

  useSkillArrow(): void {
    this.launch(BattleSkillArrow, this.stepsFor(0.125, getSkill(5).getAttr2()));
  }

  useSkillStonecastn(): void {
    this.launch(BattleSkillTonecastn, this.stepsFor(0.125, getSkill(6).getAttr2()));
  }

  useSkillCannon(): void {
    this.launch(BattleSkillConnon, 80, GameDefine.prefabBattleSkillCannon);
  }

  useSkillCallSoldier(skillID: number): void {
    const steps = this.stepsFor(0.125, getSkill(skillID).getAttr1());
    // Overrides the class's default id of 8, so that `onEnable` loads the values of the skill that
    // was used.
    this.launch(BattleSkillSummon, steps, undefined, { skillID });
  }

  useSkillTank(): void {
    this.launch(BattleSkillTank, 800, GameDefine.prefabBattleSkillTank);
  }

  useSkillPlane(): void {
    this.launch(BattleSkillPlane, 400, GameDefine.prefabBattleSkillPlane);
  }

  /** Lets all soldiers of the player recover. */
  useSkillHealth(): void {
    if (!this.field.node.activeInHierarchy) return;
    // Sets the time rather than adding to it, so a second use within the 15 seconds doesn't pile
    // up.
    for (const soldier of this.field.playerSoldierDic.values()) soldier.autoRecoverSeconds = healthSeconds;
  }

  /** Number of steps for a shake that is one second longer than `count` hits. */
  private stepsFor(interval: number, count: number): number {
    // 20 hits at 0.225 take 4.5 seconds, which gives 100 * 5.5 = 550 steps.
    return 100 * (interval * count + 1);
  }

  private launch<T extends BattleSkill>(
    type: ConcreteComponentClass<T>,
    shakeSteps: number,
    layout?: string,
    fields: Partial<T> = {},
  ): void {
    const { field } = this;
    if (!field.node.activeInHierarchy) return;
    field.mapManager.mapCamera.shake(shakeRange, shakeSteps);
    const begin = (node: Node | null) => {
      if (!node) return;
      const skill = node.getComponent(type) ?? node.addComponent(type);
      // Must come before `addChild`: the skills' `onEnable` reads `skillID` and `battleManager`,
      // and it runs once the node is in the active tree.
      Object.assign(skill, fields, { battleManager: field });
      field.unitRoot.addChild(node);
    };
    if (layout) sGNode.createNode(layout, begin, field);
    else begin(new Node('skill'));
  }
}

function getSkill(id: number): LocalSkill {
  return sGGame.localModel.getModule(LocalSkillPackage).getSkill(id)!;
}

/*
 * Runs soldiers against each other on a strip 1200 units long with a base at either end, so that
 * fights can be followed in fixed steps. Callers open a lane, add soldiers and let time pass; in a
 * step the soldiers attack, move and run their skills and buffs, and then the dead are taken off.
 * Soldiers get the lane as their `BattleField` and can ask it for targets or hand it their shots.
 * The two maps of soldiers, keyed by unit ID, are the state that the steps and the searches share.
 */
import { AttributeSystem } from '../../src/army/attribute_system';
import type { BattleField } from '../../src/battle/battle_field';
import { enumBattleType, enumTeam, enumUnitType } from '../../src/battle/battle_type';
import { Soldier } from '../../src/battle/soldier/soldier';
import type { Fighter } from '../../src/battle/unit/fighter';
import { Unit } from '../../src/battle/unit/unit';
import { UnitAttribute } from '../../src/battle/unit/unit_attribute';
import { UnitHealth } from '../../src/battle/unit/unit_health';
import { sSoldierAttributeConfig } from '../../src/data/soldier_attribute_config';
import { instantiate, Prefab } from '../../src/engine/assets';
import { node } from '../../src/engine/build';
import { Component } from '../../src/engine/component';
import { director } from '../../src/engine/director';
import type { HeadlessHost } from '../../src/engine/headless_host';
import { host } from '../../src/engine/host';
import type { Node } from '../../src/engine/node';
import { sGRes } from '../../src/ui/g_res';

/** Length of a step, in seconds. */
const step = 1 / 30;

/** A lane without a battle around it: soldiers are put on it, fight and fall, and nobody wins. */
export class Lane extends Component implements BattleField {
  battleModeType = enumBattleType.stage;
  localBattle = { battleTimeScale: 1, debugEnemyOperate: false };
  spawnPositionOfPlayer = { x: 0, y: 0 };
  spawnPositionOfEnemy = { x: 1200, y: 0 };
  totalLength = 1200;
  playerSoldierDic = new Map<number, Soldier>();
  enemySoldierDic = new Map<number, Soldier>();
  /** What soldiers have shot: path, angle and damage. */
  bullets: { path: string; x: number; y: number; angle: number; damage: number }[] = [];
  /**
   * A base's index is its team's number minus one, which `getUnit` and `getBase` rely on.
   */
  private bases = [enumTeam.player, enumTeam.enemy].map((team) => this.makeBase(team));
  /**
   * IDs 1 and 2 belong to the bases, so the first soldier gets 3.
   */
  private lastID = 2;

  /** An empty lane in a scene of its own. The game's bundle must be loaded. */
  static open(): Lane {
    const lane = new Lane();
    director.runScene(() => node('lane', {}, lane, lane.bases));
    return lane;
  }

  get unitRoot(): Node {
    return this.node;
  }

  /** Puts a soldier on the lane; `init` makes him what he is, by default one of a wave at level 1. */
  add(
    soldierID: number,
    team: enumTeam,
    x: number,
    init = (soldier: Soldier, unitID: number) => soldier.initByLevel(unitID, soldierID, team, this, 1),
  ): Soldier {
    const made = instantiate(sGRes.getRes('prefabs/ui/battle_soldier', Prefab) ?? this.load());
    const soldier = made.getComponent(Soldier)!;
    const id = ++this.lastID;
    made.setPosition(x, 0);
    // Comes before `addChild`, so whatever runs when the node joins the scene finds the soldier
    // initialised.
    init(soldier, id);
    this.soldiersOf(team).set(id, soldier);
    this.node.addChild(made);
    return soldier;
  }

  /** Lets battle time pass. */
  pass(seconds: number): void {
    // Rounds up to whole steps: 0.05 seconds take two. The tolerance absorbs the rounding error of
    // repeated subtraction, which could otherwise add a step.
    for (let left = seconds; left > 1e-9; left -= step) {
      // The host's clock moves first, so code that runs in the step already sees the new time.
      (host as HeadlessHost).advance(step * 1000);
      director.step(step);
    }
  }

  override update(dt: number): void {
    // Copied once, so that the passes below go over the same soldiers even if the maps change
    // meanwhile.
    const all = [...this.playerSoldierDic.values(), ...this.enemySoldierDic.values()];
    for (const soldier of this.playerSoldierDic.values()) soldier.updateAutoRecover(dt);
    for (const each of all) each.updateAttack(this.getNearestHostileUnit(each, each.unit.teamID), dt);
    for (const each of all) each.updateMove(null, dt);
    for (const each of all) {
      each.unitSkillPackage.battleUpdate(dt);
      each.unitBuffPackage.battleUpdate(dt);
    }
  }

  /**
   * Removal waits until here, so a soldier who dies during `update` still gets his remaining calls
   * of that step. Deleting the current entry while iterating over a Map skips nobody.
   */
  override lateUpdate(): void {
    for (const soldiers of [this.playerSoldierDic, this.enemySoldierDic]) {
      for (const [id, soldier] of soldiers) {
        if (!soldier.unitHealth.isDead()) continue;
        soldiers.delete(id);
        soldier.destorySelf();
      }
    }
  }

  getUnit(unitID: number): Unit | undefined {
    return (
      this.bases[unitID - 1]?.getComponent(Unit) ??
      (this.playerSoldierDic.get(unitID) ?? this.enemySoldierDic.get(unitID))?.unit
    );
  }

  getBase(team: enumTeam): Unit {
    return this.bases[team - 1].getComponent(Unit)!;
  }

  getNearestHostileUnit(soldier: Fighter, team: enumTeam): Unit {
    const isPlayer = team === enumTeam.player;
    // Distance in the team's direction, negative for those already passed. For a player's soldier
    // at 300 and enemies at 250, 500 and 700 it gives -50, 200 and 400, so the one at 500 is
    // chosen.
    const ahead = (other: Soldier) => (other.node.x - soldier.node.x) * (isPlayer ? 1 : -1);
    const found = [...this.soldiersOf(isPlayer ? enumTeam.enemy : enumTeam.player).values()]
      .filter((other) => ahead(other) >= 0)
      .sort((a, b) => ahead(a) - ahead(b))[0];
    // With nobody ahead, the hostile base becomes the target.
    return found?.unit ?? this.bases[isPlayer ? 1 : 0].getComponent(Unit)!;
  }

  getAttackableDistanceHostileUnit(soldier: Fighter, range: number): Fighter[] {
    const hostile = soldier.unit.teamID === enumTeam.player ? this.enemySoldierDic : this.playerSoldierDic;
    // Looks both ways, and the limit is exclusive: from 300 with a range of 100, a soldier at 399
    // counts and one at 400 doesn't. Bases are left out.
    return [...hostile.values()].filter(({ node }) => Math.abs(node.x - soldier.node.x) < range);
  }

  createBullet(
    _shooter: Unit | null,
    path: string,
    x: number,
    y: number,
    angle: number,
    _scale: number,
    damage: number,
  ): void {
    // Only recorded: the lane lets no bullet fly and deals no damage for it.
    this.bullets.push({ path, x, y, angle, damage });
  }
  createParticle(): void {}
  createParticleZero(): void {}
  createParticleScaleX(): void {}
  addSoldierBySummon(): void {}

  private soldiersOf(team: enumTeam): Map<number, Soldier> {
    return team === enumTeam.player ? this.playerSoldierDic : this.enemySoldierDic;
  }

  private load(): Prefab {
    let found!: Prefab;
    // The result is returned right after this call, so the callback must run before `loadRes`
    // returns.
    sGRes.loadRes('prefabs/ui/battle_soldier', Prefab, (_error, prefab) => {
      found = prefab!;
    });
    return found;
  }

  private makeBase(team: enumTeam): Node {
    const base = node('base', { x: team === enumTeam.player ? 0 : 1200 });
    const unit = base.addComponent(Unit);
    // The team's number doubles as the unit ID.
    unit.init(team, enumUnitType.soldier, team, this);
    const values = new AttributeSystem();
    values.init(sSoldierAttributeConfig);
    values.getSlot('init').setPosValue('maxHP', 'init', 150);
    base.addComponent(UnitAttribute).attributeSystem = values;
    base.addComponent(UnitHealth).hp = 150;
    return base;
  }
}

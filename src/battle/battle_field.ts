import type { Node } from '../engine/node';
import type { enumTeam } from './battle_type';
import type { LocalBattleMode } from './local_battle_mode';
import type { Fighter } from './unit/fighter';
import type { Unit } from './unit/unit';

/** What soldiers, skills and bullets see of the battle around them. */
export interface BattleField {
  readonly node: Node;
  /** Parent of everything that stands or flies on the lane; all positions are measured in it. */
  readonly unitRoot: Node;
  /** How this battle is fought. */
  readonly mode: LocalBattleMode;
  /** The battle's model, as far as the lane needs it. */
  readonly localBattle: { readonly battleTimeScale: number; readonly debugEnemyOperate: boolean };
  readonly spawnPositionOfPlayer: { readonly x: number; readonly y: number };
  readonly spawnPositionOfEnemy: { readonly x: number; readonly y: number };
  /** From one spawn point to the other. */
  readonly totalLength: number;
  /** By unit id, in ascending order; the dead are in it until the end of the frame. */
  readonly playerSoldierDic: ReadonlyMap<number, Fighter>;
  readonly enemySoldierDic: ReadonlyMap<number, Fighter>;

  getUnit(unitID: number): Unit | undefined;
  getBase(team: enumTeam): Unit;
  /** The nearest soldier ahead that this one may attack, else the hostile base. */
  getNearestHostileUnit(soldier: Fighter, team: enumTeam): Unit;
  /** All hostile soldiers nearer than `range` that this one may attack, by unit id. */
  getAttackableDistanceHostileUnit(soldier: Fighter, range: number): Fighter[];

  /**
   * `rotation` in degrees from +x, counter-clockwise. Without a shooter it strikes as a player's skill does. What stays
   * where it is has to know for whom it is meant.
   */
  createBullet(
    shooter: Unit | null,
    path: string,
    x: number,
    y: number,
    rotation: number,
    scale: number,
    damage: number,
    team: enumTeam,
    target?: Unit,
  ): void;
  createParticle(path: string, x: number, y: number, angle: number, scale: number, params: object): void;
  /** The same behind the soldiers. */
  createParticleZero(path: string, x: number, y: number, angle: number, scale: number, params: object): void;
  createParticleScaleX(path: string, x: number, y: number, scaleX: number, params: object): void;
  addSoldierBySummon(soldierID: number, team: enumTeam, percent?: number): void;
}

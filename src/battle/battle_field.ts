import type { Node } from '../engine/node';
import type { enumTeam } from './battle_type';
import type { LocalBattleMode } from './local_battle_mode';
import type { Fighter } from './unit/fighter';
import type { Unit } from './unit/unit';

/** The part of the battle that soldiers, skills and bullets use. */
export interface BattleField {
  readonly node: Node;
  /** Parent node of all soldiers, bullets and bases. All positions are relative to it. */
  readonly unitRoot: Node;
  readonly mode: LocalBattleMode;
  readonly localBattle: { readonly battleTimeScale: number; readonly debugEnemyOperate: boolean };
  readonly spawnPositionOfPlayer: { readonly x: number; readonly y: number };
  readonly spawnPositionOfEnemy: { readonly x: number; readonly y: number };
  /** Distance between the two spawn points. */
  readonly totalLength: number;
  /** By unit id, in ascending order. Dead soldiers stay in it until the end of the frame. */
  readonly playerSoldierDic: ReadonlyMap<number, Fighter>;
  readonly enemySoldierDic: ReadonlyMap<number, Fighter>;

  getUnit(unitID: number): Unit | undefined;
  getBase(team: enumTeam): Unit;
  /** The nearest hostile soldier ahead that `soldier` can attack, or else the hostile base. */
  getNearestHostileUnit(soldier: Fighter, team: enumTeam): Unit;
  /** All hostile soldiers within `range` that `soldier` can attack, sorted by unit id. */
  getAttackableDistanceHostileUnit(soldier: Fighter, range: number): Fighter[];

  /**
   * `shooter` is null for the bullet of a skill. `rotation` is in degrees, counter-clockwise from +x. A bullet that doesn't
   * move needs its target.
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
  /** Like `createParticle`, but behind the soldiers on the ground. */
  createParticleZero(path: string, x: number, y: number, angle: number, scale: number, params: object): void;
  createParticleScaleX(path: string, x: number, y: number, scaleX: number, params: object): void;
  addSoldierBySummon(soldierID: number, team: enumTeam, percent?: number): void;
}

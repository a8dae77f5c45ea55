import { LocalSoldierPackage } from '../../army/local_soldier';
import { enumTeam } from '../../battle/battle_type';
import { SoldierFeel } from '../../battle/feel/soldier_feel';
import { Soldier } from '../../battle/soldier/soldier';
import { GameDefine } from '../../data/game_define';
import { sXbjqSpawnerConfig } from '../../data/xbjq_spawner_config';
import { Component } from '../../engine/component';
import type { Label } from '../../engine/components';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import { sGGame } from '../../framework/g_game';
import { GRandom } from '../../framework/g_random';
import { sGNode } from '../../ui/g_node';
import { drawEnemyPlace } from './enemy_place';
import { laneHeight } from './hero_stage';
import { LocalXbjq } from './local_xbjq';

const hero = GameDefine.towerHero;
/** The hero's start position in the battle. */
const heroPlace: Vec2 = { x: -195, y: laneHeight - 15 };
/** X at which enemies appear in the battle, without their random offset. */
const enemyX = 145;
const doorX = -400;

/** One floor of the hero's tower, with the enemies and the hero who will fight there. */
export class XbjqMainFloorUI extends Component {
  floorLabel!: Label;
  /** Visible until the player reaches the next floor. On the last floor, always visible. */
  activeNodeArray: Node[] = [];
  /** Visible once the player has reached the next floor. */
  disactiveNodeArray: Node[] = [];
  /** Shows the floor number. Hidden below the first and above the last floor. */
  plate!: Node;
  /** Covers the room below the first floor. */
  pt1!: Node;
  floor?: number;
  enemySoldierArray: Soldier[] = [];
  playerSoldier: Soldier | null = null;
  hasEmemy = false;
  /** Creates the enemies that are still missing. */
  private pendingEnemies: (() => void)[] = [];

  private get tower(): LocalXbjq {
    return sGGame.localModel.getModule(LocalXbjq);
  }

  init(floor: number): void {
    if (floor !== this.floor) this.clearEmemyDic();
    this.floor = floor;
    if (this.node.activeInHierarchy) this.refresh();
  }

  override onEnable(): void {
    this.refresh();
  }

  override update(): void {
    this.pendingEnemies.shift()?.();
  }

  override onDisable(): void {
    this.clearEmemyDic();
  }

  /** The hero walks in from the door in the given time. */
  welcomeHero(seconds: number): void {
    if (!this.playerSoldier) return;
    const { node, unitSpine } = this.playerSoldier;
    node.x = doorX;
    unitSpine.setAnimation(0, 'move', true);
    tween(node)
      .moveTo(seconds, heroPlace.x, heroPlace.y)
      .call(() => unitSpine.setAnimation(0, 'idle', true))
      .start();
  }

  clearEmemyDic(): void {
    sGNode.targetOff(this);
    for (const { node } of this.enemySoldierArray) node.destroy();
    this.playerSoldier?.node.destroy();
    this.enemySoldierArray = [];
    this.pendingEnemies = [];
    this.playerSoldier = null;
    this.hasEmemy = false;
  }

  private refresh(): void {
    const { floor } = this;
    if (floor === undefined) return;
    this.pt1.active = floor <= 0;
    this.plate.active = !!sXbjqSpawnerConfig.getEntry(floor);
    const ahead = floor - this.tower.getCurrentBattleXbjqID();
    this.floorLabel.text = `${floor}`.padStart(3, '0');
    for (const node of this.activeNodeArray) node.active = ahead >= 0;
    for (const node of this.disactiveNodeArray) node.active = ahead < 0;
    const group = floor > 0 && this.getGroup(ahead);
    if (!group) {
      this.clearEmemyDic();
      return;
    }
    if (!this.hasEmemy) this.showEnemies(floor, ...group);
    this.hasEmemy = true;
    // On the top floor, `update()` creates one enemy per frame, so that the tower slides smoothly after a victory.
    if (ahead < 2) while (this.pendingEnemies.length) this.pendingEnemies.shift()!();
    // The hero isn't created on higher floors in advance, because his skin can change until then.
    if (!ahead && !this.playerSoldier) this.showHero();
  }

  /** Returns the enemies `ahead` floors above the next floor to fight, and the seed of their positions. */
  private getGroup(ahead: number): [group: number[], seed: number] | undefined {
    const { tower } = this;
    if (ahead === 0) return [tower.getSpawnIndexArray(), tower.getSpawnSeed()];
    if (ahead === 1) return [tower.getNextSpawnIndexArray(), tower.getNextSpawnSeed()];
    if (ahead === 2) return [tower.getNextSpawnIndexArray2(), tower.getNextSpawnSeed2()];
    return undefined;
  }

  private showEnemies(floor: number, group: number[], seed: number): void {
    const row = sXbjqSpawnerConfig.getEntry(floor);
    if (!row) return;
    const random = new GRandom(seed);
    for (const kind of group) {
      const { x, y } = drawEnemyPlace(random);
      const at = { x: enemyX + x, y: laneHeight + y };
      this.pendingEnemies.push(() =>
        this.createSoldier(row.soldiers[kind], enumTeam.enemy, row.level?.[kind] ?? 1, at, (soldier) =>
          this.enemySoldierArray.push(soldier),
        ),
      );
    }
  }

  private showHero(): void {
    const level = sGGame.localModel.getModule(LocalSoldierPackage).getSoldier(hero)?.getLevel() ?? 1;
    this.createSoldier(hero, enumTeam.player, level, heroPlace, (soldier) => {
      this.playerSoldier = soldier;
    });
  }

  /** Creates a soldier who only stands on the floor. */
  private createSoldier(
    soldierID: number,
    team: enumTeam,
    level: number,
    { x, y }: Vec2,
    done: (soldier: Soldier) => void,
  ): void {
    const made = (node: Node | null) => {
      const soldier = node?.getComponent(Soldier);
      if (!node || !soldier) return;
      node.setPosition(x, y);
      soldier.initByLevel(0, soldierID, team, null, level);
      this.node.addChild(node, 1000 - y);
      soldier.getComponent(SoldierFeel)?.standOn(laneHeight);
      done(soldier);
    };
    sGNode.createNode(GameDefine.prefabSoldier, made, this);
  }
}

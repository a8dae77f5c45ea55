import { type AvatarRow, sAvatarConfig } from '../../data/avatar_config';
import { GameDefine } from '../../data/game_define';
import { sSoldierConfig } from '../../data/soldier_config';
import type { Node } from '../../engine/node';
import { sGLog } from '../../framework/g_log';
import { sGNode } from '../../ui/g_node';
import { battleChance } from '../battle_chance';
import { enumTeam } from '../battle_type';
import { Soldier } from '../soldier/soldier';
import type { BattleManager } from './battle_manager';

type Place = { x: number; y: number };
type Init = (soldier: Soldier, unitID: number) => void;

/** Soldiers appear at this distance in front of their spawn point. */
const firstStep = 5;
/**
 * Height of the player's first soldier in battles that he only watches. His other soldiers on the ground appear at a random
 * height.
 */
const firstSoldierY = -15;

/** Random offset from the middle of the lane, -30 to 30. */
const anyLine = (): number => battleChance() * 60 - 30;

/** Creates soldiers on the lane. */
export class FieldRecruits {
  /** Number of soldiers whose layout is still loading. */
  onTheirWay = 0;
  private readonly count = { [enumTeam.invalid]: 0, [enumTeam.player]: 0, [enumTeam.enemy]: 0 };

  constructor(private readonly field: BattleManager) {}

  reset(): void {
    this.count[enumTeam.player] = 0;
    this.count[enumTeam.enemy] = 0;
  }

  addByLevel(soldierID: number, team: enumTeam, level: number, percent: number): void {
    const { field } = this;
    const isEnemy = team === enumTeam.enemy;
    const place = (at: Place, { height }: AvatarRow) => {
      const given = isEnemy && field.mode.placeEnemy();
      if (given) {
        at.x += given.x;
        at.y += given.y;
      } else if (height) at.y += height;
      else if (team === enumTeam.player && this.count[team] === 1) at.y += firstSoldierY;
      else at.y += anyLine();
    };
    this.add(soldierID, team, place, (soldier, unitID) => {
      soldier.initByLevel(unitID, soldierID, team, field, level, percent);
      if (isEnemy) field.mode.onEnemyCome(soldier.unitAttribute.attributeSystem);
    });
  }

  addByAttr(
    soldierID: number,
    team: enumTeam,
    skinID: number,
    attr: Parameters<Soldier['initByAttr']>[5],
  ): void {
    this.add(soldierID, team, onAnyLine, (soldier, unitID) =>
      soldier.initByAttr(unitID, soldierID, team, this.field, skinID, attr),
    );
  }

  addBySummon(soldierID: number, team: enumTeam, percent: number): void {
    this.add(soldierID, team, onAnyLine, (soldier, unitID) =>
      soldier.initBySummon(unitID, soldierID, team, this.field, percent),
    );
  }

  addByBuy(soldierID: number, team: enumTeam): void {
    this.add(soldierID, team, onAnyLine, (soldier, unitID) =>
      soldier.initByBuy(unitID, soldierID, team, this.field),
    );
  }

  private add(
    soldierID: number,
    team: enumTeam,
    place: (at: Place, avatar: AvatarRow) => void,
    init: Init,
  ): void {
    const { field } = this;
    if (!field.node.activeInHierarchy) return;
    const unitID = field.nextUnitID();
    this.count[team]++;
    const row = sSoldierConfig.getEntry(soldierID);
    if (!row) {
      sGLog.error(`soldier is not exists (${soldierID})`);
      return;
    }
    const isPlayer = team === enumTeam.player;
    const { x, y } = isPlayer ? field.spawnPositionOfPlayer : field.spawnPositionOfEnemy;
    const at = { x: x + (isPlayer ? firstStep : -firstStep), y };
    place(at, sAvatarConfig.getEntry(row.avatar)!);
    this.onTheirWay++;
    const arrive = (node: Node | null) => {
      this.onTheirWay--;
      const soldier = node?.getComponent(Soldier);
      if (!node || !soldier) return;
      node.setPosition(at.x, at.y);
      init(soldier, unitID);
      field.addUnit(soldier);
      // A soldier lower on the screen is nearer and covers the others.
      field.unitRoot.addChild(node, -at.y);
    };
    sGNode.createNode(GameDefine.prefabSoldier, arrive, field);
  }
}

function onAnyLine(at: Place, { height }: AvatarRow): void {
  at.y += height || anyLine();
}

import { Component } from '../../engine/component';
import type { BattleManager } from '../field/battle_manager';
import type { Soldier } from '../soldier/soldier';
import type { MapCamera } from './map_camera';

/** For battles that the player only watches: keeps the view between both sides, wherever they meet. */
export class ViewBetween extends Component {
  field!: BattleManager;
  mapCamera!: MapCamera;

  override update(): void {
    const { playerSoldierDic, enemySoldierDic, unitRoot } = this.field;
    const sides = [playerSoldierDic, enemySoldierDic].filter(({ size }) => size);
    if (!sides.length) return;
    const x = sides.reduce((sum, side) => sum + getMiddle(side), 0) / sides.length;
    this.mapCamera.lockPos(unitRoot.toWorld({ x, y: 0 }), true);
  }
}

function getMiddle(soldiers: ReadonlyMap<number, Soldier>): number {
  let sum = 0;
  for (const { node } of soldiers.values()) sum += node.x;
  return sum / soldiers.size;
}

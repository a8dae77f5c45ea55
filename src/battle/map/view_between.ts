import { Component } from '../../engine/component';
import type { BattleManager } from '../field/battle_manager';
import type { MapCamera } from './map_camera';

/** For battles that the player only watches: keeps the view between the rearmost soldiers of both sides. */
export class ViewBetween extends Component {
  field!: BattleManager;
  mapCamera!: MapCamera;

  override update(): void {
    const { playerSoldierDic, enemySoldierDic, unitRoot } = this.field;
    let [left, right] = [Infinity, -Infinity];
    for (const soldiers of [playerSoldierDic, enemySoldierDic]) {
      for (const { node } of soldiers.values()) {
        left = Math.min(left, node.x);
        right = Math.max(right, node.x);
      }
    }
    if (left <= right) this.mapCamera.lockPos(unitRoot.toWorld({ x: (left + right) / 2, y: 0 }), true);
  }
}

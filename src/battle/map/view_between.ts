import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import type { BattleManager } from '../field/battle_manager';
import type { Soldier } from '../soldier/soldier';
import type { MapCamera } from './map_camera';
import { sMapScrollViewEvent } from './map_event';

/** Seconds for which the view doesn't move after the player has dragged it. */
const restAfterDrag = 2;

/** Keeps the view between both sides, in battles that the player only watches. */
export class ViewBetween extends Component {
  field!: BattleManager;
  mapCamera!: MapCamera;
  /** If true, the view stays on the middle of the lane instead. */
  staysInMiddle = false;
  /** Seconds until the view moves automatically again. */
  private rest = 0;

  override onEnable(): void {
    const restFor = (seconds: number) => () => {
      this.rest = seconds;
    };
    sGGame.on(sMapScrollViewEvent.touchStart, restFor(Infinity), this);
    sGGame.on(sMapScrollViewEvent.touchEnd, restFor(restAfterDrag), this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  override update(dt: number): void {
    this.rest -= dt;
    if (this.rest > 0) return;
    const x = this.staysInMiddle ? 0 : this.getMiddle();
    if (x !== undefined) this.mapCamera.lockPos(this.field.unitRoot.toWorld({ x, y: 0 }), true);
  }

  /** Undefined while there are no soldiers. */
  private getMiddle(): number | undefined {
    const { playerSoldierDic, enemySoldierDic } = this.field;
    const sides = [playerSoldierDic, enemySoldierDic].filter(({ size }) => size);
    if (!sides.length) return undefined;
    return sides.reduce((sum, side) => sum + middleOf(side), 0) / sides.length;
  }
}

function middleOf(soldiers: ReadonlyMap<number, Soldier>): number {
  let sum = 0;
  for (const { node } of soldiers.values()) sum += node.x;
  return sum / soldiers.size;
}

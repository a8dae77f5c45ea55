import { sGGame } from '../../framework/g_game';
import type { BuildingBase } from '../base/building_base';
import { enumTeam } from '../battle_type';
import type { MapCamera } from '../map/map_camera';
import { sMapScrollViewEvent } from '../map/map_event';
import type { Soldier } from '../soldier/soldier';
import type { BattleManager } from './battle_manager';

/** Battle seconds for which the camera rests after the player has moved it. */
const manualMoveTime = 2;
/** The same after the fall of the soldier whom it has followed: the others may be far from his fight. */
const respectTime = 1.2;
/** From the gate of a base to its back. */
const baseDepth = 260;

/** Where the camera looks while a battle runs: at whoever stands foremost, unless the player moves it himself. */
export class FieldView {
  private mapMaunalMoveLastTime = manualMoveTime;

  constructor(private readonly field: BattleManager) {}

  private get camera(): MapCamera {
    return this.field.mapManager.mapCamera;
  }

  private get isFixed(): boolean {
    return this.field.isSmall;
  }

  /** The listeners go with those of the field. */
  begin(): void {
    const { field } = this;
    this.rest(manualMoveTime);
    sGGame.on(sMapScrollViewEvent.touchStart, () => this.rest(Infinity), field);
    sGGame.on(sMapScrollViewEvent.touchEnd, () => this.rest(manualMoveTime), field);
    if (this.isFixed) this.camera.lockPos(field.unitRoot.toWorld(), true);
  }

  update(dt: number): void {
    if (this.mapMaunalMoveLastTime >= 0) this.mapMaunalMoveLastTime -= dt;
    if (this.isFixed) return;
    const { field } = this;
    const foremost =
      this.mapMaunalMoveLastTime > 0
        ? null
        : (field.getFirstSoldier(enumTeam.player) ?? field.getFirstSoldier(enumTeam.enemy));
    this.camera.lockTarget(foremost?.node ?? null, true);
  }

  /** Shakes the view and leads it to the falling base, wherever the player is looking. */
  watchFall({ node, unit }: BuildingBase): void {
    this.camera.shake(9, 45);
    if (this.isFixed) return;
    // The field may notice it a moment later, and would look at the soldiers until then.
    this.rest(manualMoveTime);
    this.camera.lockTarget(null, true);
    const behind = unit.teamID === enumTeam.enemy ? baseDepth : -baseDepth;
    this.camera.lockPos(node.toWorld({ x: behind, y: 0 }), true);
  }

  /** The last waves come from so much farther away. */
  lookOn(distance: number): void {
    this.rest(manualMoveTime);
    if (this.isFixed) return;
    this.camera.lockTarget(null, true);
    this.camera.lockDeltaPos({ x: distance, y: 0 }, true);
  }

  forget({ node }: Soldier): void {
    if (this.isFixed || this.camera.lockTargetNode !== node) return;
    this.camera.lockTarget(null, true);
    this.rest(respectTime);
  }

  private rest(seconds: number): void {
    this.mapMaunalMoveLastTime = seconds;
  }
}

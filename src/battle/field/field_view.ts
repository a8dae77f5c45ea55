import { sGGame } from '../../framework/g_game';
import type { BuildingBase } from '../base/building_base';
import { enumTeam } from '../battle_type';
import type { MapCamera } from '../map/map_camera';
import { sMapScrollViewEvent } from '../map/map_event';
import type { Soldier } from '../soldier/soldier';
import type { BattleManager } from './battle_manager';

/** Battle seconds for which the camera doesn't follow soldiers after the player has moved it. */
const manualMoveTime = 2;
/** Battle seconds for which the camera stays after the followed soldier has died. The other soldiers may be far away. */
const respectTime = 1.2;
/** Distance from the gate of a base to its back. */
const baseDepth = 260;

/** Moves the camera during a battle. It follows the soldier that is farthest ahead, unless the player drags the map. */
export class FieldView {
  private mapMaunalMoveLastTime = manualMoveTime;

  constructor(private readonly field: BattleManager) {}

  private get camera(): MapCamera {
    return this.field.mapManager.mapCamera;
  }

  private get isFixed(): boolean {
    return this.field.isSmall;
  }

  /** The field removes the listeners in `onDisable`. */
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

  /** Shakes the camera and moves it to the destroyed base. */
  watchFall({ node, unit }: BuildingBase): void {
    this.camera.shake(9, 45);
    if (this.isFixed) return;
    // Prevents that `update` turns the camera back to the soldiers before the battle is decided.
    this.rest(manualMoveTime);
    this.camera.lockTarget(null, true);
    const behind = unit.teamID === enumTeam.enemy ? baseDepth : -baseDepth;
    this.camera.lockPos(node.toWorld({ x: behind, y: 0 }), true);
  }

  /** Moves the camera by `distance` towards the new spawn point of the last waves. */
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

import { Component } from '../../engine/component';
import { enumTeam } from '../battle_type';
import { Unit } from '../unit/unit';
import type { MapCamera } from './map_camera';

/** The share of the way to the other side that the view makes in a second. */
const speed = 2;

/**
 * Stands on the camera's viewport and moves it, so that the followed soldier is seen beside the middle of the screen:
 * whom he fights is more worth seeing than what lies behind him.
 */
export class ViewAhead extends Component {
  mapCamera!: MapCamera;
  /** Units of the screen. */
  distance = 0;

  override lateUpdate(dt: number): void {
    const team = this.mapCamera.lockTargetNode?.getComponent(Unit)?.teamID;
    if (!team) return;
    const wanted = team === enumTeam.player ? -this.distance : this.distance;
    this.node.x += (wanted - this.node.x) * Math.min(1, speed * dt);
  }
}

import { Component } from '../../engine/component';
import { screen } from '../../engine/screen';
import { enumTeam } from '../battle_type';
import { Unit } from '../unit/unit';
import type { MapCamera } from './map_camera';

/** Part of the remaining distance that the view moves per second. */
const speed = 2;
/** If an enemy is farther behind the followed soldier than this, the view doesn't move back. */
const farBehind = 420;
/** Smallest distance of the followed soldier from the screen's edge. */
const edge = 110;

/**
 * Moves the camera's viewport so that the view shows more of the lane ahead of the followed soldier than behind him. If he
 * has passed an enemy, as flyers do, the view moves back until that enemy is visible.
 */
export class ViewAhead extends Component {
  mapCamera!: MapCamera;
  /** In screen units. */
  distance = 0;

  override lateUpdate(dt: number): void {
    const followed = this.mapCamera.lockTargetNode?.getComponent(Unit);
    if (!followed?.teamID) return;
    const wanted =
      followed.teamID === enumTeam.player ? this.wayBack(followed) - this.distance : this.distance;
    this.node.x += (wanted - this.node.x) * Math.min(1, speed * dt);
  }

  private wayBack({ node, battleManager }: Unit): number {
    const enemies = [...(battleManager?.enemySoldierDic.values() ?? [])];
    const way = node.x - Math.min(...enemies.map((enemy) => enemy.node.x));
    if (way <= 0 || way > farBehind) return 0;
    const most = this.distance + screen.visibleSize.width / 2 - edge;
    return Math.min(way * this.mapCamera.camera.zoom, most);
  }
}

import { Component } from '../../engine/component';
import { screen } from '../../engine/screen';
import { enumTeam } from '../battle_type';
import { Unit } from '../unit/unit';
import type { MapCamera } from './map_camera';

/** The share of the way to the other side that the view makes in a second. */
const speed = 2;
/** Enemies who are so far behind the followed soldier are left to others. */
const farBehind = 420;
/** Nearer to the edge than this the followed soldier would be cut off. */
const edge = 110;

/**
 * Stands on the camera's viewport and moves it, so that the followed soldier is seen beside the middle of the screen:
 * whom he fights is more worth seeing than what lies behind him. A flyer may have left the fight on the ground behind;
 * then the view reaches back to it.
 */
export class ViewAhead extends Component {
  mapCamera!: MapCamera;
  /** Units of the screen. */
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

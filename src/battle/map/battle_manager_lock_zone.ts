import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { sGGame } from '../../framework/g_game';
import { sBattleManagerEvent } from '../battle_manager_event';
import type { MapCamera } from './map_camera';

/** Far behind the player's base: the camera then stands at the edge. */
const start = { x: -600, y: 0 };
/** So much farther the view reaches when the enemy base has fallen. */
const conquered = 350;

/** Keeps the view on the battlefield. */
export class BattleManagerLockZone extends Component {
  mapCamera!: MapCamera;
  /** What may be seen, from its lower left corner. */
  mapZone!: Node;

  override onEnable(): void {
    this.setZone(0);
    this.mapCamera.lockPos(start);
    sGGame.on(sBattleManagerEvent.enterStep2, () => this.setZone(conquered), this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private setZone(more: number): void {
    const { x, y, width, height } = this.mapZone;
    const seen = screen.visibleSize.width / this.mapCamera.camera.zoom;
    this.mapCamera.setMapLockZone({ x: x + seen / 2, y, width: width - seen + more, height });
  }
}

import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { sGGame } from '../../framework/g_game';
import { sBattleManagerEvent } from '../battle_manager_event';
import type { MapCamera } from './map_camera';

/** A point far behind the player's base, so that the camera starts at the edge of its zone. */
const start = { x: -600, y: 0 };
/** Width that is added to the visible zone when the enemy base was destroyed. */
const conquered = 350;

/** Keeps the camera within the battlefield. */
export class BattleManagerLockZone extends Component {
  mapCamera!: MapCamera;
  /** The visible zone. Its origin is the lower left corner. */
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

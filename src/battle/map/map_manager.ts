/*
 * Splits each frame of the map into four director events, emitted in a fixed order. `MapCamera`
 * follows its target on `afterUpdate`, so listeners of `lateUpdate` read a camera that has already
 * moved. Apart from that, `changeMap` swaps the background under `mapRoot` and remembers its path,
 * so that asking for the same path again builds nothing.
 */
import { Component } from '../../engine/component';
import { director } from '../../engine/director';
import type { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';
import type { MapCamera } from './map_camera';
import { sMapEvent } from './map_event';

const backgroundZ = -1000;

/** Updates the map in every frame, and can replace its background. */
export class MapManager extends Component {
  mapCamera!: MapCamera;
  mapRoot!: Node;
  mapBGNode: Node | null = null;
  private currentMapPath = '';

  override update(dt: number): void {
    director.emit(sMapEvent.beforeUpdate, dt);
    director.emit(sMapEvent.update, dt);
    director.emit(sMapEvent.afterUpdate, dt);
    director.emit(sMapEvent.lateUpdate, dt, this, this.mapCamera);
  }

  override onDisable(): void {
    // Also forgets the path, so a later `changeMap` with the same path builds the background
    // again.
    this.clear();
    director.targetOff(this);
    sGNode.targetOff(this);
  }

  changeMap(path: string, done?: () => void): void {
    if (path === this.currentMapPath) {
      done?.();
      return;
    }
    this.clear();
    this.currentMapPath = path;
    const made = (background: Node | null) => {
      this.mapBGNode = background;
      if (background) this.mapRoot.addChild(background, backgroundZ);
      // Runs even if no background could be made, so a caller that waits for it isn't left
      // hanging.
      done?.();
    };
    sGNode.createNode(path, made, this);
  }

  private clear(): void {
    this.mapBGNode?.destroy();
    this.mapBGNode = null;
    this.currentMapPath = '';
  }
}

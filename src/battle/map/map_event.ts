import { event } from '../../engine/event';
import type { MapCamera } from './map_camera';
import type { MapManager } from './map_manager';
/** The steps in which a map is updated in each frame. `MapManager` emits them on the director. `dt` is in seconds. */
export const sMapEvent = {
  beforeUpdate: event<[dt: number]>('sMapEvent_beforeUpdate'),
  update: event<[dt: number]>('sMapEvent_update'),
  /** Moves the camera. */
  afterUpdate: event<[dt: number]>('sMapEvent_afterUpdate'),
  /** For everything that depends on the camera's new position. */
  lateUpdate: event<[dt: number, map: MapManager, camera: MapCamera]>('sMapEvent_lateUpdate'),
} as const;

/** Touches on the map. */
export const sMapScrollViewEvent = {
  touchStart: event('sMapScrollViewEvent.touchStart'),
  touchEnd: event('sMapScrollViewEvent.touchEnd'),
} as const;

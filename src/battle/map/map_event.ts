import { event } from '../../engine/event';
import type { MapCamera } from './map_camera';
import type { MapManager } from './map_manager';
/** The steps of a map's frame, on the director, each with the frame's seconds. */
export const sMapEvent = {
  beforeUpdate: event<[dt: number]>('sMapEvent_beforeUpdate'),
  update: event<[dt: number]>('sMapEvent_update'),
  /** The camera moves. */
  afterUpdate: event<[dt: number]>('sMapEvent_afterUpdate'),
  /** What follows the camera moves. */
  lateUpdate: event<[dt: number, map: MapManager, camera: MapCamera]>('sMapEvent_lateUpdate'),
} as const;

/** What a finger on the map does, on the hub. */
export const sMapScrollViewEvent = {
  touchStart: event('sMapScrollViewEvent.touchStart'),
  touchEnd: event('sMapScrollViewEvent.touchEnd'),
} as const;

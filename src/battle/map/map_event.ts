/** The steps of a map's frame, on the director, each with the frame's seconds. */
export const sMapEvent = {
  beforeUpdate: 'sMapEvent_beforeUpdate',
  update: 'sMapEvent_update',
  /** The camera moves. */
  afterUpdate: 'sMapEvent_afterUpdate',
  /** (seconds, map manager, camera) What follows the camera moves. */
  lateUpdate: 'sMapEvent_lateUpdate',
} as const;

/** What a finger on the map does, on the hub. */
export const sMapScrollViewEvent = {
  touchStart: 'sMapScrollViewEvent.touchStart',
  touchEnd: 'sMapScrollViewEvent.touchEnd',
} as const;

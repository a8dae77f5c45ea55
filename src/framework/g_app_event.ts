import { event } from '../engine/event';
/** Events of the running application, emitted on the director. */
export const sGAppEvent = {
  /** Once, when start-up has finished. */
  init: event('sGAppEvent_init'),
  onSceneLoad: event('sGAppEvent_sceneLoaded'),
  onSceneDestory: event('sGAppEvent_sceneDestoryed'),
  /** These three follow each other in every frame, with the frame's real seconds. */
  beforeUpdate: event<[dt: number]>('sGAppEvent_beforeUpdate'),
  update: event<[dt: number]>('sGAppEvent_update'),
  afterUpdate: event<[dt: number]>('sGAppEvent_afterUpdate'),
  lateUpdate: event('sGAppEvent_lateUpdate'),
} as const;

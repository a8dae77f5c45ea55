import { event } from '../engine/event';
/** Events of the application, emitted on the director. */
export const sGAppEvent = {
  /** Once, when start-up has finished. */
  init: event('sGAppEvent_init'),
  onSceneLoad: event('sGAppEvent_sceneLoaded'),
  onSceneDestory: event('sGAppEvent_sceneDestoryed'),
  /** This and the next two are emitted in every frame, in this order, with the seconds of the frame. */
  beforeUpdate: event<[dt: number]>('sGAppEvent_beforeUpdate'),
  update: event<[dt: number]>('sGAppEvent_update'),
  afterUpdate: event<[dt: number]>('sGAppEvent_afterUpdate'),
  lateUpdate: event('sGAppEvent_lateUpdate'),
} as const;

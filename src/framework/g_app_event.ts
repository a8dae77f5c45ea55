/** Events of the running application, emitted on the director. */
export const sGAppEvent = {
  /** Once, when start-up has finished. */
  init: 'sGAppEvent_init',
  onSceneLoad: 'sGAppEvent_sceneLoaded',
  onSceneDestory: 'sGAppEvent_sceneDestoryed',
  /** These three follow each other in every frame, with the frame's real seconds. */
  beforeUpdate: 'sGAppEvent_beforeUpdate',
  update: 'sGAppEvent_update',
  afterUpdate: 'sGAppEvent_afterUpdate',
  lateUpdate: 'sGAppEvent_lateUpdate',
} as const;

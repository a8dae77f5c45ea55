import { event } from '../engine/event';
/** Events of the application. */
export const sVMAppEvent = {
  /** The game's code is loaded. Listeners can add more loading tasks. */
  appPreload: event('sVMAppEvent.appPreload'),
} as const;

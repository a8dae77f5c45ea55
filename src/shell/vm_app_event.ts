import { event } from '../engine/event';
/** What the application tells on the hub. */
export const sVMAppEvent = {
  /** The game's code is there; more loading tasks may still be added. */
  appPreload: event('sVMAppEvent.appPreload'),
} as const;

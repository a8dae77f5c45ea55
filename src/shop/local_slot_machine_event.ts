import { event } from '../engine/event';
export const sLocalSlotMachineEvent = {
  /** One more turn is stored. */
  recoverTimes: event('sLocalSlotMachineEvent.recoverTimes'),
  /** The prize of a turn has been given. */
  turntableEnd: event('sLocalSlotMachineEvent.turntableEnd'),
} as const;

import { event } from '../engine/event';
export const sLocalSlotMachineEvent = {
  /** A stored turn was added. */
  recoverTimes: event('sLocalSlotMachineEvent.recoverTimes'),
  /** The player got the prize of a turn. */
  turntableEnd: event('sLocalSlotMachineEvent.turntableEnd'),
} as const;

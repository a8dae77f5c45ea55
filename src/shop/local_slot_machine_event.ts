export const sLocalSlotMachineEvent = {
  /** One more turn is stored. */
  recoverTimes: 'sLocalSlotMachineEvent.recoverTimes',
  /** The prize of a turn has been given. */
  turntableEnd: 'sLocalSlotMachineEvent.turntableEnd',
} as const;

export const sLocalCurrencyEvent = {
  /** Row, new value before rounding, signed change, reason. */
  changed: 'sLocalCurrencyEvent_changed',
  /** Row, new value before rounding. */
  set: 'sLocalCurrencyEvent_set',
  /** Once in a frame in which anything changed. */
  notifyChangedWhenLateUpdate: 'sLocalCurrencyEvent_notifyChangedWhenLateUpdate',
} as const;

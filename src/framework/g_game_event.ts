/** The hub's own events, emitted on `sGGame` with scaled seconds. */
export const sGGameEvent = {
  beforeUpdate: 'sGGameEvent_beforeUpdate',
  update: 'sGGameEvent_update',
  /** About once a second, with the seconds since the last one. */
  update1: 'sGGameEvent_update1',
  /** About every five seconds, with the seconds since the last one. */
  update5: 'sGGameEvent_update5',
  afterUpdate: 'sGGameEvent_afterUpdate',
  lateUpdate: 'sGGameEvent_lateUpdate',
} as const;

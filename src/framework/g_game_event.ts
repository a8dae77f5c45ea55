import { event } from '../engine/event';
/** The hub's own events, emitted on `sGGame` with scaled seconds. */
export const sGGameEvent = {
  beforeUpdate: event<[dt: number]>('sGGameEvent_beforeUpdate'),
  update: event<[dt: number]>('sGGameEvent_update'),
  /** About once a second, with the seconds since the last one. */
  update1: event<[dt: number]>('sGGameEvent_update1'),
  /** About every five seconds, with the seconds since the last one. */
  update5: event<[dt: number]>('sGGameEvent_update5'),
  afterUpdate: event<[dt: number]>('sGGameEvent_afterUpdate'),
  lateUpdate: event('sGGameEvent_lateUpdate'),
} as const;

import { event } from '../engine/event';
/** Events of each frame, emitted on `sGGame`. Their seconds are multiplied by `timeScale`. */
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

/*
 * Declares the events that `LocalTalentPackage` emits after a talent upgrade or debug reset.
 */
import { event } from '../../engine/event';
import type { LocalTalent } from './local_talent_package';
export const sLocalTalentEvent = {
  upgrade: event<[talent: LocalTalent]>('sLocalTalentEvent.upgrade'),
  resetByDebug: event('sLocalTalentEvent.resetByDebug'),
} as const;

import type { CurrencyRow } from '../data/currency_config';
import { event } from '../engine/event';
import type { eReasonType } from './reason_type';
export const sLocalCurrencyEvent = {
  /** Row, new value before rounding, signed change, reason. */
  changed: event<[currency: CurrencyRow, value: number, change: number, reason?: eReasonType]>(
    'sLocalCurrencyEvent_changed',
  ),
  /** Row, new value before rounding. */
  set: event<[currency: CurrencyRow, value: number]>('sLocalCurrencyEvent_set'),
  /** Once in a frame in which anything changed. */
  notifyChangedWhenLateUpdate: event('sLocalCurrencyEvent_notifyChangedWhenLateUpdate'),
} as const;

import type { CurrencyRow } from '../data/currency_config';
import { event } from '../engine/event';
import type { eReasonType } from './reason_type';
export const sLocalCurrencyEvent = {
  /** `value` is the new amount before rounding. `change` is negative if the player spends. */
  changed: event<[currency: CurrencyRow, value: number, change: number, reason?: eReasonType]>(
    'sLocalCurrencyEvent_changed',
  ),
  /** `value` is the new amount before rounding. */
  set: event<[currency: CurrencyRow, value: number]>('sLocalCurrencyEvent_set'),
  /** Once per frame, if any currency has changed. */
  notifyChangedWhenLateUpdate: event('sLocalCurrencyEvent_notifyChangedWhenLateUpdate'),
} as const;

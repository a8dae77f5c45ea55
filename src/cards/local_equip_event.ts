/*
 * Defines the event that `equipUpgrade` emits once the price is paid.
 */
import { event } from '../engine/event';
import type { LocalEquip } from './local_equip_package';
export const sLocalEquipEvent = {
  upgrade: event<[piece: LocalEquip]>('sLocalEquipEvent.upgrade'),
} as const;

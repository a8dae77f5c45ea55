/*
 * Defines the typed event that carries the skin a soldier has just put on.
 */
import { event } from '../engine/event';
import type { LocalSkin } from './local_skin_package';
export const sLocalSkinEvent = {
  active: event<[skin: LocalSkin]>('sLocalSkinEvent.active'),
} as const;

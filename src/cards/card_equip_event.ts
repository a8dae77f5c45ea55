/*
 * Declares the event that tells skill slots which card was chosen.
 */
import { event } from '../engine/event';
import type { LocalCard } from './local_card';
export const sCardEquipTopIconUIEvent = {
  selectChanged: event<[card: LocalCard]>('sCardEquipTopIconUIEvent.select'),
} as const;

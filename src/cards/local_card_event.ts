/*
 * Defines the card events and the types of their arguments.
 */
import type { LocalRewardResult } from '../economy/local_reward_result';
import { event } from '../engine/event';
import type { LocalCard } from './local_card';

/**
 * `pullCard` is emitted once per pull, so `cards` is 10 when ten are pulled at once.
 */
export const sLocalCardEvent = {
  upgrade: event<[card: LocalCard]>('sLocalCardEvent_upgrade'),
  pullCard: event<[result: LocalRewardResult, cards: number]>('sLocalCardEvent_pullCard'),
  changeEquip: event<[card: LocalCard]>('sLocalCardEvent_changeEquip'),
  unlockCard: event<[card: LocalCard]>('sLocalCardEvent_unlockCard'),
  merge: event<[card: LocalCard]>('sLocalCardEvent_merge'),
} as const;

/*
 * Declares the events with which the arena's models announce changes to their listeners. They have
 * a module of their own because LocalArena and its base class both send them, and importing them
 * from LocalArena would create a cycle. A number or name sent along is the new value, not the
 * difference.
 */
import { battleModeEvent } from '../battle/battle_mode_event';
import { event } from '../engine/event';

export const sLocalArenaEvent = {
  divisionChanged: event<[division: number]>('sLocalArenaEvent.divisionChanged'),
  openSystem: event('sLocalArenaEvent.openSystem'),
  nameChanged: event<[name: string]>('sLocalArenaEvent.nameChanged'),
  headChanged: event<[guardian: number]>('sLocalArenaEvent.headChanged'),
  remainChallengeTimesChanged: event<[left: number]>('sLocalArenaEvent.remainChallengeTimesChanged'),
  addRemainChallengeTimesChanged: event<[bought: number]>('sLocalArenaEvent.addRemainChallengeTimesChanged'),
  scoreChanged: event('sLocalArenaEvent.scoreChanged'),
} as const;

/** Sent when the player has changed the team. */
export const sLocalPVPEvent = { soldierArrayChanged: event('sLocalPVPEvent.soldierArrayChanged') } as const;

export const sLocalBattlePVPEvent = battleModeEvent<[]>('sLocalBattlePVPEvent');

import { event } from '../../engine/event';
/** What the reward cards tell each other and their dialog, on the hub. */
export const sBattleVictoryCardUIEvent = {
  /** The card that was chosen lies face up. */
  playOneCardFinish: event<[index: number]>('sBattleVictoryCardUIEvent_playOneCardFinish'),
  /** One of the others lies face up. */
  playAllCardFinish: event('sBattleVictoryCardUIEvent_playAllCardFinish'),
} as const;

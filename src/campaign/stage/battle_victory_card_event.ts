import { event } from '../../engine/event';
/** Events of the reward cards, for each other and for their dialog. */
export const sBattleVictoryCardUIEvent = {
  /** The chosen card is face up. */
  playOneCardFinish: event<[index: number]>('sBattleVictoryCardUIEvent_playOneCardFinish'),
  /** One of the other cards is face up. */
  playAllCardFinish: event('sBattleVictoryCardUIEvent_playAllCardFinish'),
} as const;

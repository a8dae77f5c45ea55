/** What the reward cards tell each other and their dialog, on the hub. */
export const sBattleVictoryCardUIEvent = {
  /** (index of the card that was chosen): it lies face up. */
  playOneCardFinish: 'sBattleVictoryCardUIEvent_playOneCardFinish',
  /** One of the others lies face up. */
  playAllCardFinish: 'sBattleVictoryCardUIEvent_playAllCardFinish',
} as const;

/** What the player's cards tell the game. */
export const sLocalCardEvent = {
  /** (card, one level higher) */
  upgrade: 'sLocalCardEvent_upgrade',
  /** (reward result, number of cards) */
  pullCard: 'sLocalCardEvent_pullCard',
  /** (card that was put into a slot or taken out) */
  changeEquip: 'sLocalCardEvent_changeEquip',
  /** (card) */
  unlockCard: 'sLocalCardEvent_unlockCard',
  /** (card) */
  merge: 'sLocalCardEvent_merge',
} as const;

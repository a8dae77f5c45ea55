export const sLocalVIPEvent = {
  /** With the new level. */
  levelChanged: 'sLocalVIPEvent.levelChanged',
  /** With the experience towards the next level. */
  expChanged: 'sLocalVIPEvent.expChanged',
  /** The gift for a first video has been taken. */
  collectVipADReward: 'sLocalVIPEvent.collectVipADReward',
} as const;

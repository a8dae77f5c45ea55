import { event } from '../engine/event';
export const sLocalVIPEvent = {
  levelChanged: event<[level: number]>('sLocalVIPEvent.levelChanged'),
  /** The experience towards the next level. */
  expChanged: event<[exp: number]>('sLocalVIPEvent.expChanged'),
  /** The gift for a first video has been taken. */
  collectVipADReward: event('sLocalVIPEvent.collectVipADReward'),
} as const;

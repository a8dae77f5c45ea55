import { event } from '../engine/event';
export const sLocalVIPEvent = {
  levelChanged: event<[level: number]>('sLocalVIPEvent.levelChanged'),
  /** The experience towards the next level. */
  expChanged: event<[exp: number]>('sLocalVIPEvent.expChanged'),
  /** The reward for the first video was taken. */
  collectVipADReward: event('sLocalVIPEvent.collectVipADReward'),
} as const;

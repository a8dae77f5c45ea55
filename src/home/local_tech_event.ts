import { event } from '../engine/event';
/** What the air drop tells the game. */
export const sLocalTechEvent = {
  collectAirDrop: event('sLocalTechEvent.collectAirDrop'),
  /** Nobody took it in time. */
  airDropDisapear: event('sLocalTechEvent.airDropDisapear'),
} as const;

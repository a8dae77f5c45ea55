import { event } from '../engine/event';
/** Events of the air drop. */
export const sLocalTechEvent = {
  collectAirDrop: event('sLocalTechEvent.collectAirDrop'),
  /** The air drop has expired. */
  airDropDisapear: event('sLocalTechEvent.airDropDisapear'),
} as const;

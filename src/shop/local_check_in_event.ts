/*
 * Declares the events that the check-ins emit after a success. The daily one carries no day, the
 * others do.
 */
import { event } from '../engine/event';
export const sLocalCheckinBeginnerEventType = {
  checkin: event<[day: number]>('sLocalCheckinBeginnerEventType.checkin'),
} as const;

export const sLocalCheckIn7DayEvent = {
  checkIn: event<[day: number]>('sLocalCheckIn7DayEvent_checkIn'),
} as const;

export const sLocalCheckInDailyEvent = {
  checkIn: event('sLocalCheckInDailyEvent_checkIn'),
} as const;

export const sLocalCheckinBeginnerEventType = {
  /** With the day just checked in. */
  checkin: 'sLocalCheckinBeginnerEventType.checkin',
} as const;

export const sLocalCheckIn7DayEvent = {
  /** With the day just checked in. */
  checkIn: 'sLocalCheckIn7DayEvent_checkIn',
} as const;

export const sLocalCheckInDailyEvent = {
  checkIn: 'sLocalCheckInDailyEvent_checkIn',
} as const;

/** What the check-in of the first seven days tells the game. */
export const sLocalCheckIn7DayEvent = {
  /** (day, from 1) */
  checkIn: 'sLocalCheckIn7DayEvent_checkIn',
} as const;

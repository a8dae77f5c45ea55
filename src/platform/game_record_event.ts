import { event } from '../engine/event';

/** What the host tells of recordings of the screen, on the director. */
export const gameRecordEvent = {
  start: event('startGameRecord'),
  stop: event<[videoPath: string, seconds: number]>('stopGameRecord'),
} as const;

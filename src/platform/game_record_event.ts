import { event } from '../engine/event';

/** Events of screen recordings, emitted by the director. */
export const gameRecordEvent = {
  start: event('startGameRecord'),
  stop: event<[videoPath: string, seconds: number]>('stopGameRecord'),
} as const;

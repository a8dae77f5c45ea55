import { event } from '../engine/event';
/** Emitted on `sGGame` when a guide is finished for the first time. */
export const sGuideEvent = { finished: event<[guideID: number]>('sGuideEvent_finished') } as const;

export const sGuideEventType = {
  openGuide: event<[guideID: number]>('sGuideEventType.openGuide'),
  openGuideStep: event<[guideID: number, stepID: number]>('sGuideEventType.openGuideStep'),
  finishGuide: event<[guideID: number, stepID: number, end: eGuideEnd]>('sGuideEventType.finishGuide'),
} as const;

export enum eGuideEnd {
  stepMissing = 1,
  completed = 2,
  skipped = 3,
}

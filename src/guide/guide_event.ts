/** Told on `sGGame` when a guide counts as finished for the first time, with its id. */
export const sGuideEvent = { finished: 'sGuideEvent_finished' } as const;

export const sGuideEventType = {
  /** With the guide's id. */
  openGuide: 'sGuideEventType.openGuide',
  /** With the ids of guide and step. */
  openGuideStep: 'sGuideEventType.openGuideStep',
  /** With the ids of guide and step, and an `eGuideEnd`. */
  finishGuide: 'sGuideEventType.finishGuide',
} as const;

export enum eGuideEnd {
  stepMissing = 1,
  completed = 2,
  skipped = 3,
}

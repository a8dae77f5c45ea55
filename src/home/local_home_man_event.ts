export const sLocalHomeManEvent = {
  /** Another guardian walks about the home base (its id). */
  changeHomeMan: 'sLocalHomeManEvent_changeHomeMan',
} as const;

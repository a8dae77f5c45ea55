export const sAnalyticsEventType = {
  /** On `sGGame` after every report, with the row of `sEventConfig`. */
  report: 'sAnalyticsEventType.report',
} as const;

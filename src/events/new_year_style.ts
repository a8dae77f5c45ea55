/** Red pictures for the dialogs of the new-year event. */
export const newYearStyle = {
  ribbon: { picture: 'images/new_year/ribbon', outline: 0x7c1420 },
  /** Background of lists and teams. */
  board: 'images/new_year/board',
} as const;

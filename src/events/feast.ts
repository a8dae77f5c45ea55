/** What makes the dialogs of the new year red. */
export const feast = {
  ribbon: { picture: 'images/new_year/ribbon', outline: 0x7c1420 },
  /** Lists and teams stand on it. */
  board: 'images/new_year/board',
} as const;

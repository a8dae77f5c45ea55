export const sFastScrollViewEvent = {
  /** On the list's node, with the row now selected and the one before. */
  selectChanged: 'selectChanged',
} as const;

export const sFastScrollViewCellEvent = {
  /** On the cell's node, after it took the name of its row. */
  nameChanged: 'sFastScrollViewCellEvent.nameChanged',
} as const;

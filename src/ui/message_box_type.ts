/** A message box with one button. */
export const MB_OK = 1;
/** A message box that can be refused. */
export const MB_OKCANCEL = 2;

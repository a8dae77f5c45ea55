/** A message box with one button. */
export const MB_OK = 1;
/** A message box with buttons to confirm and to cancel. */
export const MB_OKCANCEL = 2;

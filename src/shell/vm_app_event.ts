/** What the application tells on the hub. */
export const sVMAppEvent = {
  /** The game's code is there; more loading tasks may still be added. */
  appPreload: 'sVMAppEvent.appPreload',
} as const;

/** What the cloud save tells on the hub. */
export const sLocalCloudStorageEvent = {
  /** A check has ended without a conflict, or the copy has been taken over. */
  loadFinish: 'sCloudStorageEvent_loadFinish',
  /** With the copy's tables and the way to go on. */
  remoteDataConflict: 'sCloudStorage_remoteDataConflict',
} as const;

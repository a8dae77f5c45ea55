import { event } from '../engine/event';
import type { Tables } from '../framework/g_game_data';
/** What the cloud save tells on the hub. */
export const sLocalCloudStorageEvent = {
  /** A check has ended without a conflict, or the copy has been taken over. */
  loadFinish: event('sCloudStorageEvent_loadFinish'),
  /** With the copy's tables and the way to go on. */
  remoteDataConflict: event<[tables: Tables, goOn: () => void]>('sCloudStorage_remoteDataConflict'),
} as const;

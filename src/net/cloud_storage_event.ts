import { event } from '../engine/event';
import type { Tables } from '../framework/g_game_data';
/** Events of the cloud save. */
export const sLocalCloudStorageEvent = {
  /** The cloud copy was checked without a conflict, or it has replaced the local save. */
  loadFinish: event('sCloudStorageEvent_loadFinish'),
  /** `tables` are those of the cloud copy. Call `goOn` after the conflict is solved. */
  remoteDataConflict: event<[tables: Tables, goOn: () => void]>('sCloudStorage_remoteDataConflict'),
} as const;

import { AudioClip } from '../engine/assets';
import { sGLog } from '../framework/g_log';
import { sGRes } from './g_res';

/** Loads a sound and keeps it loaded. `done` isn't called if that fails. */
export function loadClip(path: string, done: (clip: AudioClip) => void): void {
  sGRes.loadRes(path, AudioClip, (error, clip) => {
    if (clip) done(clip);
    else sGLog.error(error?.message);
  });
}

import { AudioClip } from '../engine/assets';
import { sGLog } from '../framework/g_log';
import { sGRes } from './g_res';

/** Loads a sound; nothing is called when there is none. It stays loaded, since it may be heard at any moment. */
export function loadClip(path: string, done: (clip: AudioClip) => void): void {
  sGRes.loadRes(path, AudioClip, (error, clip) => {
    if (clip) done(clip);
    else sGLog.error(error?.message);
  });
}

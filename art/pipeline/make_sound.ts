import { beginNoise } from '../sounds/synth/waves';
import { loadClips } from './clips';
import { encode } from './mp3';

/** Plays a clip into a file. */
export async function makeSound(path: string): Promise<Uint8Array> {
  for (const { clips } of await loadClips()) {
    const clip = clips[path];
    if (!clip) continue;
    beginNoise();
    return encode(clip.make(), clip.loop);
  }
  throw new Error(`no file of art/sounds/clips has "${path}"`);
}

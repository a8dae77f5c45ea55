import { beginNoise } from '../sounds/synth/waves';
import { loadClips } from './clips';
import { encode } from './mp3';
import { cut } from './pieces';

/** Plays a clip into its files. */
export async function makeSound(path: string): Promise<Uint8Array[]> {
  for (const { clips } of await loadClips()) {
    const clip = clips[path];
    if (!clip) continue;
    beginNoise();
    const sound = clip.make();
    const pieces = clip.pieces ? cut(sound, clip.pieces) : [sound];
    return Promise.all(pieces.map((piece) => encode(piece, clip.loop ? 7.8 : 5)));
  }
  throw new Error(`no file of art/sounds/clips has "${path}"`);
}

import { resetNoise } from '../sounds/synth/waves';
import { loadClips } from './clips';
import { encode } from './mp3';
import { splitMusic } from './pieces';

/** Makes the MP3 files of a clip: one, or one for each piece. */
export async function makeSound(path: string): Promise<Uint8Array[]> {
  for (const { clips } of await loadClips()) {
    const clip = clips[path];
    if (!clip) continue;
    resetNoise();
    const sound = clip.make();
    const pieces = clip.pieces ? splitMusic(sound, clip.pieces) : [sound];
    return Promise.all(pieces.map((piece) => encode(piece, clip.loop ? 7.8 : 5)));
  }
  throw new Error(`No file of art/sounds/clips has "${path}"`);
}

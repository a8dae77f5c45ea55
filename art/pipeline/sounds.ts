import { readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { ArtIndex, SoundEntry } from '../art_index';
import type { Bundle } from '../kit';
import type { Clip } from '../sounds/clip';
import { loadClips } from './clips';
import { artFolder, filesBelow, hash, publicFile, publicFolder, sourceFolder } from './folders';
import { times } from './mp3';
import { order } from './workers';

const folder = join(artFolder, 'sounds');
const textOf = (file: string) => readFileSync(file, 'utf8');

/** Every sound, into the bundles that play it. A file of art/sounds/clips is made again when it or the synthesiser changes. */
export async function addSounds(bundles: Record<Bundle, ArtIndex>): Promise<void> {
  const workshop = [
    ...filesBelow(join(folder, 'synth'), '.ts'),
    join(artFolder, 'pipeline', 'mp3.ts'),
    join(sourceFolder, 'engine', 'seeded_random.ts'),
  ];
  const shared = hash(workshop.map(textOf).join());
  const sounds = (await loadClips()).flatMap(({ file, clips }) => {
    const source = shared + hash(textOf(file));
    return Object.entries(clips).map(
      async ([path, clip]) => [path, await entryOf(path, clip, source)] as const,
    );
  });
  for (const [path, entry] of await Promise.all(sounds)) {
    // The first screens have buttons before the game's own bundle is there.
    const users = path.includes('/button_') ? Object.values(bundles) : [bundles.game];
    for (const bundle of users) bundle.sounds[path] = entry;
  }
}

async function entryOf(path: string, clip: Clip, source: string): Promise<SoundEntry> {
  const file = await publicFile(basename(path), path + source, 'mp3', () => order('makeSound', path));
  return { file, ...times(readFileSync(join(publicFolder, '..', file)), clip.loop) };
}

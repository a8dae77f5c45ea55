/*
 * Builds the entries through which a bundle finds its sounds. `addSounds` starts `entryOf` for all
 * clips at once; that gets the MP3 files from `publicFile`, hands it a worker job to make them,
 * and reads the lengths back from the files themselves. The indexes change only after all entries
 * are done, so a clip that fails leaves them as they were.
 */
import { readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { SoundInfo } from '../../src/engine/bundle_index';
import type { ArtIndex } from '../art_index';
import type { Bundle } from '../kit';
import type { Clip } from '../sounds/clip';
import { loadClips } from './clips';
import { artFolder, filesBelow, hash, publicFile, publicFolder, sourceFolder } from './folders';
import { secondsOf } from './mp3';
import { maxSeconds, overlap } from './pieces';
import { runJob } from './workers';

const folder = join(artFolder, 'sounds');
const textOf = (file: string) => readFileSync(file, 'utf8');

/** Adds all sounds to the indexes of their bundles. A change in art/sounds/synth makes all sounds again. */
export async function addSounds(bundles: Record<Bundle, ArtIndex>): Promise<void> {
  const sharedFiles = [
    ...filesBelow(join(folder, 'synth'), '.ts'),
    join(artFolder, 'pipeline', 'mp3.ts'),
    join(artFolder, 'pipeline', 'pieces.ts'),
    join(sourceFolder, 'engine', 'seeded_random.ts'),
  ];
  const shared = hash(sharedFiles.map(textOf).join());
  const sounds = (await loadClips()).flatMap(({ file, clips }) => {
    const source = shared + hash(textOf(file));
    return Object.entries(clips).map(
      async ([path, clip]) => [path, await entryOf(path, clip, source)] as const,
    );
  });
  for (const [path, entry] of await Promise.all(sounds)) {
    // The first screens have buttons too, and appear before the bundle "game" is loaded.
    const users = path.includes('/button_') ? Object.values(bundles) : [bundles.game];
    for (const bundle of users) bundle.sounds[path] = entry;
  }
}

async function entryOf(path: string, { pieces = 0, loop }: Clip, source: string): Promise<SoundInfo> {
  const name = basename(path);
  const names = pieces ? Array.from({ length: pieces }, (_, i) => `${name}_${i + 1}`) : [name];
  // One job makes all files of a clip.
  let made: Promise<Uint8Array[]> | undefined;
  // `??=` stores the promise before it settles, so calls for several pieces at the same time share
  // one job, and each takes its own file from the result.
  const make = async (i: number) => {
    made ??= runJob('makeSound', path);
    return (await made)[i];
  };
  const files = await Promise.all(
    names.map((name, i) => publicFile(name, path + source, 'mp3', () => make(i))),
  );
  return { pieces: files.map((file) => ({ file, seconds: secondsUntilNext(path, file, !!pieces) })), loop };
}

/**
 * The overlap is taken off because the next piece starts before this one ends: a piece of 5.18
 * seconds gives 5. The limit applies to the whole file, with the overlap.
 */
function secondsUntilNext(path: string, file: string, isPiece: boolean): number {
  const seconds = secondsOf(readFileSync(join(publicFolder, '..', file)));
  if (seconds > maxSeconds)
    throw new Error(`${path} has a file of ${seconds} seconds: split it into more \`pieces\``);
  return isPiece ? seconds - overlap : seconds;
}

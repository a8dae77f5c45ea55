/*
 * Imports the sound clip modules at the same time and returns their default exports in sorted file
 * order; one failing import rejects the whole load.
 */
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Clips } from '../sounds/clip';
import { artFolder, filesBelow } from './folders';

/** Loads all files of art/sounds/clips. */
export async function loadClips(): Promise<{ file: string; clips: Clips }[]> {
  const files = filesBelow(join(artFolder, 'sounds', 'clips'), '.ts');
  return Promise.all(
    files.map(async (file) => ({
      file,
      clips: ((await import(pathToFileURL(file).href)) as { default: Clips }).default,
    })),
  );
}

import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const folder = (path: string) => {
  const full = fileURLToPath(new URL(path, import.meta.url));
  mkdirSync(full, { recursive: true });
  return full;
};

export const artFolder = folder('..');
export const cacheFolder = folder('../../.cache/art');
export const publicFolder = folder('../../.cache/art/public/art');
export const sourceFolder = folder('../../src');

export const hash = (content: string | Buffer | Uint8Array) =>
  createHash('sha1').update(content).digest('hex').slice(0, 12);

/** Writes to a temporary file and renames it, so that another process never reads half a file. */
export function writeAtomically(path: string, content: string | Uint8Array): void {
  const draft = `${path}.${process.pid}`;
  writeFileSync(draft, content);
  renameSync(draft, path);
}

/** Returns the URL of a file whose name holds a hash of its source. Calls `make` only if the file doesn't exist. */
export async function publicFile(
  name: string,
  source: string,
  extension: string,
  make: () => Promise<Uint8Array>,
): Promise<string> {
  const file = `${name}.${hash(source)}.${extension}`;
  const path = join(publicFolder, file);
  if (existsSync(path)) utimesSync(path, new Date(), new Date());
  else writeAtomically(path, await make());
  return `art/${file}`;
}

/** Holds an empty file for each source whose atlas was too large, so that the next run doesn't draw it again. */
const largeFolder = folder('../../.cache/art/too_large');
export const wasTooLarge = (source: string) => existsSync(join(largeFolder, hash(source)));
export function dropAsTooLarge(url: string, source: string): void {
  rmSync(join(publicFolder, '..', url));
  writeFileSync(join(largeFolder, hash(source)), '');
}

export const publicSize = (url: string) => statSync(join(publicFolder, '..', url)).size;

export function filesBelow(path: string, ending: string): string[] {
  return readdirSync(path, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith(ending))
    .sort()
    .map((name) => join(path, name));
}

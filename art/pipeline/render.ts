/*
 * Turns pictures into trimmed PNG files, and draws only those that the cache folder lacks. A
 * picture becomes SVG text, and the hash of scale and text finds its file in a map that is filled
 * from the folder on first use. On a miss, a worker draws the file, and its name alone brings back
 * the bounds.
 */
import { existsSync, mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { document, type Picture } from '../kit';
import { cacheFolder, hash } from './folders';
import { letteringFont } from './font';
import { runJob } from './workers';

/** The visible part of a picture as a cached PNG file, and its place in the whole picture, in pixels. */
export interface Rendered {
  key: string;
  file: string;
  left: number;
  top: number;
  width: number;
  height: number;
}

const folder = join(cacheFolder, 'pictures');
let known: Map<string, Rendered> | undefined;

// The file name holds the bounds: key_left_top_width_height.png
function remember(name: string): Rendered {
  // `abc_10_4_200_90.png` gives key `abc`, left 10, top 4, width 200 and height 90.
  const [key = '', ...numbers] = name.slice(0, -4).split('_');
  const [left = 0, top = 0, width = 0, height = 0] = numbers.map(Number);
  const rendered = { key, file: join(folder, name), left, top, width, height };
  known?.set(key, rendered);
  return rendered;
}

function cache(): Map<string, Rendered> {
  if (!known) {
    mkdirSync(folder, { recursive: true });
    known = new Map();
    for (const name of readdirSync(folder)) if (name.endsWith('.png')) remember(name);
  }
  return known;
}

export async function render(picture: Picture): Promise<Rendered> {
  const text = document(picture);
  const scale = picture.scale ?? 2;
  const key = hash(`${scale} ${text}`);
  const cached = cache().get(key);
  // The file may be gone since the map was filled. Then it is drawn again.
  if (cached && existsSync(cached.file)) return cached;

  const font = text.includes('<text') ? await letteringFont(text) : undefined;
  return remember(await runJob('drawPicture', { text, scale, font, folder, key }));
}

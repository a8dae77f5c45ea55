import { existsSync, mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import { document, type Picture } from '../kit';
import { cacheFolder, hash, writeWhole } from './folders';
import { letteringFont } from './font';

/** A picture's visible part as a cached PNG, and where it lies in the whole picture, in pixels. */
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

// The trim stands in the file's name: key_left_top_width_height.png
function remember(name: string): Rendered {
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
  if (cached && existsSync(cached.file)) return cached;

  const font = text.includes('<text') ? await letteringFont(text) : undefined;
  const image = await renderAsync(text, {
    fitTo: { mode: 'zoom', value: scale },
    font: { loadSystemFonts: false, ...(font && { fontFiles: [font], defaultFontFamily: 'display' }) },
  });
  const bounds = visible(image.pixels, image.width, image.height);
  const png = await sharp(image.asPng()).extract(bounds).png({ compressionLevel: 3 }).toBuffer();
  const name = `${key}_${bounds.left}_${bounds.top}_${bounds.width}_${bounds.height}.png`;
  writeWhole(join(folder, name), png);
  return remember(name);
}

function visible(pixels: Uint8Array, width: number, height: number) {
  let left = width;
  let right = 0;
  let top = height;
  let bottom = 0;
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++)
      if (pixels[(y * width + x) * 4 + 3]! > 2) {
        if (x < left) left = x;
        if (x >= right) right = x + 1;
        if (y < top) top = y;
        bottom = y + 1;
      }
  if (right <= left) return { left: 0, top: 0, width: 1, height: 1 };
  return { left, top, width: right - left, height: bottom - top };
}

import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { Font } from 'fonteditor-core';
import subsetFont from 'subset-font';
import { cacheFolder, filesBelow, hash, publicFile, sourceFolder, writeWhole } from './folders';
import { order } from './workers';

const face = createRequire(import.meta.url).resolve(
  '@expo-google-fonts/chiron-goround-tc/800ExtraBold/ChironGoRoundTC_800ExtraBold.ttf',
);
const latin = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');
const marks = '，。！？：；、（）《》“”‘’…—·×％＋－／①②③④⑤°→←↑↓★';

/** Every glyph that the game's texts and code hold: names typed by players fall back to the system's face. */
function glyphsInUse(): string {
  const text = filesBelow(sourceFolder, '.ts')
    .filter((file) => !file.endsWith('.test.ts'))
    .map((file) => readFileSync(file, 'utf8'))
    .join('');
  const chinese = new Set(text.match(/[\u3000-\u303f\u3400-\u9fff\uff00-\uffef]/g));
  return [...new Set([...latin, ...marks, ...chinese])].sort().join('');
}

/** The face sets these marks in the middle of their square; readers in mainland China expect them on the left. */
const leftMarks = '，。、；：！？';

/** The face cut down to these glyphs, with the marks at their places. */
async function cut(glyphs: string): Promise<Buffer> {
  const small = await subsetFont(readFileSync(face), glyphs, { targetFormat: 'sfnt' });
  const font = Font.create(small, { type: 'ttf', hinting: false });
  const content = font.get();
  content.glyf = content.glyf.filter((glyph, i) => i === 0 || glyph.unicode?.length);
  for (const glyph of content.glyf) {
    const mark = String.fromCodePoint(glyph.unicode?.[0] ?? 0);
    if (!leftMarks.includes(mark)) continue;
    const dx = 90 - glyph.xMin;
    const dy = '，。、'.includes(mark) ? (mark === '，' ? -150 : -70) - glyph.yMin : 0;
    for (const point of glyph.contours?.flat() ?? []) {
      point.x += dx;
      point.y += dy;
    }
    glyph.xMin += dx;
    glyph.xMax += dx;
    glyph.yMin += dy;
    glyph.yMax += dy;
    glyph.leftSideBearing = glyph.xMin;
  }
  font.set(content);
  return Buffer.from(font.write({ type: 'ttf', hinting: false }) as ArrayBuffer);
}

export async function displayFace(): Promise<string> {
  const glyphs = glyphsInUse();
  return publicFile('display', `2 ${face} ${glyphs}`, 'woff2', () => order('cutDisplayFace', glyphs));
}

export async function cutDisplayFace(glyphs: string): Promise<Uint8Array> {
  return subsetFont(await cut(glyphs), glyphs, { targetFormat: 'woff2' });
}

/** The face as a small file for lettering inside pictures. */
export async function letteringFont(text: string): Promise<string> {
  const glyphs = [...new Set(text.match(/[^<>]/gu))].sort().join('');
  const file = join(cacheFolder, `lettering-${hash(`2${face}${glyphs}`)}.ttf`);
  if (!existsSync(file)) writeWhole(file, await cut(glyphs));
  return file;
}

import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { Font } from 'fonteditor-core';
import subsetFont from 'subset-font';
import { cacheFolder, filesBelow, hash, publicFile, sourceFolder, writeAtomically } from './folders';
import { runJob } from './workers';

const fontFile = createRequire(import.meta.url).resolve(
  '@expo-google-fonts/chiron-goround-tc/800ExtraBold/ChironGoRoundTC_800ExtraBold.ttf',
);
const latin = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');
const punctuation = '，。！？：；、（）《》“”‘’…—·×％＋－／①②③④⑤°→←↑↓★';

/** All characters of the game's own texts. Other characters, as in players' names, use a font of the system. */
function glyphsInUse(): string {
  const text = filesBelow(sourceFolder, '.ts')
    .filter((file) => !file.endsWith('.test.ts'))
    .map((file) => readFileSync(file, 'utf8'))
    .join('');
  const chinese = new Set(text.match(/[\u3000-\u303f\u3400-\u9fff\uff00-\uffef]/g));
  return [...new Set([...latin, ...punctuation, ...chinese])].sort().join('');
}

/** The font centres these characters in their square. Readers in mainland China expect them on the left. */
const leftPunctuation = '，。、；：！？';

/** Read only once: it has 27 MB, and dozens of pictures with text wait for their fonts at the same time. */
let fullFont: Buffer | undefined;

/** Reduces the font to these glyphs and moves `leftPunctuation` to the left. */
async function subsetWithLeftPunctuation(glyphs: string): Promise<Buffer> {
  fullFont ??= readFileSync(fontFile);
  const small = await subsetFont(fullFont, glyphs, { targetFormat: 'sfnt' });
  const font = Font.create(small, { type: 'ttf', hinting: false });
  const content = font.get();
  content.glyf = content.glyf.filter((glyph, i) => i === 0 || glyph.unicode?.length);
  for (const glyph of content.glyf) {
    const mark = String.fromCodePoint(glyph.unicode?.[0] ?? 0);
    if (!leftPunctuation.includes(mark)) continue;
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

export async function displayFont(): Promise<string> {
  const glyphs = glyphsInUse();
  return publicFile('display', `2 ${fontFile} ${glyphs}`, 'woff2', () => runJob('makeDisplayFont', glyphs));
}

export async function makeDisplayFont(glyphs: string): Promise<Uint8Array> {
  return subsetFont(await subsetWithLeftPunctuation(glyphs), glyphs, { targetFormat: 'woff2' });
}

/** Returns the path of a font file with the characters of an SVG, for the text in pictures. */
export async function letteringFont(text: string): Promise<string> {
  const glyphs = [...new Set(text.match(/[^<>]/gu))].sort().join('');
  const file = join(cacheFolder, `lettering-${hash(`2${fontFile}${glyphs}`)}.ttf`);
  if (!existsSync(file)) writeAtomically(file, await subsetWithLeftPunctuation(glyphs));
  return file;
}

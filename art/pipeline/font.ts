import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import { cacheFolder, filesBelow, hash, publicFile, sourceFolder, writeWhole } from './folders';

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

export async function displayFace(): Promise<string> {
  const glyphs = glyphsInUse();
  return publicFile('display', `${face} ${glyphs}`, 'woff2', () =>
    subsetFont(readFileSync(face), glyphs, { targetFormat: 'woff2' }),
  );
}

/** The face as a small file for lettering inside pictures. */
export async function letteringFont(text: string): Promise<string> {
  const glyphs = [...new Set(text.match(/[^<>]/gu))].sort().join('');
  const file = join(cacheFolder, `lettering-${hash(`${face}${glyphs}`)}.ttf`);
  if (!existsSync(file))
    writeWhole(file, await subsetFont(readFileSync(face), glyphs, { targetFormat: 'sfnt' }));
  return file;
}

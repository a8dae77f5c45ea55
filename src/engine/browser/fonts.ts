import type { FontStyle } from '../host';
import { AbsentError } from '../retry';
import { download } from './download';

/** Used for characters that the game's font doesn't have, for example in a player's name. */
const FALLBACK =
  '"PingFang SC", "HarmonyOS Sans SC", "Noto Sans CJK SC", "Noto Sans SC", "Microsoft YaHei", sans-serif';
const DISPLAY = 'display';
const RETRY_MILLISECONDS = 2000;

export function cssFont(font: FontStyle, italic = false): string {
  // The game's font is bold. Characters from other fonts should look the same.
  const weight = font.bold || !font.family ? 'bold' : 'normal';
  return `${italic ? 'italic ' : ''}${weight} ${font.size}px "${font.family || DISPLAY}", ${FALLBACK}`;
}

let pen: CanvasRenderingContext2D | null = null;

/** Cache of text widths for one font size. Other sizes are calculated from it. */
const widths = new Map<string, number>();

export function measureText(text: string, font: FontStyle): number {
  const key = `${font.family}|${font.bold}|${text}`;
  let width = widths.get(key);
  if (width === undefined) {
    pen ??= document.createElement('canvas').getContext('2d')!;
    pen.font = cssFont({ ...font, size: 100 });
    width = pen.measureText(text).width / 100;
    if (widths.size > 5000) widths.clear();
    widths.set(key, width);
  }
  return width * font.size;
}

/** Loads a font. Without a network it tries until it succeeds. */
export async function loadFont(family: string, url: string): Promise<void> {
  try {
    document.fonts.add(await new FontFace(family, await fetchFace(url), { weight: '100 900' }).load());
    widths.clear();
  } catch (error) {
    console.error(`[font] "${url}" cannot be used`, error);
  }
}

async function fetchFace(url: string): Promise<ArrayBuffer> {
  for (;;) {
    try {
      return await (await download(url)).arrayBuffer();
    } catch (error) {
      if (error instanceof AbsentError) throw error;
      await new Promise((later) => setTimeout(later, RETRY_MILLISECONDS));
    }
  }
}

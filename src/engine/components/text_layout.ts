import { host } from '../host';
import type { Overflow } from './label';

export interface TextLine {
  text: string;
  width: number;
}

export interface TextStyle {
  text: string;
  fontSize: number;
  bold: boolean;
  font: string;
  lineHeight: number;
  spacing: number;
  outlineWidth: number;
  overflow: Overflow;
  wrap: boolean;
  even: boolean;
}

export interface TextBlock {
  lines: TextLine[];
  fontSize: number;
  lineHeight: number;
  width: number;
  height: number;
}

/** Smallest font size for shrinking. */
const smallest = 8;
/** Matches a Latin word, or one other character together with punctuation that must not start or end a line. */
const piece = /[\w'’.,:;!?%+\-/]+[，。！？；：、）】》”’…]*|\s|[（【《“‘]*[\s\S][，。！？；：、）】》”’…]*/gu;

/** Breaks a text into lines, so that it fits into a box. */
export function layOutText(style: TextStyle, boxWidth: number, boxHeight: number): TextBlock {
  const wrapWidth =
    style.overflow === 'resizeHeight' || (style.wrap && style.overflow !== 'none') ? boxWidth : 0;
  let block = compose(style, style.fontSize, wrapWidth);
  if (style.overflow !== 'shrink' || !boxWidth || !boxHeight || fits(block, boxWidth, boxHeight))
    return block;
  let low = smallest;
  let high = Math.floor(style.fontSize);
  while (low < high) {
    const middle = Math.ceil((low + high) / 2);
    if (fits(compose(style, middle, wrapWidth), boxWidth, boxHeight)) low = middle;
    else high = middle - 1;
  }
  block = compose(style, low, wrapWidth);
  return block;
}

const fits = (block: TextBlock, width: number, height: number): boolean =>
  // A single line may be higher than its box, because the top of a line is empty.
  block.width <= width + 0.5 && (block.lines.length === 1 || block.height <= height + 0.5);

function compose(style: TextStyle, fontSize: number, wrapWidth: number): TextBlock {
  const measure = textMeasure(style, fontSize);
  const lines: TextLine[] = [];
  const breaks = style.even ? breakEvenly : breakParagraph;
  for (const paragraph of style.text.split('\n')) {
    for (const text of wrapWidth ? breaks(paragraph, wrapWidth, measure) : [paragraph]) {
      lines.push({ text, width: measure(text) });
    }
  }
  const lineHeight = (style.lineHeight || style.fontSize * 1.25) * (fontSize / style.fontSize);
  const width = Math.max(0, ...lines.map((line) => line.width));
  return {
    lines,
    fontSize,
    lineHeight,
    width: Math.ceil(width),
    height: Math.ceil(lines.length * lineHeight),
  };
}

/** Returns a function that measures a line, with outline and spacing. */
export function textMeasure(
  style: Pick<TextStyle, 'bold' | 'font' | 'spacing' | 'outlineWidth'>,
  fontSize: number,
): (text: string) => number {
  const font = { size: fontSize, bold: style.bold, family: style.font };
  return (text) =>
    text ? host.measureText(text, font) + text.length * style.spacing + style.outlineWidth * 2 : 0;
}

/**
 * Breaks lines between words. Chinese words are broken if that saves a line, and words that are wider than the box always. `used` is
 * the width that is already used in the first line.
 */
export function breakLine(
  text: string,
  width: number,
  measure: (text: string) => number,
  used = 0,
): string[] {
  if (used + measure(text) <= width) return [text];
  const pieces = text.match(piece) ?? [];
  const [byWord, byLetter] = [wordsOf(text, pieces), pieces].map((parts) =>
    fill(parts, width, measure, used),
  );
  return byWord.length > byLetter.length ? byLetter : byWord;
}

/** Finds the words in Chinese text, which has no spaces. Null if the browser doesn't support it. */
let segmenter: Intl.Segmenter | null | undefined;

/** Joins the pieces of each word. */
function wordsOf(text: string, pieces: readonly string[]): readonly string[] {
  segmenter ??= globalThis.Intl?.Segmenter ? new Intl.Segmenter('zh', { granularity: 'word' }) : null;
  if (!segmenter) return pieces;
  const ends = new Set(Array.from(segmenter.segment(text), ({ index, segment }) => index + segment.length));
  const words: string[] = [];
  let word = '';
  let end = 0;
  for (const each of pieces) {
    word += each;
    end += each.length;
    if (!ends.has(end)) continue;
    words.push(word);
    word = '';
  }
  return word ? [...words, word] : words;
}

function fill(
  parts: readonly string[],
  width: number,
  measure: (text: string) => number,
  used: number,
): string[] {
  const lines: string[] = [];
  let line = '';
  let taken = used;
  const take = (part: string): void => {
    if ((!line && !taken) || taken + measure((line + part).trimEnd()) <= width) {
      line += part;
      return;
    }
    lines.push(line.trimEnd());
    line = part.trimStart();
    taken = 0;
  };
  for (const part of parts) {
    if (measure(part) <= width) take(part);
    else for (const letter of part) take(letter);
  }
  lines.push(line);
  return lines;
}

/** Moves words from the line before, if the last line has only one or two characters. */
function breakParagraph(text: string, width: number, measure: (text: string) => number): string[] {
  const lines = breakLine(text, width, measure);
  if (lines.length === 1) return lines;
  const last = lines.pop()!;
  const above = text.slice(0, text.length - last.length);
  // Includes the space at its end.
  const before = above.slice(above.lastIndexOf(lines.pop()!));
  const words = [...wordsOf(before, before.match(piece) ?? [])];
  let rest = last;
  while (words.length && countLetters(rest) <= 2) rest = words.pop() + rest;
  const kept = words.join('');
  const isBetter = rest.length < kept.length && measure(rest) <= width;
  return [...lines, ...(isBetter ? [kept.trimEnd(), rest] : [before.trimEnd(), last])];
}

const countLetters = (text: string): number => text.match(/[\p{L}\p{N}]/gu)?.length ?? 0;

/** Breaks into as few lines as `breakLine`, but makes them about equally long. */
function breakEvenly(text: string, width: number, measure: (text: string) => number): string[] {
  const lines = breakLine(text, width, measure);
  if (lines.length === 1) return lines;
  if (lines.length === 2) {
    const halves = [...text.matchAll(/[，。！？；：]/gu)].map(({ index }) => [
      text.slice(0, index + 1),
      text.slice(index + 1).trimStart(),
    ]);
    const longer = (pair: string[]) => Math.max(...pair.map(measure));
    const [best] = halves.filter(([, rest]) => rest.length > 2).sort((a, b) => longer(a) - longer(b));
    if (best && longer(best) <= width) return best;
  }
  let evenly = lines;
  for (let narrower = width * 0.95; narrower > width / 2; narrower *= 0.95) {
    const tried = breakLine(text, narrower, measure);
    if (tried.length > lines.length) break;
    evenly = tried;
  }
  return evenly;
}
